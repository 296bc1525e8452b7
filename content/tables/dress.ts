/*
 * Derives the item rows for dress from the shared dress list, and adds the effects and the head
 * icons. The key of each entry there serves both as its picture's file name and as its name in the
 * lookup from name to id.
 */
import { ITEM_KIND } from '#config/ITEM_KIND';
import type { ItemRow } from '#config/items';
import type { Tables } from '#config/Tables';
import { dress } from '../dress';
import type { Written } from '../Words';

const HEADS = 12;
/**
 * Counts from 1, so the pictures needed are icon_1.png to icon_12.png.
 */
const heads = Array.from({ length: HEADS }, (_, i) => i + 1);

/**
 * One object serves four rows, so a change here alters them all.
 */
const SHINE = { cAtlas: 'effect', cEffect: 'ani/headShine', cAniName: 'ani1' };

/**
 * Rows are keyed by id, so if two dress entries shared an id, the later one would replace the
 * earlier.
 */
export default {
  'item/item': Object.fromEntries(
    Object.entries(dress).map(([picture, { id, category, name }]) => [
      id,
      {
        cName: name,
        cIcon: `dress/${picture}.png`,
        iKind: ITEM_KIND.KIND_PROP,
        iCategory: category,
      } satisfies Written<ItemRow>,
    ]),
  ),
  'item/item_name': Object.fromEntries(Object.entries(dress).map(([picture, { id }]) => [picture, id])),
  'avatar/effect': {
    [dress.frame_crown.id]: SHINE,
    [dress.hall_star.id]: SHINE,
    [dress.hall_dog.id]: SHINE,
    [dress.glory_1.id]: SHINE,
  } satisfies Tables['avatar/effect'],
  'channel/head_icon': Object.fromEntries(
    heads.map((head) => [head, { isOpen: 1, cRes: `heads/icon_${head}.png` }]),
  ),
};
