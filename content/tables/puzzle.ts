/*
 * Defines three picture puzzles of nine pieces, an item for each piece and a reward for each
 * picture. The keys 1 to 3 tie a picture to its reward, so picnic brings 2921.
 */
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemRow } from '#config/items';
import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';
import type { Written } from '../Words';

const NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/**
 * For picnic, cImgSrc01 is picnic/1. The 0 is part of the name, so this works for single digits
 * only.
 */
const prefixes = (scene: string) => Object.fromEntries(NUMBERS.map((n) => [`cImgSrc0${n}`, `${scene}/${n}`]));

const fragment = (n: number): Written<ItemRow> => ({
  cName: { cn: `拼图碎片${n}`, en: `Puzzle piece ${n}` },
  cIcon: 'entries/puzzle.png',
  iKind: ITEM_KIND.KIND_PROP,
  iCategory: ITEM_CATEGORY.CATEGORY_NONE,
});

/**
 * The ids of the pieces count up from PUZZLE_FRAG_1, so the nine item types must be consecutive.
 */
export default {
  'puzzle/res': { 1: prefixes('picnic'), 2: prefixes('beach'), 3: prefixes('snow') },
  'puzzle/args': { MAX_REWARD_WEEK_CNT: 3, PIECE_GOLD: 500 } satisfies Tables['puzzle/args'],
  'puzzle/reward': { 1: 2921, 2: 2922, 3: 2923 } satisfies Tables['puzzle/reward'],
  'item/item': Object.fromEntries(NUMBERS.map((n) => [T.PUZZLE_FRAG_1 + n - 1, fragment(n)])),
  ...rewards({
    2921: { coin: 20_000, diamond: 10 },
    2922: { coin: 30_000, diamond: 20 },
    2923: { coin: 50_000, diamond: 30 },
  }),
};
