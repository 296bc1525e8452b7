/** Whether the player's family takes part in the family tournament, and whether that is over. */
export enum FamilyTournamentStatus {
  UNKNOWN = -1,
  TAKES_PART = 0,
  NOT_JOINED = 1,
  TOOK_PART = 2,
  MISSED = 3,
  NO_FAMILY = 4,
}

/** What a family's leader says when a member opens the tournament for the first time in a day. */
export enum LeaderHint {
  NONE = 0,
  /** How far the family is from the next division. */
  DIVISION = 1,
  /** The tournament is about to end. */
  LAST_DAY = 2,
}
