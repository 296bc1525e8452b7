/*
 * Turns a price, a former price and a list of contents into the columns of a market row. `forCash`
 * and `forDiamonds` write the price columns, and both leave the discount, layout and content
 * columns to `offer`.
 */
import { CONTENTS } from '#market/rules';
import type { MarketGood } from '#market/tables';
import { type ItemName, items } from './items';
import type { Words, Written } from './Words';

export type Goods = Written<MarketGood>;
export type Contents = { readonly [I in ItemName]?: number };

/** An amount of money as each language writes it. */
export const inYuan = (amount: number): Words => ({ cn: `${amount}元`, en: `¥${amount}` });

/** Goods for money. `worth` is the former price, from which the discount follows. */
export function forCash(iChargeID: number, yuan: number, worth: number, contents: Contents): Goods {
  return {
    cPriceType: 'CASH',
    iChargeID,
    cPrice: inYuan(yuan),
    cOriPrice: inYuan(worth),
    ...offer(yuan, worth, contents),
  };
}

export function forDiamonds(price: number, worth: number, contents: Contents): Goods {
  return {
    cPriceType: 'GEMS',
    iChargeID: 0,
    cPrice: `${price}`,
    cOriPrice: `${worth}`,
    ...offer(price, worth, contents),
  };
}

/** An amount of coins as a pack shows it. */
export function shortCoins(coins: number): Words {
  // 1,500,000 coins become `150w` in Chinese, which counts in ten thousands, and `1.5M` in
  // English; 20,000 become `2w` and `20K`.
  return { cn: `${coins / 10_000}w`, en: coins < 1e6 ? `${coins / 1000}K` : `${coins / 1e6}M` };
}

function offer(price: number, worth: number, contents: Contents): Partial<Goods> {
  const brings = Object.entries(contents) as [ItemName, number][];
  // Slots whose `item` is a string name the column that takes an item's id. `filter` makes a new
  // array, so the `shift` below leaves `CONTENTS` intact for the next call.
  const spare = CONTENTS.filter(({ item }) => typeof item === 'string');
  const columns = brings.flatMap(([name, amount]) => {
    const { id, icon } = items[name];
    // An item with a slot of its own uses that; others take the spare slots in the order of
    // `contents`. More such items than spare slots would throw here.
    const slot = CONTENTS.find(({ item }) => item === id) ?? spare.shift()!;
    return [[slot.amount, amount], [slot.icon, icon], ...(slot.item === id ? [] : [[slot.item, id]])];
  });
  // A price of 6 against a former 30 shows `-80%`. `worth` must not be zero.
  return {
    cLayout: brings.length,
    cDiscountShow: `-${Math.round(100 - (100 * price) / worth)}%`,
    ...(contents.coin && { cPackGoldCoinShow: shortCoins(contents.coin) }),
    ...Object.fromEntries(columns),
  };
}
