/** The stage of the championship. From `TOP64` to `TOP2` the name says how many players are left. */
export enum PeakArenaState {
  /** The player has too few stars. */
  NOT_OPEN,
  /** Between two seasons. */
  NONE,
  /** The groups are about to be dealt. */
  INIT,
  GROUP,
  TOP64,
  TOP32,
  TOP16,
  TOP8,
  TOP4,
  TOP2,
  /** The champion is known. */
  FINISH,
}

export enum PeakArenaPlayerState {
  /** Doesn't take part in this season. */
  NONE,
  PARTICIPANT,
  /** Out since the group stage. */
  LOSER,
}
