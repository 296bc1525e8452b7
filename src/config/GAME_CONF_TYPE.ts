/** Where a channel's configuration tables come from. */
export enum GAME_CONF_TYPE {
  /** From the game server: only changed tables are downloaded, and they are stored. */
  SERVER_CONF_SAVE = 0,
  /** From the game server: all of them, once a run. */
  SERVER_CONF_NOT_SAVE = 1,
  /** From the CDN: all of them, at each update. */
  CDN_CONF = 2,
}
