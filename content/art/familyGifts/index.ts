/*
 * Draws a wide party scene and a large present in two pieces, the lid and the box below it. The
 * pieces are separate pictures around their own centres, and a common ribbon makes them match when
 * they are put together.
 */
import { dog, banner as framed, sparkles, sunburst } from '../banners/pieces';
import { many } from '../bg/nature';
import { cats } from '../cats/looks';
import { looks } from '../dogs/looks';
import { balloons } from '../entries/emblems';
import { gift } from '../icons/gifts';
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
  type Picture,
  put,
  slant,
  solid,
} from '../kit';

/**
 * The string, the flags and the ground in party hold 604 in their own numbers, so a new width has
 * to be carried over to them as well.
 */
const [WIDTH, HEIGHT] = [604, 190];
/**
 * The ribbon's colour for both lid and present. Each draws it 56 wide from -28, so it runs on from
 * one to the other.
 */
const BAND = down(P.gold.light, P.gold.base, P.gold.dark);

/** The family around a pile of presents. */
function party(): Picture {
  // Flags start 40 apart on the string at 12. The remainder by 5 repeats the colours, so flags 0
  // and 5 are both red, and it keeps the index within the list.
  const bunting = many(15, (i) =>
    area(`M${20 + i * 40} 12h26l-13 24Z`, [P.red, P.gold, P.teal, P.blue, P.purple][i % 5]!.base),
  );
  // The puppies come last so that they stand before the presents.
  return framed(
    WIDTH,
    HEIGHT,
    down('#ff9fb8', '#ffd3c2'),
    line('M0 12H604', 3, P.cream) +
      bunting +
      put(302, 110, sunburst(0, 0, 150)) +
      sparkles(WIDTH, 130, 14, '#fff6d0') +
      area(`M0 150Q302 130 604 150V190H0Z`, down(P.pink.light, P.pink.base)) +
      put(60, 84, balloons(), { scale: 0.9 }) +
      put(544, 84, balloons(), { scale: 0.9 }) +
      dog(150, 178, looks.shiba, 0.3) +
      dog(456, 178, looks.samoyed, 0.3) +
      put(262, 140, gift(P.blue, P.gold), { scale: 0.8 }) +
      put(348, 142, gift(P.green, P.red), { scale: 0.74 }) +
      put(304, 130, gift(P.purple, P.pink), { scale: 1.15 }) +
      dog(232, 176, looks.corgi, 0.22, { age: 'puppy' }) +
      dog(384, 176, cats.ginger, 0.2, { age: 'puppy' }),
  );
}

/**
 * The left half of the bow. It starts and ends at 0 0, so the mirrored copy meets it there, and
 * the knot is drawn last to cover the join.
 */
const loop = solid(
  'M0 0Q-26 -62 -78 -50Q-108 -34 -74 -2Q-36 14 0 0Z',
  slant(P.gold.light, P.gold.base, P.gold.dark),
  {
    line: 8,
    depth: 9,
  },
);

/** The lid of a large present, with its bow. */
const lid = (): Picture =>
  centred(
    330,
    170,
    put(0, 0, loop) +
      `<g transform="scale(-1 1)">${loop}</g>` +
      solid(box(-150, -4, 300, 68, 18), down(P.purple.light, P.purple.base), {
        line: 8,
        depth: 12,
        light: 0.8,
        inside: area(box(-28, -10, 56, 90), BAND),
      }) +
      solid(ellipse(0, -4, 24, 20), P.gold.light, { line: 8, depth: 6 }),
  );

/** The present below its lid. */
const present = (): Picture =>
  centred(
    290,
    210,
    solid(box(-134, -96, 268, 190, 20), down(P.purple.base, P.purple.dark), {
      line: 8,
      depth: 16,
      inside:
        many(6, (i) =>
          put(-100 + (i % 3) * 100, i < 3 ? -36 : 44, paw(clear(P.purple.light, 0.5), 1.1), {
            turn: i * 23 - 40,
          }),
        ) +
        area(box(-28, -110, 56, 220), BAND) +
        area(box(-140, -100, 280, 26), P.purple.deep, 0.5),
    }),
  );

/** The presents that a family shares. */
export default artSet({ pictures: { party, lid, present } });
