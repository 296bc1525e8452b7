/** How much of the shop is available on this channel and to this player. */
export enum MarketEntryType {
  /** Everything is shown and sold. */
  ENABLE_MARKET,
  /** Only what costs diamonds. */
  UNABLE_CONSUME_DIAMOND,
  /** Everything is shown, but nothing is sold for money. */
  UNABLE_CONSUME_ALL,
  /** There is no shop. */
  UNABLE_NOT_CONSUME,
}

/** What a player is short of, or looks for in the shop. */
export enum MarketGoodType {
  UNKNOW,
  SINGLE_STRENGTH,
  SINGLE_GOLD,
  SINGLE_DOGFOOD,
  SINGLE_DIAMOND,
  SINGLE_FURNITURE_TICKET,
  MANSION_TICKET,
  ADV_MANSION_TICKET,
}
