/*
 * Pairs each fruit on the wheels with the item that counts it. Both tables come from one list, so
 * a fruit's picture and item id are the same in each.
 */
import type { FruitRow } from '#board/orders/fruits';
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import type { ItemRow } from '#config/items';
import type { Written } from '../Words';

/**
 * The fruits take consecutive ids from here, so the six of them fill 41001 to 41006.
 */
const FIRST_ITEM = 41001;

/**
 * Position decides both numbers: apple is kind 1 and watermelon kind 6. Add new fruits at the end,
 * or the later ones change kind and item. The key also names the picture file.
 */
const fruits = Object.entries({
  apple: { cn: '苹果', en: 'Apple' },
  orange: { cn: '橙子', en: 'Orange' },
  strawberry: { cn: '草莓', en: 'Strawberry' },
  grape: { cn: '葡萄', en: 'Grapes' },
  banana: { cn: '香蕉', en: 'Banana' },
  watermelon: { cn: '西瓜', en: 'Watermelon' },
}).map(([name, cName], i) => ({
  kind: i + 1,
  iItem: FIRST_ITEM + i,
  image: `board/fruit_${name}.png`,
  cName,
}));

/** The fruit on the wheels' rims, and the items that count them. */
export default {
  'donut/fruit': Object.fromEntries(
    fruits.map(({ kind, iItem, image }) => [
      kind,
      { cRes: image, iItem, iUse: 1, cHelpRes: 'main_share/00001.jpg' } satisfies FruitRow,
    ]),
  ),
  'item/item': Object.fromEntries(
    fruits.map(({ iItem, image, cName }) => [
      iItem,
      {
        cName,
        cIcon: image,
        iKind: ITEM_KIND.KIND_SIMPLE_ITEM,
        iCategory: ITEM_CATEGORY.CATEGORY_FRUIT,
      } satisfies Written<ItemRow>,
    ]),
  ),
};
