/*
 * Draws every accessory and toy as an SVG string around the origin, so that callers can place,
 * turn and scale it freely. Shapes are joined in painting order, with later ones covering earlier
 * ones. Symmetrical parts are drawn once and mirrored, and a tilt is applied to the finished
 * group, after the mirroring.
 */
import { cap, cloth, shades } from '../clothes/garments';
import { crown } from '../icons/gifts';
import { heart } from '../icons/signs';
import { bone, paw } from '../icons/wealth';
import { area, both, box, ellipse, gloss, line, P, put, solid, star } from '../kit';
import type { ACCESSORIES, TOYS } from './names';

// Each drawing fits a circle of radius 56 around the origin.

const dot = (x: number, y: number, r = 3.5): string => area(ellipse(x, y, r), P.eye);
/**
 * The wider line lies beneath and shows as an outline, 5 units on either side whatever the width.
 */
const cord = (d: string, colour: string, width = 10): string => line(d, width + 10) + line(d, width, colour);
/**
 * The stem end sits at the origin, so turning copies by 90 degrees joins them into a clover.
 */
const leaf = solid('M0 0C-34 -16 -24 -52 0 -36C24 -52 34 -16 0 0Z', cloth(P.green), { line: 5, depth: 6 });

/**
 * The record type ties the keys to the table of names: an entry without a drawing, or a drawing
 * without an entry, fails to compile.
 */
export const accessories: Record<keyof typeof ACCESSORIES, () => string> = {
  '01': () =>
    solid(
      'M-20 -46Q-20 -16 0 -16Q20 -16 20 -46Q46 -40 46 4Q46 48 0 48Q-46 48 -46 4Q-46 -40 -20 -46Z',
      cloth(P.sky),
    ) + put(0, 16, bone(), { scale: 0.56 }),
  '02': () =>
    solid(ellipse(0, 12, 37), cloth(P.gold), { inside: line('M-40 2Q0 14 40 2', 5) }) +
    line('M0 28V48', 5) +
    dot(0, 26, 7) +
    both(0, solid('M0 -30L34 -50Q44 -32 34 -16Z', cloth(P.red), { line: 5 })) +
    solid(ellipse(0, -30, 10), P.red.dark, { line: 5, depth: 3 }),
  '03': () => put(0, 0, shades(29, P.pink), { turn: -10, scale: 0.96 }),
  '04': () => put(2, 18, cap(P.orange), { scale: 0.74, turn: -8 }),
  '05': () =>
    both(0, solid('M-10 -6L14 -50H38L12 -2Z', cloth(P.blue), { line: 5 })) +
    solid(ellipse(0, 16, 34), cloth(P.gold)) +
    put(0, 17, heart(), { scale: 0.5 }),
  '06': () =>
    solid('M-30 -4V28Q0 44 30 28V-4Z', P.purple.deep) +
    solid('M0 -38L54 -12L0 14L-54 -12Z', cloth(P.purple)) +
    cord('M0 -12L40 -4V22', P.gold.base, 3) +
    solid(ellipse(40, 28, 7, 11), P.gold.base, { line: 4, depth: 3 }),
  '07': () =>
    both(
      0,
      solid('M4 18Q10 -30 52 -38Q58 -18 44 -10Q52 4 36 10Q38 28 4 26Z', cloth(P.sky), { line: 5 }) +
        line('M20 4L42 -10M18 14L34 10', 3.5),
    ) + solid(star(0, 18, 20, 11), cloth(P.gold), { line: 5, depth: 4 }),
  '08': () =>
    cord('M0 0Q4 34 20 48', P.green.dark, 4) +
    [45, 135, 225, 315].map((turn) => put(0, -6, leaf, { turn, scale: 1.08 })).join(''),
  '09': () => put(0, 0, crown(1.2), { turn: -8 }),
};

export const toys: Record<keyof typeof TOYS, () => string> = {
  1001: () =>
    solid(ellipse(0, 0, 44), cloth(P.green), { inside: both(0, line('M38 -34Q2 0 38 34', 7, P.white)) }) +
    gloss('M-14 -33Q-4 -37 6 -35', 5),
  // The beak comes before the head, which hides its inner end: the beak spans x -56 to -28, and
  // the head begins at -40.
  1002: () =>
    solid('M-32 4Q10 -2 26 4Q40 2 48 -8Q58 46 2 46Q-48 46 -32 4Z', cloth(P.gold)) +
    solid(ellipse(-42, -12, 14, 8), P.orange.base, { line: 5, depth: 3 }) +
    solid(ellipse(-14, -20, 26), cloth(P.gold)) +
    dot(-22, -24, 4) +
    line('M0 20Q14 38 30 20', 4),
  // Drawn level so that one knot can be mirrored to the other end; the whole rope is then turned.
  1003: () =>
    put(
      0,
      0,
      cord('M-52 0H52', P.cream, 12) +
        line('M-14 -6l6 12M6 -6l6 12', 5, P.red.base) +
        both(
          0,
          solid(ellipse(32, 0, 16, 21), cloth(P.red), {
            line: 5,
            inside: line('M22 -20L34 22M34 -22L46 16', 4, P.cream),
          }),
        ),
      { turn: -35 },
    ),
  // Painted from back to front: the ears and arms come first so that the head and belly cover
  // their inner edges, and the feet lie over the belly.
  1004: () =>
    both(
      0,
      solid(ellipse(24, -38, 13), P.wood.base, { line: 5 }) +
        solid(ellipse(30, 14, 12), P.wood.base, { line: 5 }),
    ) +
    solid(ellipse(0, 24, 26), cloth(P.wood), { line: 5 }) +
    both(0, solid(ellipse(22, 42, 13, 11), P.wood.light, { line: 5 })) +
    solid(ellipse(0, -18, 31, 28), cloth(P.wood), {
      line: 5,
      inside: area(ellipse(0, -6, 14, 11), P.cream),
    }) +
    both(0, dot(12, -22)) +
    dot(0, -10, 4.5),
  // The coloured panels run out to 60, well past the ball's radius of 45, so they have to stay in
  // `inside`. The cap comes last and hides the point where they meet.
  1005: () =>
    solid(ellipse(0, 0, 45), P.white, {
      inside:
        area('M-10 -18L-60 -20L-50 40Z', P.red.base) +
        area('M-10 -18L-10 60L50 50Z', P.blue.base) +
        area('M-10 -18L60 0L30 -60Z', P.gold.base),
    }) + solid(ellipse(-10, -18, 8), P.white, { line: 4, depth: 2 }),
  1006: () => put(0, 0, bone(P.pink.light, P.pink.base), { scale: 1.2 }),
  // The upright leaf is last in the list, in front of the two tilted ones. The root is painted
  // after all three and covers their lower ends.
  1007: () =>
    put(
      0,
      0,
      [-32, 32, 0]
        .map((turn) => put(0, -22, solid(ellipse(0, -16, 8, 18), cloth(P.green), { line: 5 }), { turn }))
        .join('') +
        solid('M-23 -14Q0 -38 23 -14Q20 30 0 56Q-20 30 -23 -14Z', cloth(P.orange)) +
        both(0, dot(8, -4, 3)) +
        line('M-5 6Q0 11 5 6M-12 24h9', 3),
      { turn: 30 },
    ),
  // The skin is painted over the straight top edge of the side, and the sticks over the skin. Each
  // bead follows its stick to cover the lower end.
  1008: () =>
    solid('M-42 -6V28Q0 56 42 28V-6Z', cloth(P.red), {
      inside: line('M-42 0L-26 38L-10 8L8 42L24 6L40 30', 4, P.gold.light),
    }) +
    solid(ellipse(0, -6, 42, 17), P.cream) +
    both(
      0,
      cord('M14 -14L40 -44', P.wood.light, 3) +
        solid(ellipse(12, -13, 7), P.blue.base, { line: 4, depth: 2 }),
    ),
  // The inner ellipse sits 7 units higher than the outer one, so the rim shows 3 units at the top
  // but 17 at the bottom, which gives the disc its thickness.
  1009: () =>
    put(
      0,
      0,
      solid(ellipse(0, 4, 53, 33), P.blue.dark) +
        solid(ellipse(0, -3, 42, 23), cloth(P.blue), { line: 4 }) +
        put(0, -3, paw(P.white, 0.8)),
      { turn: -18 },
    ),
  // The head reaches down to y 6 and the body up to -4; the scarf, from -2 to 10, is painted over
  // both to hide the joint.
  1010: () =>
    solid(ellipse(0, 24, 34, 28), cloth(P.steel)) +
    solid(ellipse(0, -18, 26, 24), cloth(P.steel)) +
    solid(box(-25, -2, 50, 12, 6), P.red.base, { line: 4, depth: 3 }) +
    solid('M-18 -36L-12 -54H14L20 -36Z', P.blue.base, { line: 5, depth: 3 }) +
    both(0, dot(10, -22, 3)) +
    area('M-3 -18L14 -13L-3 -10Z', P.orange.dark) +
    dot(0, 24) +
    dot(0, 37),
};
