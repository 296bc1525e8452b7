/** The ids of the family tournament's animated nodes. */
export enum Id {
  Hint = 10,
  Claim,
  Leader,
  Speech,
}
