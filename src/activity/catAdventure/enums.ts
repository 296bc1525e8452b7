/** Whether the cat can fly on, or waits for help because the eagle has come. */
export enum AdventureState {
  NORMAL,
  FAIL,
}

/** How the player can drive the eagle away. */
export enum SkipType {
  FREE,
  /** For a dart. */
  PAY,
  /** For a watched ad. */
  AD,
  NONE,
}
