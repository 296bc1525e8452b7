/*
 * Builds the tables for a first-charge gift, a monthly gift and the seasonal market themes. Prizes
 * are made first and get their dogs added in place, before the export spreads them. While the
 * export literal is evaluated, its two calls to `tiers` return the layouts and also fill the
 * shared `goods` and `packs`, which the same literal exports by reference.
 */
import type { RewardContent } from '#config/rewards';
import { DIAMOND_FACTOR, type DiamondOffer } from '#market/tiered/wire';
import { forCash, type Goods } from '../goods';
import { rewards } from '../rewards';
import type { Words } from '../Words';

/**
 * Both calls of `tiers` write here, so their id ranges must stay apart: 12101 to 12104 and 12201
 * to 12204. An overlap would silently replace the earlier goods.
 */
const goods: Record<number, Goods> = {};
const packs: Record<number, { iDiamond: number }> = {};

/** Adds an offer's four tiers, whose goods ids are also their charge ids, and returns its layout by price. */
function tiers(offer: DiamondOffer, firstId: number, cName: Words, prices: readonly number[]) {
  return Object.fromEntries(
    prices.map((yuan, i) => {
      // The position in `prices` sets both the id and the icon. In the first-charge gift 30 yuan
      // is third, so it gets id 12103, a pack of 300 diamonds and icon 4; icon 3 is skipped.
      const id = firstId + i;
      packs[id] = { iDiamond: yuan * 10 };
      goods[id] = {
        ...forCash(id, yuan, yuan, { diamond: Math.floor(yuan * 10 * DIAMOND_FACTOR[offer]) }),
        cName,
      };
      return [yuan, { iShopGoodsID: id, cResource: `market/icon_diamond_${[1, 2, 4, 5][i]}.png` }];
    }),
  );
}

const prizes = rewards({
  20101: { coin: 50_000, dog_food: 500, strength: 30 },
  20102: { coin: 80_000, dog_food: 800, furniture_ticket: 3 },
  20103: { coin: 120_000, dog_food: 1200, dog_ticket: 2 },
  20201: { secret_food: 20, coin: 100_000, strength: 40, dog_ticket: 1 },
  20202: { monthly_clothes: 1, coin: 150_000, dog_food: 1000, clothes_ticket: 2 },
  20203: { monthly_dog: 1, coin: 200_000, dog_food: 1500, dog_ticket: 3 },
});

/** The first-charge rewards, each led by a dog of one of the first breeds. */
const DOGS = { 20101: 50103, 20102: 50104, 20103: 50101 };
// The ids must be keys of `prizes`, as the lookup asserts that the row exists. `unshift` puts the
// dog ahead of the coins and food.
for (const [id, type] of Object.entries(DOGS)) {
  const dog: RewardContent = { cItem: `dog_${type}`, cNum: 1 };
  prizes['reward/content'][`reward_${id}`]!.unshift(dog);
}

const SEASONS = [
  ['winter', '冬日大礼', 'Winter Gift'],
  ['spring', '春日大礼', 'Spring Gift'],
  ['summer', '夏日大礼', 'Summer Gift'],
  ['autumn', '秋日大礼', 'Autumn Gift'],
] as const;

/** The start of the n-th season after December 2025, in UTC+8. */
const seasonStart = (n: number): number => Date.UTC(2025, 11 + 3 * n, 1, -8) / 1000;

/**
 * Six rounds of four seasons make 24 themes. Theme 0 starts on 1 December 2025 and theme 1 on 1
 * March 2026, as `Date.UTC` carries month 14 into the next year. Each ends one second before the
 * next starts, so they neither overlap nor leave a gap.
 */
const themes = Array.from({ length: 6 * SEASONS.length }, (_, n) => {
  const [season, cn, en] = SEASONS[n % SEASONS.length]!;
  const cResource = `market/${season}`;
  return {
    iStartTime: seasonStart(n),
    iEndTime: seasonStart(n + 1) - 1,
    cName: { cn, en },
    cResource,
    cBackground: `${cResource}/img_bg.png`,
  };
});

/** The first-charge gift and the monthly gift. */
export default {
  ...prizes,
  'item/item_name': Object.fromEntries(Object.values(DOGS).map((type) => [`dog_${type}`, type])),
  'first_charge/item_reward': [1, 2, 3].map((iDay) => ({
    iDay,
    iReward: 20100 + iDay,
    iCallOut: 62000040 + iDay,
  })),
  'first_charge/market_layout': tiers(
    'first_charge',
    12101,
    { cn: '首充礼包', en: 'First Purchase Gift' },
    [6, 12, 30, 68],
  ),
  'monthly_gift/item_reward': [1, 2, 3].map((iDay) => ({ iDay, iReward: 20200 + iDay })),
  'monthly_gift/market_layout': tiers(
    'monthly_gift',
    12201,
    { cn: '月度大礼', en: 'Gift of the Month' },
    [18, 30, 68, 128],
  ),
  'monthly_gift/args': {
    MONTHLY_GIFT_DOG_KIND: [1003, 1001, 1004],
    MONTHLY_GIFT_CLOTHES_KIND: [65303, 65103, 65403],
  },
  'market/theme': themes,
  'market/item_market': goods,
  'market/diamond_market': packs,
};
