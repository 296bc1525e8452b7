import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemIcon, type ItemAmount } from '#config/items';
import { ResManager } from '#res/ResManager';

/** Something that the player got. */
export interface AwardItem extends ItemAmount {
  /** What makes it different from others of its type: the record of a dog. */
  attr?: unknown;
}

/** Whether it is a dog with its record. */
export function isDog({ type, attr }: AwardItem): boolean {
  return type >= 50101 && type <= 50106 && !!attr;
}

/** What comes with the player's basic info; everything else is in the bag. */
const BASIC: ReadonlySet<number> = new Set([
  T.COIN,
  T.STRENGTH,
  T.DOG_FOOD,
  T.DIAMOND_ITEM_TYPE,
  T.FREE_DIAMOND_ITEM_TYPE,
  T.PAID_DIAMOND_ITEM_TYPE,
  T.LIVENESS_GIFT,
  T.NormalDogFood,
  T.PreciousDogFood,
]);

export function isInBag({ type }: AwardItem): boolean {
  return !BASIC.has(type);
}

/** The path of an item's picture; several tickets for furniture look like several. Empty when there is none. */
export function iconOf({ type, amount }: AwardItem): string {
  if (type === T.FURNITURE_TICKET) {
    const count = Math.max(1, Math.min(Math.floor(amount), 3));
    return ResManager.getResDir(`getprops/icon_furniture_ticket_${count}.png`);
  }
  return ResManager.getResDir(getItemIcon(type));
}
