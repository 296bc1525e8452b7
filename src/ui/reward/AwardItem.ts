import { ITEM_CATEGORY } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemConfig, getItemIcon, type ItemAmount, isAdultDogItem, mergeItems } from '#config/items';
import { ResManager } from '#res/ResManager';

/** An item that the player received. */
export interface AwardItem extends ItemAmount {
  /** Data specific to this instance, such as a dog's record. */
  attr?: unknown;
}

/** Whether it is a dog with its record. */
export function isDog({ type, attr }: AwardItem): boolean {
  return isAdultDogItem(type) && !!attr;
}

/** One entry per item type with the sum of its amounts. Items with data of their own, such as dogs, stay apart. */
export function addUp(rewards: readonly AwardItem[]): AwardItem[] {
  const plain = mergeItems(rewards.filter(({ attr }) => !attr));
  return [...rewards.filter(({ attr }) => attr), ...plain];
}

/** Item types that are part of the player's basic info. */
const BASIC: ReadonlySet<number> = new Set([
  T.COIN,
  T.STRENGTH,
  T.DOG_FOOD,
  T.DIAMOND_ITEM_TYPE,
  T.FREE_DIAMOND_ITEM_TYPE,
  T.PAID_DIAMOND_ITEM_TYPE,
  T.LIVENESS_GIFT,
]);

/** Whether the bag counts the item. Dogs, avatars and unknown items have no amount to sync. */
export function isInBag(item: AwardItem): boolean {
  const category = getItemConfig()[item.type]?.iCategory;
  return (
    !BASIC.has(item.type) &&
    !isDog(item) &&
    category !== undefined &&
    category !== ITEM_CATEGORY.CATEGORY_AVATAR
  );
}

/** The path of an item's icon, or empty if it has none. Several furniture tickets use a stacked icon. */
export function iconOf({ type, amount }: AwardItem): string {
  if (type === T.FURNITURE_TICKET) {
    const count = Math.max(1, Math.min(Math.floor(amount), 3));
    return ResManager.getResDir(`getprops/icon_furniture_ticket_${count}.png`);
  }
  return ResManager.getResDir(getItemIcon(type));
}
