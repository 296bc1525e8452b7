import type { ItemRow } from '#config/items';
import { items } from '../items';
import type { Written } from '../Words';

const list = Object.entries(items);

export default {
  'item/item': Object.fromEntries(
    list.map(([, { id, icon, name, kind, category }]) => [
      id,
      { cName: name, cIcon: icon, iKind: kind, iCategory: category } satisfies Written<ItemRow>,
    ]),
  ),
  'item/item_name': Object.fromEntries(list.map(([name, { id }]) => [name, id])),
};
