import { GameLogger } from '#log/GameLogger';
import { getGeneralConfig } from './getGeneralConfig';
import type { ITEM_CATEGORY, ITEM_KIND } from './ITEM_KIND';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'item/item': Rows<ItemRow>;
    /** The type of an item by the name that tables use for it. */
    'item/item_name': Rows<number>;
    'breed_pet/pet': Rows<BreedPetRow>;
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

/** A dog breed and its images: puppy, adult head and full adult. */
export interface BreedPetRow {
  cName: string;
  cPuppySrc: string;
  cAdultSrc: string;
  cAdultFullSrc: string;
}

/** Items that use another item's icon. */
const LOOKS_LIKE: Readonly<Record<number, number>> = { 10020: 10021, 10022: 10021 };

export function getItemConfig(): Rows<ItemRow> {
  return getGeneralConfig('item/item') ?? {};
}

/** Returns an item's icon path, or '' if it has none. Adult dogs use their breed's head. */
export function getItemIcon(itemId: string | number): string {
  const id = Number(itemId);
  const isDog = id >= 50101 && id <= 50106;
  const dog = isDog ? getGeneralConfig('breed_pet/pet')?.[1000 + (id % 10)] : undefined;
  const icon = dog?.cAdultSrc ?? getItemConfig()[LOOKS_LIKE[id] ?? id]?.cIcon;
  if (!icon) GameLogger.LogError(`=====invalid itemId or shortage of icon config :${itemId}`);
  return icon ?? '';
}
