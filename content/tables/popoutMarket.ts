/*
 * Creates five gift bags and the tables that tie them to milestones. Each call of bag() adds to
 * two shared records and returns the new id, so the bags must exist before the decision tables are
 * built. The order of the calls fixes the ids: dogs is 1 and clothes is 5.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { GIFT_CONTENTS, type PopoutGift } from '#market/popout/wire';
import { shortCoins } from '../goods';
import { items } from '../items';
import type { Written } from '../Words';

type Amounts = Omit<PopoutGift, 'cPrice' | 'cPackGoldCoinShow'>;

const gifts: Record<number, Written<PopoutGift>> = {};
const bags: Record<number, { cContent: number[] }> = {};

/** Adds a bag of three gifts, each a multiple of the first at a slightly better price. Returns its id. */
function bag(price: number, amounts: Amounts): number {
  // Counts the bags so far. Bag 2 owns gifts 20 to 22, so inserting a bag earlier renumbers all
  // later ones.
  const id = Object.keys(bags).length + 1;
  const cContent = [1, 3, 6].map((times, i) => {
    const gift: Amounts = Object.fromEntries(
      Object.entries(amounts).map(([column, n]) => [column, n * times]),
    );
    // The larger gifts are 10% and 20% cheaper, rounded to tens. A price of 60 gives 60, then 162
    // as 160, then 288 as 290.
    const cPrice = String(Math.round((price * times * (1 - i * 0.1)) / 10) * 10);
    // Without gold the spread adds nothing, so the column stays out.
    gifts[id * 10 + i] = {
      ...gift,
      cPrice,
      ...(gift.iGold && { cPackGoldCoinShow: shortCoins(gift.iGold) }),
    };
    return id * 10 + i;
  });
  bags[id] = { cContent };
  return id;
}

const dogs = bag(60, { iPackDogfood: 600, iDogTicket: 1, iWhiteBone: 2 });
const champions = bag(100, { iPackDogfood: 1000, iYellowBone: 3, iColorfulBone: 1 });
const home = bag(50, { iPackMoves: 15, iGold: 60_000, iFurnitureTicket: 2 });
const training = bag(80, { iPackDogfood: 500, iSecretDogfood1: 10, iSecretDogfood2: 2 });
const clothes = bag(80, { iGold: 30_000, iTurntableTicket: 2 });

/**
 * Repeats the bag for each level, which keeps both arrays equally long.
 */
const decide = (iText: number, bagId: number, ...iLevelArray: number[]) => ({
  iText,
  iLevelArray,
  iGiftArray: iLevelArray.map(() => bagId),
});

/** The last area of each house, and the text that names the house. */
const HOUSES = { 106: 62000035, 209: 62000036, 305: 62000037 };
/**
 * Throws while loading if no item has this id.
 */
const iconOf = (type: number) => Object.values(items).find(({ id }) => id === type)!.icon;

/** The gift bags that celebrate milestones. */
export default {
  'popout_market/item_market': gifts,
  'popout_market/gift_bag': bags,
  'fast_improve/dog_price_decide': {
    101: decide(62000030, dogs, 100_000, 300_000),
    104: decide(62000031, champions, 600_000, 1_000_000, 2_000_000),
  },
  'fast_improve/fit_up_progress_decide': { 102: decide(62000032, home, ...Object.keys(HOUSES).map(Number)) },
  'fast_improve/level_price_decide': { 103: decide(62000033, training, 350_000, 800_000) },
  'newmarket/turntable_decide': { 105: { iText: 62000034, iGiftArray: [clothes] } },
  'newmarket/fit_up_area': Object.fromEntries(
    Object.entries(HOUSES).map(([area, iRegionDesc]) => [area, { iRegionDesc }]),
  ),
  'newmarket/turntable_items': { [T.PET_CLOTHES_TICKET]: { iCallOut: items.clothes_ticket.name } },
  'global/res': Object.fromEntries(
    GIFT_CONTENTS.map(([, name, type]) => [name, { cResource: iconOf(type) }]),
  ),
};
