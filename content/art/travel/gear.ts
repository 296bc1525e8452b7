/*
 * Holds small drawings as functions that return SVG strings, so nothing is drawn until a caller
 * asks. Most shapes go through one helper that gives them the same outline, depth and slanted
 * shading. The record is typed by gear name, so a new name in that type must get a drawing here
 * before the code compiles.
 */
import type { Gear } from '../../travels';
import { area, box, ellipse, gloss, line, P, slant, solid, type Tone } from '../kit';

/**
 * Details that belong to the surface, such as a label or a band, go in as inside; parts that stand
 * out are added after the call and lie on top.
 */
const thing = (d: string, { light, base, dark }: Tone, inside = ''): string =>
  solid(d, slant(light, base, dark), { line: 5, depth: 5, inside });

/** Travel gear, about 84 across, centred on the origin. */
export const gear: Record<Gear, () => string> = {
  backpack: () =>
    line('M-12 -30Q0 -52 12 -30', 6) +
    thing(box(-40, -2, 80, 32, 10), P.orange) +
    thing(box(-31, -34, 62, 74, 22), P.red) +
    thing(box(-20, 6, 40, 26, 8), P.gold) +
    line('M-29 -10Q0 2 29 -10', 4),
  lunch: () =>
    thing(
      'M-8 -36Q0 -44 8 -36L36 14Q42 32 24 34H-24Q-42 32 -36 14Z',
      P.steel,
      area(box(-15, 10, 30, 30, 4), '#2f5a44'),
    ) +
    area(ellipse(-10, -6, 3) + ellipse(10, -6, 3), P.ink) +
    area(ellipse(-19, 2, 5, 3) + ellipse(19, 2, 5, 3), P.blush),
  hat: () =>
    thing(ellipse(0, 14, 44, 18), P.gold) +
    thing('M-25 10Q-28 -30 0 -30T25 10Q0 22 -25 10Z', P.gold, line('M-28 2Q0 16 28 2', 11, P.red.base)),
  camera: () =>
    thing(box(-26, -34, 26, 18, 5), P.red) +
    thing(box(-41, -24, 82, 58, 13), P.teal, area(box(-41, -24, 82, 17), P.cream)) +
    thing(ellipse(2, 6, 21), P.steel) +
    area(ellipse(2, 6, 11), P.blue.deep) +
    gloss('M-3 3L0 0', 4),
  // The coloured patches are passed as inside because they run past the sheet: the right one
  // reaches x 52, while the paper ends at 40.
  map: () =>
    thing(
      'M-40 -26L-14 -34L14 -26L40 -34V28L14 36L-14 28L-40 36Z',
      P.sand,
      area(ellipse(-22, 14, 26, 16), P.green.base) + area(ellipse(30, 26, 22, 14), P.sky.base),
    ) +
    line('M-26 8Q-8 -22 2 2T18 -6', 3, P.wood.deep) +
    line('M18 -22L30 -10M30 -22L18 -10', 5, P.red.base),
  tent: () => thing('M-43 32L0 -36L43 32Z', P.green) + thing('M-16 32L0 -8L16 32Z', P.gold),
  bottle: () =>
    thing(box(-12, -42, 24, 18, 5), P.orange) +
    thing(box(-23, -28, 46, 70, 15), P.blue, area(box(-23, -4, 46, 20), P.cream)) +
    gloss('M-12 -18V-12', 5),
  // The shaft comes first so that the canopy covers it; only the tip, from y -40 to -34, shows
  // above.
  umbrella: () =>
    line('M0 -40V30Q0 40 -9 40T-17 31', 6) +
    thing(
      'M-42 6Q-38 -34 0 -34T42 6Q28 -4 14 6Q0 -4 -14 6Q-28 -4 -42 6Z',
      P.pink,
      area('M0 -34Q-16 -16 -14 8H14Q16 -16 0 -34Z', P.cream),
    ),
};

/**
 * Drawn upright with its point at the bottom, then turned clockwise, which brings the point from
 * (0, 40) to about (-28, 28), the lower left. Inside, the ink lies over the cream and leaves it
 * visible only from y 18 to 30.
 */
export const pencil = (): string =>
  `<g transform="rotate(45)">${thing('M-12 -38H12V18L0 40L-12 18Z', P.gold, area(box(-12, -38, 24, 14), P.pink.base) + area(box(-12, 18, 24, 24), P.cream) + area(box(-12, 30, 24, 12), P.ink))}</g>`;
