/*
 * Builds the tables for two parallel collections, accessories and toys, from the same helpers:
 * level rows, item rows, sign-in days and four cash packs each. The pack helper does two jobs, as
 * it returns a shop layout and also writes the goods that this layout points to into one shared
 * record. That record is exported last, after both calls have filled it.
 */
import type { Tables } from '#config/Tables';
import { ACCESSORIES, TOYS } from '../art/accessories/names';
import { forCash, type Goods } from '../goods';
import { type ItemName, items } from '../items';
import { rewards } from '../rewards';
import type { Words } from '../Words';

/**
 * Price of a draw in both collections. It also sizes the ticket packs, so raising it puts fewer
 * tickets in each.
 */
const TICKET_COST = 120;
/** The grade whose emblem stands for level 1. */
const FIRST_GRADE = 4;

/** Six levels. Each takes twice the fragments of the one before, and doubles the worth. */
const levels = (iPriceUp: number): Tables['dog_dress/acc_level'] =>
  Array.from({ length: 6 }, (_, i) => ({
    iLevel: i + 1,
    cLevelSrc: `dogGrades/grade_${FIRST_GRADE + i}.png`,
    iLevelUpFragNum: 2 << i,
    iPriceUp: iPriceUp << i,
    iPriceUpEachFrag: 1000,
  }));

/**
 * The key serves as both the row's id and the number in its picture's file name, so renumbering an
 * item means renaming its picture.
 */
const itemRows = (folder: string, names: Readonly<Record<string, Words>>) =>
  Object.fromEntries(
    Object.entries(names).map(([key, cName]) => [Number(key), { cName, cSrc: `${folder}/item${key}.png` }]),
  );

const goods: Record<number, Goods> = {};

/** Adds a gift shop's four packs, and returns its layout by price. A yuan usually buys ten diamonds. */
function packs(firstId: number, ticket: ItemName, cName: Words) {
  return Object.fromEntries(
    [6, 18, 30, 68].map((yuan, i) => {
      // Four consecutive ids per shop, 19101 to 19104 and 19111 to 19114. A further shop needs a
      // range of its own, or it overwrites these goods.
      const id = firstId + i;
      // Four times the diamonds' worth, in whole tickets: 6 yuan gives 240 / 120 = 2, and 68 yuan
      // gives 22.67, rounded to 23.
      const amount = Math.round((4 * yuan * 10) / TICKET_COST);
      goods[id] = { ...forCash(id, yuan, yuan * 4, { [ticket]: amount }), cName };
      return [yuan, { iShopGoodsID: id, cResource: `Accessories/${ticket}s_${i + 1}.png` }];
    }),
  );
}

/**
 * Points at rewards 19111 to 19113. Both collections use this same array, so a change reaches the
 * two of them.
 */
const days = [1, 2, 3].map((iDay) => ({ iDay, iReward: 19110 + iDay }));

/** Accessories, toys and their gift shops. */
export default {
  ...rewards({
    19101: { coin: 20_000 },
    19102: { dog_food: 300 },
    19103: { secret_food: 2 },
    19111: { secret_food: 5, coin: 50_000, dog_food: 500, strength: 20 },
    19112: { secret_food: 10, coin: 80_000, dog_food: 800, clothes_ticket: 1 },
    19113: { precious_food: 5, coin: 120_000, dog_food: 1200, dog_ticket: 2 },
  }),
  'dog_develop/args': { WEEKLY_FREE_TICKETS: 3 } satisfies Tables['dog_develop/args'],
  'dog_develop/open': { toy: { iStar: 240 } } satisfies Tables['dog_develop/open'],
  'dog_develop/prizes': [
    { iWeight: 52, iQuality: 1, iReward: 19101 },
    { iWeight: 14, iQuality: 2, iReward: 19101 },
    { iWeight: 4, iQuality: 3, iReward: 19101 },
    { iWeight: 12, iReward: 19101 },
    { iWeight: 12, iReward: 19102 },
    { iWeight: 6, iReward: 19103 },
  ] satisfies Tables['dog_develop/prizes'],

  'dog_dress/args': { DOG_DRESS_ACC_GET_COST: TICKET_COST } satisfies Tables['dog_dress/args'],
  'dog_dress/acc_level': levels(4000),
  'dog_dress/acc_char': itemRows('Accessories', ACCESSORIES),
  'dog_accessory_gift/item_reward': days,
  'dog_accessory_gift/market_layout': packs(19101, 'accessory_ticket', {
    cn: '配饰礼包',
    en: 'Accessory pack',
  }),

  'dog_toy/args': {
    TICKET_ITEM_TYPE: items.toy_ticket.id,
    TICKET_COST,
    ROLL_STRATEGY: 'DOG',
    FIRST_TITLE_TEXT_ID: 61900015,
    WEEK_TITLE_TEXT_ID: 61900016,
  } satisfies Tables['dog_toy/args'],
  'dog_toy/acc_level': levels(5000),
  'dog_toy/acc_dog': itemRows('dogToys', TOYS),
  'dog_toy/item_reward': days,
  'dog_toy/market_layout': packs(19111, 'toy_ticket', { cn: '玩具礼包', en: 'Toy pack' }),

  'market/item_market': goods,
};
