/*
 * Makes chat stickers by crossing one table of moods with three faces. `STICKERS` holds what the
 * faces share: mood, tilt and the props around the head. `stickers` turns it into named functions
 * for one face, and the export merges the three results; the theme number in the names keeps them
 * from overwriting one another.
 */
import { cats } from '../cats/looks';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import type { Face, Mood } from '../dogs/look';
import { looks } from '../dogs/looks';
import { heart } from '../icons/signs';
import { bone, starIcon } from '../icons/wealth';
import { artSet, both, centred, down, line, P, type Picture, put, solid } from '../kit';

const drop = solid('M0 -11Q9 2 8 6A8 8 0 0 1 -8 6Q-9 2 0 -11Z', down(P.sky.light, P.blue.base), {
  line: 2.5,
  depth: 3,
});
/**
 * The wide stroke below shows 2 units on either side of the coloured one, which gives the sign a
 * border.
 */
const outlined = (d: string, colour: string): string => line(d, 8) + line(d, 4, colour);
const snore = outlined('M-7 -7H7L-7 7H7', P.sky.base);
const small = (x: number, y: number, svg: string, scale: number, turn = 0) => put(x, y, svg, { scale, turn });

/** Each sticker's mood, the tilt of the head, and what is drawn over it. */
const STICKERS: readonly (readonly [mood: Mood, turn: number, props: string])[] = [
  ['happy', -8, small(36, -30, heart(), 0.36, 16) + small(-42, 30, heart(P.pink), 0.24, -18)],
  ['laughing', 8, small(-40, -34, starIcon(), 0.28, -14) + small(42, 32, starIcon(), 0.24, 14)],
  ['sad', 0, both(0, put(24, 30, drop)) + both(0, small(42, 40, drop, 0.7, -30))],
  [
    'angry',
    0,
    small(
      38,
      -36,
      outlined('M-11 -4Q-4 -4 -4 -11M11 -4Q4 -4 4 -11M-11 4Q-4 4 -4 11M11 4Q4 4 4 11', P.red.base),
      1,
      12,
    ),
  ],
  ['surprised', -5, small(44, -28, outlined('M0 -16V2M0 13V13.5', P.gold.base), 1.2, 12)],
  ['asleep', 12, small(30, -28, snore, 0.8) + small(43, -42, snore, 1)],
  ['neutral', -12, small(44, -22, drop, 1.1, -14)],
  ['happy', 6, small(0, 38, bone(), 0.5, 30)],
];

/**
 * Names follow the order of the table, from `a001_001` to `a001_008`, so inserting a row renumbers
 * those after it. The zeros are fixed text, which keeps numbers at three digits up to nine.
 */
function stickers(theme: number, face: Face): Record<string, () => Picture> {
  // The props are added outside the head's `put`, so they keep their own size and do not tilt with
  // it. The line of 11 shrinks with the head to 3.85, close to the strokes of the props.
  const entries = STICKERS.map(([mood, turn, props], i) => [
    `a00${theme}_00${i + 1}`,
    () =>
      centred(110, 110, put(0, 10, head(figure(face, { mood, line: 11 })), { scale: 0.35, turn }) + props),
  ]);
  return Object.fromEntries(entries);
}

/** The chats' emotions: eight stickers each of the home's dog, its cat, and a grey cat. */
export default artSet({
  pictures: { ...stickers(1, looks.shiba), ...stickers(2, cats.ginger), ...stickers(3, cats.smoky) },
});
