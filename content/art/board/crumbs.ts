/*
 * Draws the bits of dough that break off a donut, in the two colours of that donut and in three
 * sizes. The name picks the colours, and the size picks outline, picture size and line width
 * together.
 */
import { area, centred, line, mix, P, type Picture, type Point, slant, smooth, solid } from '../kit';
import type { DonutName } from './donuts';

/** The dough and glaze colours of each donut's crumbs. */
const colours: Record<DonutName, readonly [dough: string, glaze: string]> = {
  strawberry: [P.dough.base, P.pink.base],
  chocolate: [P.dough.base, P.choco.base],
  matcha: ['#d8b877', '#9cc763'],
  blueberry: [P.dough.base, '#8d7cf0'],
  rainbow: ['#f7c4d8', '#86d5fb'],
  cookie: ['#e9b06a', P.choco.base],
  lava: ['#6a4a52', P.orange.base],
  golden: ['#f0a53a', '#ffd24a'],
  ice: ['#9fd6f5', '#eefaff'],
  melon: ['#4fae52', '#ff6f73'],
  honey: [P.dough.base, '#ffcf4d'],
  peach: ['#f6c08a', '#ffb59a'],
  ocean: ['#f3d9a2', '#4fc3ef'],
  panda: [P.choco.base, '#fff6ea'],
  rose: ['#f0b58a', '#ffd0dd'],
  puppy: ['#e8a860', '#8fdcf5'],
  galaxy: ['#5d4a9c', '#4a3fae'],
  hearts: ['#f2a03f', '#f2476e'],
};

/**
 * Ordered from large to small and indexed by the size given to crumb(), so the order must match
 * the picture sizes there.
 */
const shapes: readonly (readonly Point[])[] = [
  [
    [-24, -14],
    [-4, -24],
    [20, -18],
    [25, 6],
    [10, 23],
    [-14, 20],
    [-26, 6],
  ],
  [
    [-18, -12],
    [6, -19],
    [20, -4],
    [12, 15],
    [-10, 17],
    [-20, 4],
  ],
  [
    [-11, -9],
    [7, -12],
    [13, 3],
    [2, 12],
    [-12, 7],
  ],
];

export function crumb(name: DonutName, size: 0 | 1 | 2): Picture {
  const [dough, glaze] = colours[name];
  // Leaves a margin for outline and depth: the largest shape is 51 units wide in a 64 square, the
  // smallest 25 in 36.
  const box = [64, 52, 36][size]!;
  // The glaze reaches to 40 on both sides, beyond the widest outline at 26, so it relies on
  // solid() to keep the inside within the dough.
  const top =
    area(`M-40 -40H40V-2Q28 8 18 0T0 2T-18 0T-40 2Z`, glaze) +
    line('M-40 2Q-28 -6 -18 0T0 2T18 0T40 -2', 3, mix(glaze, P.ink, 0.45));
  return centred(
    box,
    box,
    solid(smooth(shapes[size]!), slant(mix(dough, '#ffffff', 0.3), dough), {
      line: size === 2 ? 4 : 5,
      depth: 5,
      inside: top,
    }),
  );
}
