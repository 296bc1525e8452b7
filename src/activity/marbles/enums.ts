/** How the next refresh of the shop is paid. */
export enum RefreshType {
  /** The first one of a day is free. */
  AD,
  COUPON,
  GOLD,
  /** There are no more today. */
  NONE,
}
