import { GameLogger } from '#log/GameLogger';
import { GOODS_LIST_ITEM_LAYOUT } from '../enums';
import { MarketGoodType as Kind } from '../marketTypes';
import { CONTENTS } from '../rules';
import type { AmountColumn, MarketGood } from '../tables';

export interface GoodItem {
  type: Kind;
  /** Gold is a text. */
  amount: number | string;
  bgSkin: string;
}

const KINDS: { readonly [C in AmountColumn]?: Kind } = {
  iFreeGem: Kind.SINGLE_DIAMOND,
  iTili: Kind.SINGLE_STRENGTH,
  iGold: Kind.SINGLE_GOLD,
  iDogfood: Kind.SINGLE_DOGFOOD,
  iFurnitureTicket: Kind.SINGLE_FURNITURE_TICKET,
  iPackDogTicket: Kind.SINGLE_DOG_TICKET,
};

const CURRENCIES = ['iFreeGem', 'iTili', 'iGold', 'iDogfood'] as const;

/** Each kind by the currencies that it holds, in the order of `CURRENCIES`. */
const MIXES: Readonly<Record<string, Kind>> = {
  ...KINDS,
  'iTili iGold': Kind.STRENTH_GOLD,
  'iGold iDogfood': Kind.GOLD_DOGFOOD,
  'iTili iDogfood': Kind.STRENTH_DOGFOOD,
  'iFreeGem iTili': Kind.STRENTH_DIAMOND,
  'iFreeGem iGold': Kind.GOLD_DIAMOND,
  'iFreeGem iDogfood': Kind.DOGFOOD_DIAMOND,
  'iTili iGold iDogfood': Kind.STRENTH_GOLD_DOGFOOD,
  'iFreeGem iGold iDogfood': Kind.DIAMOND_GOLD_DOGFOOD,
  'iFreeGem iTili iDogfood': Kind.STRENTH_DIAMOND_DOGFOOD,
  'iFreeGem iTili iGold': Kind.STRENTH_GOLD_DIAMOND,
};

const itemCount = ({ cLayout }: MarketGood) => (cLayout === GOODS_LIST_ITEM_LAYOUT ? 1 : cLayout);

/** What the goods contain, as pages show it. */
export function getGiftGoodItems(good: MarketGood): GoodItem[] {
  return CONTENTS.filter(({ amount }) => (good[amount] ?? 0) > 0).map(({ amount, icon }) => ({
    type: KINDS[amount] ?? Kind.UNKNOW,
    amount: (amount === 'iGold' && good.cPackGoldCoinShow) || good[amount]!,
    bgSkin: good[icon] ?? '',
  }));
}

/** The items for a cell of the goods' layout. None if the table's layout and contents disagree. */
export function getCellItems(good: MarketGood): GoodItem[] {
  const items = getGiftGoodItems(good);
  if (items.length === itemCount(good)) return items;
  GameLogger.LogError('market item contens cnt error');
  return [];
}

/** The kind of the goods, by the currencies in them. */
export function getGiftGoodType(good: MarketGood): Kind {
  const held = CURRENCIES.filter((column) => (good[column] ?? 0) > 0);
  return (held.length === itemCount(good) && MIXES[held.join(' ')]) || Kind.UNKNOW;
}
