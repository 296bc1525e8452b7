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

/** Two numberings that overlap from 5 on: what goods contain, and what a player is short of or is offered. */
export const MarketGoodType = {
  UNKNOW: 0,
  SINGLE_STRENGTH: 1,
  SINGLE_GOLD: 2,
  SINGLE_DOGFOOD: 3,
  SINGLE_DIAMOND: 4,

  // Contents.
  STRENTH_GOLD: 5,
  GOLD_DOGFOOD: 6,
  STRENTH_DOGFOOD: 7,
  STRENTH_DIAMOND: 8,
  GOLD_DIAMOND: 9,
  DOGFOOD_DIAMOND: 10,
  STRENTH_GOLD_DOGFOOD: 11,
  DIAMOND_GOLD_DOGFOOD: 12,
  STRENTH_DIAMOND_DOGFOOD: 13,
  STRENTH_GOLD_DIAMOND: 14,

  // Needs and offers. The value is the key of the need's offer flow, if it has one.
  MONTH_VIP: 5,
  SMALL_VIP: 6,
  REAL_VALUE: 6,
  DAILY_PACK: 7,
  WEEK_CARD: 8,
  SINGLE_FURNITURE_TICKET: 9,
  SINGLE_DOG_TICKET: 10,
  WEEK_DOG_CARD: 10,
  MANSION_TICKET: 11,
  ADV_MANSION_TICKET: 12,
} as const;
export type MarketGoodType = (typeof MarketGoodType)[keyof typeof MarketGoodType];
