import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  COINS_SHORT,
  DIAMONDS_SHORT,
  GRAND_MANSION_TICKETS_SHORT,
  ITEMS_SHORT,
  MANSION_TICKETS_SHORT,
  STRENGTH_SHORT,
  type TextId,
} from '#config/TextId';

/** The items that have a sentence of their own. */
const SHORTAGES: Readonly<Record<number, TextId>> = {
  [T.COIN]: COINS_SHORT,
  [T.STRENGTH]: STRENGTH_SHORT,
  [T.DIAMOND_ITEM_TYPE]: DIAMONDS_SHORT,
  [T.FREE_DIAMOND_ITEM_TYPE]: DIAMONDS_SHORT,
  [T.PAID_DIAMOND_ITEM_TYPE]: DIAMONDS_SHORT,
  [T.MANSION_TICKET]: MANSION_TICKETS_SHORT,
  [T.ADV_MANSION_TICKET]: GRAND_MANSION_TICKETS_SHORT,
};

/** The message that a player doesn't have enough of an item, for a tip or a rejection. It names the item. */
export function itemShortage(item_type: number): string {
  const text_id = SHORTAGES[item_type];
  return JSON.stringify(
    text_id ? { text_id, meta: {} } : { text_id: ITEMS_SHORT, meta: { item: { item_type } } },
  );
}
