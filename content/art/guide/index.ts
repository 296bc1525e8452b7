/*
 * Supplies the tutorial's pictures as two named sets in one array. Each entry is a function that
 * layers flat shapes, with shadows and wide strokes first so that the smaller shapes on top leave
 * them showing as edges.
 */
import { hand } from '../icons/signs';
import { paw } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  centred,
  clear,
  down,
  ellipse,
  line,
  P,
  picture,
  put,
  solid,
  spot,
  star,
} from '../kit';

/**
 * The shadow has the body's size but sits 10 lower, so only a strip shows below it. It ends at y
 * 158, just inside the 160. The inner line keeps 12 from the body on all sides.
 */
const bubble = () =>
  picture(
    160,
    160,
    area(box(4, 14, 152, 144, 46), clear(P.ink, 0.3)) +
      solid(box(4, 4, 152, 144, 46), P.cream, { depth: 9, shade: 0.1, light: 0.9 }) +
      line(box(16, 16, 128, 120, 35), 3, P.sand.dark, 0.6),
    '60,60,66,60',
  );

const name = () =>
  picture(
    120,
    64,
    solid(box(3, 3, 114, 56, 28), down(P.orange.light, P.orange.base, P.orange.dark), { line: 5, depth: 6 }),
    '0,36,0,36',
  );

const rosette = () =>
  centred(
    210,
    210,
    area(star(0, 0, 104, 82, 12, 8), P.gold.light) + area(ellipse(0, 0, 78), spot('#ffffff', '#fff3c0')),
  );

/** The tutorial's finger, and the parts of the dialogue pages. */
export default [
  artSet({
    name: 'ani',
    pictures: {
      hand: () => centred(136, 136, put(0, 0, hand(), { scale: 1.4 })),
      // Both strokes follow the same circle, so the white one, 6 wide, leaves 3 of the gold on
      // either side.
      ripple: () =>
        centred(140, 140, line(ellipse(0, 0, 62), 12, P.gold.base) + line(ellipse(0, 0, 62), 6, P.white)),
    },
  }),
  artSet({
    name: 'dialog',
    pictures: { bubble, name, rosette, next: () => centred(44, 44, paw(P.orange.base, 0.8)) },
  }),
];
