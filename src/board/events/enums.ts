/** The boxes of the event page. */
export enum MainEventType {
  none,
  gift,
  treat,
  /** Strength. */
  donut,
  gold,
  sugar,
  /** Inspiration. */
  linggan,
  guess,
  /** A claw for the lucky bag. */
  fudai,
  puzzle,
  thousandGold,
  alarm_bell,
}
