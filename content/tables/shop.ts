/*
 * Fills the shop page: cards, daily packs, shelves of goods for diamonds, and the diamonds
 * themselves. The goods are defined by id in one table, and the layout table then places them in
 * sections by the same ids, so a new or renumbered item needs both. The first argument of forCash
 * is a separate number and not the key: goods 2101 pass 13101. Columns spread later in a row
 * replace earlier ones.
 */
import type { Tables } from '#config/Tables';
import { BREED_VIP_ID, GOODS_LIST_ITEM_LAYOUT, SMALL_VIP_ID, VIP_GOODS_ID } from '#market/enums';
import { CARD_DAYS, CARD_GOODS } from '#market/weekCard/wire';
import { type Contents, forCash, forDiamonds, type Goods, inYuan } from '../goods';
import { packLook, STYLES } from '../packs';
import { rewards } from '../rewards';
import type { Written } from '../Words';

/**
 * The star range of all four sections, from 0 to 99,999.
 */
const ALL_STARS = [0, 99_999] as const;

/** Goods that stand side by side: one currency, in three sizes. */
function shelf(
  firstId: number,
  item: keyof Contents,
  icon: string,
  sizes: [amount: number, price: number][],
) {
  // The column that holds the picture depends on the item. Only these three are known, so a shelf
  // for anything else needs an entry here first.
  const column = { strength: 'cTiliRes', dog_food: 'cDogfoodRes', coin: 'iGoldRes' }[item as string]!;
  // The ids count up from firstId, and the layout table lists them by hand. Price and worth are
  // the same, so no size claims a saving, though larger ones give more per diamond: 20,000 coins
  // cost 20, and 600,000 cost 500. The hot sale marks cover three sizes.
  return Object.fromEntries(
    sizes.map(([amount, price], i): [number, Goods] => [
      firstId + i,
      {
        ...forDiamonds(price, price, { [item]: amount }),
        cLayout: GOODS_LIST_ITEM_LAYOUT,
        [column]: `market/${icon}_${i + 1}.png`,
        iHotSale: [0, 2, 1][i],
      },
    ]),
  );
}

const daily = { iLimit: 1, iDaily: 1 };
/**
 * Sold twice, as 2101 for 6 yuan and as 2102 for 90 diamonds. The layout joins the two with a bar.
 */
const DAILY_PACK = { strength: 40, coin: 100_000, dog_food: 300 };
/**
 * Spread after the price, so that its look and path apply to both versions.
 */
const dailyPack = { ...daily, ...packLook('daily', '每日特惠', 'Daily Deal'), iGiftPackPathID: 0 };

/**
 * The first purchase doubles the diamonds, and later ones add only the smaller bonus. The pile for
 * 30 yuan has 300, with 300 more the first time and 20 after that.
 */
const diamonds = (yuan: number, iFollowupFreeDiamond: number, cn: string, en: string, iHotSale = 0) => ({
  cPriceShow: inYuan(yuan),
  cTitle: { cn, en },
  iDiamond: yuan * 10,
  iFirstFreeDiamond: yuan * 10,
  iFollowupFreeDiamond,
  iHotSale,
});

/**
 * The totals in the card table are computed from these, but the worth of the cards is typed by
 * hand. Over seven days the cat card gives 120,000 + 7 × 60,000 = 540,000 coins, which at 1,000 a
 * diamond matches its worth of 540.
 */
const CAT = { immediate: 120_000, daily: 60_000 };
/**
 * Over seven days this makes 900 + 7 × 400 = 3,700 dog food, against a worth of 370 diamonds or 37
 * yuan.
 */
const DOG = { immediate: 900, daily: 400 };
/**
 * The cash and diamond versions of a card share one name.
 */
const catCard = { cName: { cn: '猫咪周卡', en: 'Cat Week Card' } };
const dogCard = { cName: { cn: '狗狗周卡', en: 'Dog Week Card' } };

/** What the shop page sells. Six yuan buy 60 diamonds, and a diamond about 1,000 coins. */
export default {
  ...rewards({ 20090: { diamond: 30, coin: 50_000 } }),

  'market/item_market': {
    [VIP_GOODS_ID]: {
      ...forCash(13001, 30, 98, { diamond: 300, strength: 100, dog_food: 1000 }),
      ...packLook('vip', 'VIP月卡', 'VIP Card'),
      iGiftPackPathID: 0,
      iLimit: 1,
    },
    [SMALL_VIP_ID]: {
      ...forCash(13002, 6, 12, { diamond: 30 }),
      ...packLook('no_ads', '7天免广告卡', '7 Ad-Free Days'),
    },
    [BREED_VIP_ID]: {
      ...forCash(13003, 25, 78, { diamond: 250, coin: 200_000, dog_food: 2000 }),
      cName: { cn: '繁育月卡', en: 'Breeder’s Card' },
    },
    [CARD_GOODS.cat.cash]: { ...forCash(13012, 12, 54, {}), ...catCard },
    [CARD_GOODS.cat.diamond]: { ...forDiamonds(450, 540, {}), ...catCard },
    [CARD_GOODS.dog.cash]: { ...forCash(13013, 12, 37, {}), ...dogCard },
    [CARD_GOODS.dog.diamond]: { ...forDiamonds(180, 370, {}), ...dogCard },

    2101: { ...forCash(13101, 6, 21, DAILY_PACK), ...dailyPack },
    2102: { ...forDiamonds(90, 210, DAILY_PACK), ...dailyPack },
    2103: {
      ...forCash(13103, 18, 45, { diamond: 240, dog_ticket: 3 }),
      ...daily,
      ...packLook('value', '寻宝礼包', 'Treasure Pack'),
    },
    ...shelf(2201, 'strength', 'strength', [
      [10, 20],
      [35, 60],
      [120, 180],
    ]),
    ...shelf(2301, 'dog_food', 'food', [
      [300, 30],
      [1100, 100],
      [3600, 300],
    ]),
    ...shelf(2401, 'coin', 'coins', [
      [20_000, 20],
      [110_000, 100],
      [600_000, 500],
    ]),
  } satisfies Written<Tables['market/item_market']>,

  'market/item_market_style': STYLES,

  'market/item_market_Layout_new': {
    1: {
      iCondition: ALL_STARS,
      cTitle: { cn: '每日礼包', en: 'Daily Packs' },
      cShopGoodsID: '2101|2102,2103',
    },
    2: { iCondition: ALL_STARS, cTitle: { cn: '体力', en: 'Energy' }, cGoodsID: [2201, 2202, 2203] },
    3: { iCondition: ALL_STARS, cTitle: { cn: '狗粮', en: 'Dog food' }, cGoodsID: [2301, 2302, 2303] },
    4: { iCondition: ALL_STARS, cTitle: { cn: '金币', en: 'Coins' }, cGoodsID: [2401, 2402, 2403] },
  } satisfies Written<Tables['market/item_market_Layout_new']>,

  'market/diamond_market': {
    12001: diamonds(6, 3, '几颗钻石', 'Handful'),
    12002: diamonds(30, 20, '一堆钻石', 'Pile', 2),
    12003: diamonds(68, 60, '一碗钻石', 'Bowl'),
    12004: diamonds(128, 150, '一袋钻石', 'Sack'),
    12005: diamonds(328, 450, '一箱钻石', 'Chest'),
    12006: diamonds(648, 1000, '钻石宝藏', 'Treasure', 1),
  } satisfies Written<Tables['market/diamond_market']>,

  'week_card/args': {
    WEEK_CARD_FIRST_POP_STAR: 65,
    IMMEDIATE_REWARD_COIN: CAT.immediate,
    DAY_REWARD_COIN: CAT.daily,
    TOTAL_REWARD_COIN: CAT.immediate + CARD_DAYS * CAT.daily,
    IMMEDIATE_REWARD_DOGFOOD: DOG.immediate,
    DAY_REWARD_DOGFOOD: DOG.daily,
    TOTAL_REWARD_DOGFOOD: DOG.immediate + CARD_DAYS * DOG.daily,
    WEEK_CARD_INSTEAD_GOOD: 3220,
    WEEK_CARD_INSTEAD_PROB: 7000,
    WEEK_CARD_DOGFOOD_INSTEAD_GOOD: 3320,
    WEEK_CARD_DOGFOOD_INSTEAD_PROB: 3000,
  } satisfies Tables['week_card/args'],
};
