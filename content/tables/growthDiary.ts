/*
 * Turns one list of packs into goods for cash, sign-in rows and rewards, and adds a grid of extra
 * diamonds by purchase and stars. A pack has no id of its own: its index in `PACKS` is its type,
 * from which small functions work out the ids of its goods and rewards. The tables and the rewards
 * call the same functions, so that a row and the reward it names agree.
 */
import { type Contents, forCash } from '../goods';
import { rewards } from '../rewards';
import type { Words } from '../Words';

/** How many growth packs a player can buy in a week. */
export const GIFT_SOLDOUT_COUNT = 5;

interface Pack {
  name: Words;
  yuan: number;
  /**
   * Compared with `yuan` to give the discount as a percentage: 24 against 6 gives 400, and 80
   * against 18 rounds to 444.
   */
  worth: number;
  limit: number;
  contents: Contents;
  /** What the first of its three days brings. Each later day brings that much more. */
  daily: Contents;
}

/**
 * The order matters: moving a pack gives it another type, and so other goods and reward ids.
 * Append new ones.
 */
const PACKS: readonly Pack[] = [
  {
    name: { cn: '萌芽礼包', en: 'Sprout Pack' },
    yuan: 6,
    worth: 24,
    limit: 2,
    contents: { diamond: 60, coin: 30_000, furniture_ticket: 1 },
    daily: { coin: 5000, strength: 10 },
  },
  {
    name: { cn: '茁壮礼包', en: 'Sapling Pack' },
    yuan: 18,
    worth: 80,
    limit: 2,
    contents: { diamond: 180, coin: 100_000, furniture_ticket: 3 },
    daily: { coin: 15_000, strength: 15, dog_food: 200 },
  },
  {
    name: { cn: '繁花礼包', en: 'Blossom Pack' },
    yuan: 68,
    worth: 340,
    limit: 1,
    contents: { diamond: 680, coin: 400_000, furniture_ticket: 10, dog_ticket: 3 },
    daily: { coin: 50_000, dog_food: 500, furniture_ticket: 1 },
  },
  {
    name: { cn: '丰收礼包', en: 'Harvest Pack' },
    yuan: 128,
    worth: 768,
    limit: 1,
    contents: { diamond: 1280, coin: 800_000, furniture_ticket: 20, mansion_ticket: 5 },
    daily: { coin: 100_000, dog_food: 1000, furniture_ticket: 2, dog_ticket: 1 },
  },
];
/**
 * Both an offset from the pack's reward id and the factor for `daily`, so they start at 1: a 0
 * would take the id of the pack's own contents.
 */
const DAYS = [1, 2, 3];
/** The purchases that bring extra diamonds, and the stars that decide how many. */
const PURCHASES = Array.from({ length: 10 }, (_, index) => index + 1);
/**
 * Each range starts one above the end of the last, so that no number of stars falls in two.
 */
const BRACKETS = [
  [0, 99],
  [100, 199],
  [200, 99_999],
] as const;

const goodsId = (type: number) => 61501 + type;
const packReward = (type: number) => 615_000 + type * 10;
/**
 * Runs from 615110 to 615202, above the packs' ids, which end at 615033.
 */
const extraReward = (purchase: number, bracket: number) => 615_100 + purchase * 10 + bracket;
/**
 * Makes a new object and leaves `contents` alone. For the Sprout Pack, day 3 gives 15,000 coins
 * and 30 strength.
 */
const times = (contents: Contents, factor: number) =>
  Object.fromEntries(Object.entries(contents).map(([item, amount]) => [item, amount * factor]));
const byType = <Row>(row: (pack: Pack, type: number) => Row) =>
  Object.fromEntries(PACKS.map((pack, type) => [type, row(pack, type)]));

export default {
  'growth_diary/args': { GIFT_SOLDOUT_COUNT },
  'growth_diary/newgrowth_base': byType(({ limit, yuan, worth }, type) => ({
    iResource: packReward(type),
    iGoodsID: goodsId(type),
    iTime: limit,
    iDiscount: Math.round((100 * worth) / yuan),
    arrSignIn: DAYS.map((day) => packReward(type) + day),
  })),
  'growth_diary/newgrowth_add': Object.fromEntries(
    PURCHASES.map((purchase) => [
      purchase,
      BRACKETS.map((cStarLimit, bracket) => ({ cStarLimit, cResource: extraReward(purchase, bracket) })),
    ]),
  ),
  'market/item_market': Object.fromEntries(
    PACKS.map(({ name, yuan, worth, contents }, type) => [
      goodsId(type),
      { ...forCash(100_000 + goodsId(type), yuan, worth, contents), cName: name },
    ]),
  ),
  ...rewards(
    Object.fromEntries([
      ...PACKS.flatMap(({ contents, daily }, type) => [
        [packReward(type), contents],
        ...DAYS.map((day) => [packReward(type) + day, times(daily, day)]),
      ]),
      ...PURCHASES.flatMap((purchase) =>
        BRACKETS.map((_, bracket) => [
          extraReward(purchase, bracket),
          { diamond: 10 * (purchase + bracket) },
        ]),
      ),
    ]),
  ),
};
