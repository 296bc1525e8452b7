/** The languages of the game. A member's name in lower case is the language's folder on the CDN. */
export enum GameLanguageSupport {
  CN = 0,
  EN = 1,
  CN_TRA = 2,
}
