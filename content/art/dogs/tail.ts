import { area, line, solid } from '#content/art/kit/index';
import { curly, curve, type Point } from './curve';
import type { Look, TailKind } from './look';

/** Tails in the space of their root, growing to the upper right; the last piece of the line is the seam. */
const shapes: Record<TailKind, readonly Point[]> = {
  curl: [
    [-16, 14],
    [34, 8],
    [62, -22],
    [58, -62],
    [24, -82],
    [-8, -66],
    [-10, -36],
    [14, -24],
    [30, -38, 1],
    [12, -48],
    [14, -56],
    [28, -54],
    [34, -36],
    [14, -12],
    [-22, -14],
  ],
  plume: curly(
    [
      [-20, 10],
      [40, 6],
      [82, -34],
      [82, -92],
      [44, -120],
      [10, -96],
      [16, -56],
      [-20, -30],
    ],
    11,
    9,
  ),
  brush: [
    [-16, 16],
    [44, 10],
    [80, -30],
    [88, -84],
    [76, -124, 1],
    [50, -100],
    [36, -60],
    [18, -30],
    [-16, -18],
  ],
  flag: [
    [-16, 12],
    [40, 22],
    [84, 0],
    [106, -46],
    [112, -82, 1],
    [84, -60],
    [50, -34],
    [20, -20],
    [-16, -16],
  ],
  whip: [
    [-14, 10],
    [36, 6],
    [66, -24],
    [78, -76],
    [70, -88],
    [60, -78],
    [50, -36],
    [26, -14],
    [-14, -10],
  ],
  stub: curly(
    [
      [-16, -16],
      [14, -26],
      [32, -8],
      [24, 14],
      [-10, 18],
    ],
    6,
    6,
  ),
  pompon: [
    [-12, 8],
    [22, -6],
    [38, -40],
    [26, -46],
    [10, -20],
    [-14, -8],
  ],
  screw: [
    [-16, 10],
    [20, 8],
    [40, -14],
    [32, -42],
    [6, -46],
    [-6, -28],
    [4, -14],
    [16, -18],
    [14, -28, 1],
    [10, -30],
    [20, -34],
    [24, -18],
    [8, -4],
    [-18, -10],
  ],
};

export function tail(look: Look, width: number): string {
  const points = shapes[look.tail];
  const d = curve(points);
  const tip =
    look.tail === 'brush' && look.pale !== look.coat
      ? area('M40 -140H110V-84Q72 -104 40 -88Z', look.pale)
      : '';
  const body =
    solid(d, look.coat, { line: 0, inside: tip }) + line(curve(points, true, points.length - 1), width);
  if (look.tail !== 'pompon') return body;
  return (
    body +
    solid(
      curve(
        curly(
          [
            [14, -52],
            [34, -82],
            [62, -62],
            [50, -32],
            [26, -30],
          ],
          8,
          8,
        ),
      ),
      look.coat,
      { line: width },
    )
  );
}
