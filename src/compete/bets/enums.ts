export enum QuizState {
  /** Bets are taken, or the match on which the player has bet is still to come. */
  OPEN,
  /** The player is one of the two who play the match. */
  EXCLUDED,
  /** The next match to bet on is still to come. */
  CLOSED,
}
