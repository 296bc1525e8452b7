import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { AmountColumn, IconColumn, MarketGood, TypeColumn } from './tables';

interface Content {
  amount: AmountColumn;
  icon: IconColumn;
  /** The item type, or the column that holds it. */
  item: number | TypeColumn;
}

/** The content columns of goods, in the order in which pages show them. */
export const CONTENTS: readonly Content[] = [
  { amount: 'iFreeGem', icon: 'cFreeGemItemSrc', item: T.DIAMOND_ITEM_TYPE },
  { amount: 'iTili', icon: 'cTiliRes', item: T.STRENGTH },
  { amount: 'iGold', icon: 'iGoldRes', item: T.COIN },
  { amount: 'iDogfood', icon: 'cDogfoodRes', item: T.DOG_FOOD },
  { amount: 'iFurnitureTicket', icon: 'cFurnitureTicketRes', item: T.FURNITURE_TICKET },
  { amount: 'iPackDogTicket', icon: 'cDogTicketSrc', item: T.COMMON_PET_TICKET },
  { amount: 'iPackWhiteBone', icon: 'cWhiteBoneSrc', item: T.WHITE_BONE_SS },
  { amount: 'iPackYellowBone', icon: 'cYellowBoneSrc', item: T.YELLOW_BONE_SSS },
  ...([1, 2, 3, 4, 5, 6, 7, 8] as const).map(
    (n): Content => ({ amount: `iGoodsAmount${n}`, icon: `cGoodsSrc${n}`, item: `iGoodsType${n}` }),
  ),
];

/** The items that one purchase of the goods grants. */
export function itemsOf(good: MarketGood): ItemAmount[] {
  return CONTENTS.flatMap((content) => {
    const amount = good[content.amount] ?? 0;
    const type = typeof content.item === 'number' ? content.item : good[content.item];
    return type && amount > 0 ? [{ type, amount }] : [];
  });
}

/** The entries of a section's `cShopGoodsID`, each a list of goods ids. */
export function parseShopGoods(list: string): number[][] {
  return list.split(',').map((entry) => entry.split('|').map(Number));
}
