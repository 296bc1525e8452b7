/*
 * Builds the rows of the opening events from a few short lists and merges them into one object of
 * tables. Most ids come from an entry's position in its list, so reordering KINDS, PACKAGES or
 * PASS changes what players get. The rewards are defined first under fixed ids, and the rows for
 * rankings, quick purchases and package sales point back to those ids by number. The goods sold
 * for cash are built by small helpers that share their ids with the tables that list them.
 */
import { FUNDS, PASS_GOODS } from '#activity/opening/rules';
import type { Tables } from '#config/Tables';
import { clothesId } from '../art/clothes/outfits';
import { dress } from '../dress';
import { forCash, type Goods } from '../goods';
import { type ItemName, items } from '../items';
import { packLook } from '../packs';
import { rewards } from '../rewards';
import { say, tutorial } from '../tutorial';

/**
 * The position decides both the round and the reward: 1001 is round 1 with reward 27101, and 1006
 * is round 6 with reward 27106. There is room for ten kinds. The reward of an eleventh would be
 * 27111, which is WORTH_TITLE, and the later entry would replace it.
 */
const KINDS = [1001, 1002, 1003, 1004, 1005, 1006] as const;
/**
 * The last rank with a row in both rankings: the lowest bracket runs from 4 to this number.
 */
const LISTED = 10;

/**
 * DOG_REWARDS and SHOW_REWARDS are the first of several ids. SHOW_REWARDS stands for 27113 to
 * 27115, given to rank 1, to ranks 2 and 3, and to the rest of the list.
 */
const [DOG_REWARDS, WORTH_TITLE, SHOW_TITLE, SHOW_REWARDS] = [27_101, 27_111, 27_112, 27_113];

/** The worth and the best dog's worth that a title needs, for new players by round. */
const TITLES = [
  [12, 150_000],
  [12, 150_000],
  [15, 180_000],
  [12, 180_000],
  [15, 200_000],
  [20, 200_000],
] as const;
/**
 * Gives a pair its column names: [12, 150_000] becomes iTileRequired 12 and iTitleRequired2
 * 150,000. Set 1 takes its pairs from TITLES, while set 2 repeats one pair, 100 and 600,000, for
 * each of the KINDS.
 */
const requirement = ([iTileRequired, iTitleRequired2]: readonly [number, number]) => ({
  iTileRequired,
  iTitleRequired2,
});

/** A package has the items of all packages before it, and one more. */
const PACKAGE_ITEMS = [
  ['diamond', 120],
  ['dog_ticket', 3],
  ['clothes_ticket', 3],
  ['precious_food', 10],
] as const satisfies readonly (readonly [ItemName, number])[];
/**
 * Price in yuan, worth, and the discount shown. The discount is written by hand and has to follow
 * the other two: 18 of 54 is a third, hence -67%. Each package also needs its own line in
 * PACKAGE_ITEMS, or it brings nothing more than the one before.
 */
const PACKAGES = [
  [6, 12, '-50%'],
  [12, 30, '-60%'],
  [18, 54, '-67%'],
  [25, 84, '-70%'],
] as const;
/**
 * Gives 271001 to 271004. The goods and the super shop both take their ids from here, so they
 * can't drift apart.
 */
const packageId = (index: number) => 271_001 + index;

/**
 * Puts together the goods row of one package, counted from 0.
 */
function packageGoods(index: number): Goods {
  // An index beyond PACKAGES throws here, as the exclamation mark only quiets the compiler.
  const [yuan, worth] = PACKAGES[index]!;
  // The slots are numbered from 1. Index 1 fills iGoodsType1 with diamonds (120) and iGoodsType2
  // with dog tickets (3). The pairs are flattened into one list because Object.fromEntries below
  // expects that.
  const slots = PACKAGE_ITEMS.slice(0, index + 1).flatMap(([name, amount], i) => [
    [`iGoodsType${i + 1}`, items[name].id],
    [`iGoodsAmount${i + 1}`, amount],
    [`cGoodsSrc${i + 1}`, items[name].icon],
  ]);
  // The contents passed to forCash are empty because the numbered slots list them instead. The
  // slot names are built from strings, so the compiler won't notice a misspelt one.
  return {
    ...forCash(packageId(index), yuan, worth, {}),
    ...packLook('value', `超级礼包${index + 1}`, `Super Pack ${index + 1}`),
    ...Object.fromEntries(slots),
    iDaily: 1,
  };
}

/**
 * The third argument is ten times the price, so a fund of 30 yuan passes 300. The diamonds are
 * given separately, and each call below keeps them at ten per yuan as well.
 */
const fund = (id: number, yuan: number, diamond: number, cn: string, en: string): Goods => ({
  ...forCash(id, yuan, yuan * 10, { diamond }),
  ...packLook('gems', cn, en),
});

/**
 * Names the columns of each triple: [50, 60, 1] asks for 50 stars and gives 60 gems and 1 gift
 * ticket. All three are plain numbers, so a swapped pair still compiles.
 */
const starRows = (rows: readonly (readonly [number, number, number])[]) =>
  rows.map(([iStar, iGem, iGiftTicket]) => ({ iStar, iGem, iGiftTicket }));

/** Levels, and what each brings: coins or dog food on the free track, tickets or dog food on the paid one. */
const PASS = [
  [1, 2000, 1],
  [3, 3000, 0],
  [6, 0, 1],
  [10, 4000, 0],
  [15, 0, 2],
  [20, 5000, 0],
  [26, 0, 2],
  [32, 6000, 0],
  [40, 0, 3],
  [48, 8000, 0],
  [56, 0, 3],
  [64, 10_000, 0],
  [72, 0, 4],
  [80, 12_000, 0],
  [90, 0, 5],
] as const;
/**
 * The keys must be levels that occur in PASS, since only those are looked up.
 */
const BUBBLES: Readonly<Record<number, number>> = { 40: dress.bubble_star.id, 90: dress.bubble_crown.id };
/**
 * Level 40 gives the id of bubble_star as text, and a level without a bubble gives an empty
 * string. Both tracks fill the gaps in PASS with dog food. Level 6 has no coins, so the free track
 * gives 50 + 6 = 56; level 3 has no ticket, so the paid one gives 200 + 5 × 3 = 215. Level 1 has
 * both and gives no dog food.
 */
const bubbleOf = (level: number) => (BUBBLES[level] ? String(BUBBLES[level]) : '');

/** The opening events: competitions, shops, funds and the crown pass. */
export default {
  ...rewards({
    ...Object.fromEntries(KINDS.map((kind, i) => [DOG_REWARDS + i, { [`adult_${kind}`]: 1, diamond: 20 }])),
    [WORTH_TITLE]: { title_worth: 1 },
    [SHOW_TITLE]: { title_show: 1 },
    [SHOW_REWARDS]: { diamond: 60, dog_ticket: 2 },
    [SHOW_REWARDS + 1]: { diamond: 40, dog_ticket: 1 },
    [SHOW_REWARDS + 2]: { diamond: 20, clothes_ticket: 1 },
    27121: { dog_ticket: 2 },
    27122: { dog_ticket: 6 },
    27123: { clothes_ticket: 2 },
    27124: { clothes_ticket: 6 },
    27125: { secret_food: 10 },
    27126: { precious_food: 10, secret_food: 20 },
    27131: { bubble_heart: 1, diamond: 100 },
    27132: { choose_dog_ss: 1 },
    27133: { choose_dog_sss: 1 },
  }),

  'open_days/args': {
    OPEN_DAYS_DOG_ORDER: KINDS,
    OPEN_DAYS_DOG_ORDER_NEW: KINDS,
    FUND_DOG_CLOTHES: KINDS.map((kind) => clothesId(`${kind}`, 4)),
  } satisfies Tables['open_days/args'],
  'open_days/reward': Object.fromEntries(
    KINDS.map((_, i) => [
      i + 1,
      [
        { cRankingRange: [1, 3], iBasicReward: DOG_REWARDS + i, iExtraReward: WORTH_TITLE },
        { cRankingRange: [4, LISTED], iBasicReward: DOG_REWARDS + i, iExtraReward: 0 },
      ],
    ]),
  ) satisfies Tables['open_days/reward'],
  'open_days/title_required': {
    1: Object.fromEntries(TITLES.map((title, i) => [i + 1, requirement(title)])),
    2: Object.fromEntries(KINDS.map((_, i) => [i + 1, requirement([100, 600_000])])),
  } satisfies Tables['open_days/title_required'],
  'open_days/title_fight_reward': [
    { cRankingRange: [1, 1], iBasicReward: SHOW_REWARDS, iExtraReward: KINDS.map(() => SHOW_TITLE) },
    { cRankingRange: [2, 3], iBasicReward: SHOW_REWARDS + 1, iExtraReward: KINDS.map(() => SHOW_TITLE) },
    { cRankingRange: [4, LISTED], iBasicReward: SHOW_REWARDS + 2, iExtraReward: [] },
  ] satisfies Tables['open_days/title_fight_reward'],

  'growth_fund/growth_fund_star_1': starRows([
    [50, 60, 1],
    [70, 80, 1],
    [90, 100, 1],
    [110, 120, 2],
    [130, 140, 2],
    [150, 160, 2],
    [180, 200, 3],
    [210, 240, 4],
  ]) satisfies Tables['growth_fund/growth_fund_star_1'],
  'growth_fund/growth_fund_star_2': starRows([
    [240, 160, 2],
    [270, 200, 2],
    [300, 240, 3],
    [330, 280, 3],
    [360, 320, 4],
    [400, 360, 4],
    [440, 420, 5],
    [480, 520, 6],
  ]) satisfies Tables['growth_fund/growth_fund_star_2'],
  'growth_fund/growth_fund_price_1': [
    { iPrice: 5, iGem: 60, iClothesTicket: 1 },
    { iPrice: 10, iGem: 80, iClothesTicket: 1 },
    { iPrice: 15, iGem: 100, iClothesTicket: 2 },
    { iPrice: 20, iGem: 120, iClothesTicket: 2 },
    { iPrice: 30, iGem: 160, iClothesTicket: 3 },
    { iPrice: 40, iGem: 200, iClothesTicket: 3 },
    { iPrice: 55, iGem: 260, iClothesTicket: 4 },
  ] satisfies Tables['growth_fund/growth_fund_price_1'],
  'growth_fund/growth_fund_price_2': [
    { iPrice: 10, iGem: 60, iSecretfood_1: 10 },
    { iPrice: 20, iGem: 80, iSecretfood_1: 15 },
    { iPrice: 30, iGem: 100, iSecretfood_1: 20 },
    { iPrice: 40, iGem: 140, iSecretfood_1: 30 },
    { iPrice: 55, iGem: 180, iSecretfood_2: 10 },
    { iPrice: 75, iGem: 240, iSecretfood_2: 15 },
    { iPrice: 100, iGem: 300, iSecretfood_2: 25 },
  ] satisfies Tables['growth_fund/growth_fund_price_2'],
  'growth_fund/crown_battle_free': PASS.map(([iCrownLevel, iCoin]) => ({
    iCrownLevel,
    iCoin,
    cBubbleBox: '',
    iGiftTicket: 0,
    iPackDogfood: iCoin > 0 ? 0 : 50 + iCrownLevel,
  })) satisfies Tables['growth_fund/crown_battle_free'],
  'growth_fund/crown_battle_cash': PASS.map(([iCrownLevel, , iGiftTicket]) => ({
    iCrownLevel,
    iCoin: 0,
    cBubbleBox: bubbleOf(iCrownLevel),
    iGiftTicket,
    iPackDogfood: iGiftTicket > 0 ? 0 : 200 + 5 * iCrownLevel,
  })) satisfies Tables['growth_fund/crown_battle_cash'],

  'fast_improve/goods': Object.fromEntries(
    [80, 200, 120, 300, 60, 280].map((iDiamondCost, i) => [i + 1, { iDiamondCost, iRewardID: 27_121 + i }]),
  ) satisfies Tables['fast_improve/goods'],
  'market/super_shop_content': Object.fromEntries(
    PACKAGES.map(([, , cDiscount], i) => [i + 1, { iGoodsID: packageId(i), cDiscount }]),
  ) satisfies Tables['market/super_shop_content'],
  'package_sale/package_sale_reward': [
    { threshold: 2, reward_id: 27_131 },
    { threshold: 3, reward_id: 27_132 },
    { threshold: 5, reward_id: 27_133 },
  ] satisfies Tables['package_sale/package_sale_reward'],

  'market/item_market': {
    ...Object.fromEntries(PACKAGES.map((_, i) => [packageId(i), packageGoods(i)])),
    [FUNDS.growth_fund.goods]: fund(FUNDS.growth_fund.goods, 30, 300, '成长基金', 'Growth Fund'),
    [FUNDS.super_growth_fund.goods]: fund(
      FUNDS.super_growth_fund.goods,
      68,
      680,
      '超级成长基金',
      'Super Growth Fund',
    ),
    [FUNDS.clothes_fund.goods]: fund(FUNDS.clothes_fund.goods, 30, 300, '服装基金', 'Fashion Fund'),
    [FUNDS.arena_fund.goods]: fund(FUNDS.arena_fund.goods, 30, 300, '训练基金', 'Training Fund'),
    [PASS_GOODS]: fund(PASS_GOODS, 30, 300, '皇冠通行证', 'Crown Pass'),
  } satisfies Record<number, Goods>,

  ...tutorial({
    guides: {
      27: {
        10049: {
          node: 'entry_open_server',
          before: [
            say(
              'mia_laughing',
              '全镇都在为你庆祝！比赛、礼包、基金，都在这里。',
              'The whole town is celebrating you! Contests, gifts and funds, all in one place.',
            ),
          ],
        },
      },
    },
  }),
};
