export enum QuizState {
  /** Bets are taken. */
  OPEN,
  /** The player is one of the two who play the match. */
  EXCLUDED,
  /** The next match to bet on is still to come. */
  CLOSED,
}
