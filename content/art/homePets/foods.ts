/*
 * Maps each food to a function that draws it around the origin, some made here and some borrowed
 * from other art. The record is typed by `Food`, so a new food does not compile until it has a
 * drawing.
 */
import type { Food } from '../../homePets';
import { fruits } from '../board/things';
import { donut } from '../entries/emblems';
import { bone } from '../icons/wealth';
import { area, box, down, ellipse, gloss, line, P, put, slant, solid, type Tone } from '../kit';
import { fish } from '../named/pieces';

const lit = ({ light, base, dark }: Tone): string => slant(light, base, dark);
const edge = { line: 5, depth: 5 };

/**
 * The turn is applied about the leaf's foot at 0, -20, so several leaves fan out from one point.
 */
const leaf = (turn: number): string =>
  put(0, -20, solid(ellipse(0, -13, 7, 14), lit(P.green), { line: 4.5, depth: 3 }), { turn });

/** Drawings of the icons' size. */
export const foods: Record<Food, () => string> = {
  // The bone goes first, so the meat covers its middle and only the ends stick out.
  meat: () =>
    put(
      0,
      0,
      put(0, 0, bone(), { scale: 1.05 }) +
        solid(ellipse(0, 0, 27, 26), lit(P.choco), edge) +
        gloss('M-16 -8Q-12 -17 -2 -18', 4),
      { turn: -10 },
    ),
  fish,
  // The upright leaf is last in the list and lies over the two slanted ones. The root follows and
  // covers the point where they meet.
  carrot: () =>
    put(
      0,
      0,
      [-35, 35, 0].map(leaf).join('') +
        solid(
          'M-17 -14Q-17 -24 0 -24Q17 -24 17 -14Q13 22 3 43Q0 47 -3 43Q-13 22 -17 -14Z',
          lit(P.orange),
          edge,
        ) +
        line('M-14 -4H-4M4 8H11M-8 20H-2', 3.5),
      { turn: 35 },
    ),
  apple: fruits.apple,
  // The blue band is 60 wide against the bottle's 48, so it reaches both sides. The cap is painted
  // last, over the neck.
  milk: () =>
    solid(
      'M-12 -32H12V-22Q24 -14 24 0V32Q24 40 16 40H-16Q-24 40 -24 32V0Q-24 -14 -12 -22Z',
      down('#ffffff', P.steel.base),
      {
        ...edge,
        inside: area(box(-30, 2, 60, 24), P.blue.base) + area(ellipse(0, 14, 7), '#ffffff'),
      },
    ) + solid(box(-16, -42, 32, 13, 5), lit(P.red), { line: 5, depth: 3 }),
  // Wrapped in a function to fix the tone, while the fish and apple are passed as they are.
  donut: () => donut(P.pink),
};
