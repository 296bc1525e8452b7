/*
 * Turns PACKS into two tables that must agree: the packs with their tiers, and a market row for
 * each tier. Both get a tier's goods id from goodsId, which is what links them. The remaining
 * fields of a pack are copied into its row as they stand.
 */
import type { TableName, Tables } from '#config/Tables';
import { forCash, type Goods } from '../goods';
import { items } from '../items';
import type { Written } from '../Words';

/** Each tier is its dog's grade and its price in yuan. */
const PACKS = [
  {
    cTitle: { cn: '名犬礼包', en: 'Champion Pack' },
    iStateTextID: 61800017,
    iPaidDraws: 10,
    tiers: [
      [6, 12],
      [7, 30],
      [8, 68],
    ],
  },
  {
    cTitle: { cn: '传奇名犬礼包', en: 'Legend Pack' },
    iStateTextID: 61800018,
    iPaidDraws: 60,
    tiers: [
      [7, 30],
      [8, 68],
      [9, 128],
      [10, 328],
    ],
  },
] as const;

/**
 * Both arguments count from 0, while the pack rows are keyed from 1. The first pack gets 18311 to
 * 18313 and the second 18321 to 18324. An eleventh tier would run into the next pack's ids.
 */
const goodsId = (pack: number, tier: number) => 18311 + 10 * pack + tier;

/**
 * A tier's contents grow with its price: 12 yuan brings 60 diamonds, 600 dog food and 12 secret
 * food.
 */
function tierGoods(id: number, yuan: number): Goods {
  const contents = [
    [items.diamond, yuan * 5],
    [items.dog_food, yuan * 50],
    [items.secret_food, yuan],
  ] as const;
  // The position in contents picks the column number, so diamonds fill iGoodsType1, iGoodsAmount1
  // and cGoodsSrc1.
  const columns = contents.flatMap(([item, amount], i) => [
    [`iGoodsType${i + 1}`, item.id],
    [`iGoodsAmount${i + 1}`, amount],
    [`cGoodsSrc${i + 1}`, item.icon],
  ]);
  // forCash gets no contents here, because the numbered columns are spread in after it.
  return { ...forCash(id, yuan, yuan * 3, {}), ...Object.fromEntries(columns), iLimit: 1 };
}

/** The packs that sell dogs of a high grade. */
export default {
  'pet_gift_pack/common': Object.fromEntries(
    PACKS.map(({ tiers, ...row }, pack) => [
      pack + 1,
      {
        ...row,
        iHours: 24,
        arrTiers: tiers.map(([iEvaluate], tier) => ({ iGoodsID: goodsId(pack, tier), iEvaluate })),
      },
    ]),
  ),
  'market/item_market': Object.fromEntries(
    PACKS.flatMap(({ cTitle, tiers }, pack) =>
      tiers.map(([, yuan], tier) => [
        goodsId(pack, tier),
        { ...tierGoods(goodsId(pack, tier), yuan), cName: cTitle },
      ]),
    ),
  ),
} satisfies { [N in TableName]?: Written<Tables[N]> };
