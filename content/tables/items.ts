/*
 * Makes two tables from the one list of items: rows by id, and ids by name. Both read the same
 * entries, so that an id found by name has its row.
 */
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import type { ItemRow } from '#config/items';
import { items } from '../items';
import type { Written } from '../Words';

const list = Object.entries(items);

export default {
  'item/item': Object.fromEntries(
    list.map(([, { id, icon, name }]) => [
      id,
      {
        cName: name,
        cIcon: icon,
        iKind: ITEM_KIND.KIND_PROP,
        iCategory: ITEM_CATEGORY.CATEGORY_NONE,
      } satisfies Written<ItemRow>,
    ]),
  ),
  'item/item_name': Object.fromEntries(list.map(([name, { id }]) => [name, id])),
};
