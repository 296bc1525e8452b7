import { GameLogger } from '#log/GameLogger';
import { getGeneralConfig } from './getGeneralConfig';
import type { ITEM_CATEGORY, ITEM_KIND } from './ITEM_KIND';
import type { Rows } from './Tables';

export { mergeItems, totalOf } from './rules';

declare module './Tables' {
  interface Tables {
    'item/item': Rows<ItemRow>;
    /** The type of an item by the name that tables use for it. */
    'item/item_name': Rows<number>;
  }
}

/** An item type and amount, as used in requests, rewards and prices. */
export interface ItemAmount {
  type: number;
  amount: number;
}

export interface ItemRow {
  cName: string;
  cIcon: string;
  iKind: ITEM_KIND;
  iCategory: ITEM_CATEGORY;
}

/** Items that use another item's icon. */
const LOOKS_LIKE: Readonly<Record<number, number>> = { 10020: 10021, 10022: 10021 };

export function getItemConfig(): Rows<ItemRow> {
  return getGeneralConfig('item/item') ?? {};
}

/** Returns an item's icon path, or '' if it has none. Adult dogs use their breed's head. */
export function getItemIcon(itemId: string | number): string {
  const id = Number(itemId);
  const dog = isAdultDogItem(id) ? getGeneralConfig('breed_pet/pet')?.[1000 + (id % 100)] : undefined;
  const icon = dog?.cAdultSrc ?? getItemConfig()[LOOKS_LIKE[id] ?? id]?.cIcon;
  if (!icon) GameLogger.LogError(`=====invalid itemId or shortage of icon config :${itemId}`);
  return icon ?? '';
}

/** Whether an item is an adult dog: 50101 for the first kind, up to 50110. */
export function isAdultDogItem(type: number): boolean {
  return type >= 50101 && type <= 50110;
}
