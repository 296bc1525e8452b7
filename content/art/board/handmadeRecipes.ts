/*
 * Draws eight donuts from small figures such as bees, blossoms and pandas. The figures are SVG
 * strings centred on the origin, and circle() sets them evenly around the ring while strew()
 * scatters smaller bits. A recipe passes its surface pattern as inside and its figures as topping
 * to donut(), which builds the ring. Within the strings, later pieces cover earlier ones.
 */
import { sparkle } from '../bg/nature';
import { bone, paw } from '../icons/wealth';
import {
  area,
  around,
  clear,
  ellipse,
  gloss,
  line,
  P,
  put,
  rounded,
  slant,
  solid,
  spot,
  star,
  toneOf,
} from '../kit';
import { swirl } from './recipes';
import { donut, shaded, strew } from './ring';

// The donuts that players get only by drawing them.

/** Evenly spaced things on the middle of the ring, upright from its centre. */
const circle = (count: number, thing: (i: number) => string, radius = 108, scale = 1): string =>
  Array.from({ length: count }, (_, i) => {
    // Four things would stand at 0, 90, 180 and 270 degrees. The position is rounded to whole
    // units, but the turn below keeps the exact angle.
    const [x, y] = around((i * 360) / count, radius);
    return put(Math.round(x), Math.round(y), thing(i), { turn: (i * 360) / count, scale });
  }).join('');

/**
 * The tip is at the bottom, so once circle() has turned a heart, its tip faces the donut's hole.
 */
const heartShape = 'M0 14Q-20 0 -16 -11Q-9 -20 0 -9Q9 -20 16 -11Q20 0 0 14Z';

/**
 * The wings come first so that the body covers their lower ends. The stripes run from -12 to 16,
 * past the body at -9 to 13, and rely on solid() to confine them.
 */
const bee =
  solid(ellipse(-7, -11, 7, 10), clear('#ffffff', 0.85), { line: 3, depth: 2 }) +
  solid(ellipse(7, -11, 7, 10), clear('#ffffff', 0.85), { line: 3, depth: 2 }) +
  solid(ellipse(0, 2, 16, 11), P.gold.base, {
    line: 4,
    depth: 4,
    inside: line('M-4 -12V16M5 -12V16', 5, P.eye),
  }) +
  area(ellipse(-10, 0, 2), P.eye);

export function honey(): string {
  // Six points, 60 degrees apart on a circle of radius 13, make a hexagon whose corners are
  // rounded by 2.
  const comb = rounded(
    Array.from({ length: 6 }, (_, i) => around(i * 60, 13)),
    2,
  );
  return donut({
    dough: P.dough,
    glaze: { light: '#fff0a8', base: '#ffcf4d', dark: '#f0a12e', deep: '#c4741d' },
    seed: 23,
    inside: strew(44, () => area(comb, '#f7a93a', 0.55), 70, 150),
    topping:
      circle(6, () => bee, 108, 1.1) + strew(12, () => area(ellipse(0, 0, 3.5), '#fffbe0'), 84, 134, 40),
  });
}

/**
 * One petal sits 11 above the origin and is repeated in turns of 72 degrees. The golden centre is
 * added last to cover the inner ends of the petals.
 */
const blossom = (petals: string): string =>
  Array.from({ length: 5 }, (_, i) =>
    put(0, 0, solid(ellipse(0, -11, 7.5, 9), petals, { line: 3, depth: 2 }), { turn: i * 72 }),
  ).join('') + area(ellipse(0, 0, 5), P.gold.base);

/**
 * The leaves are joined after the blossoms, so a leaf may lie over a petal. With seven blossoms
 * the pink ones at 0 and 6 are neighbours.
 */
export const peach = (): string =>
  donut({
    dough: toneOf('#f6c08a'),
    glaze: toneOf('#ffb59a'),
    seed: 26,
    inside: swirl(clear('#fff3e6', 0.45), 7),
    topping:
      circle(7, (i) => blossom(i % 2 ? '#ffffff' : '#ffd3df'), 108, 1.05) +
      strew(16, () => shaded(ellipse(0, 0, 6, 3), P.green.base), 84, 134, 22),
  });

const starfish = solid(star(0, 0, 17, 8, 5, 6), slant(P.orange.light, P.orange.base), {
  line: 4,
  depth: 4,
  inside: area(ellipse(0, 0, 3), '#fff3d8') + area(ellipse(0, -9, 2), '#fff3d8'),
});
const shell = solid('M0 14Q-20 4 -15 -9Q0 -22 15 -9Q20 4 0 14Z', slant('#ffffff', P.pink.light), {
  line: 4,
  depth: 4,
  inside: line('M0 13V-14M-1 13L-10 -10M1 13L10 -10', 2.5, P.pink.base),
});

export function ocean(): string {
  // A closed line with a point every 5 degrees, two points 5 outside the radius and then two 5
  // inside, which gives a crest every 20 degrees. Point 72 falls on point 0 with the same offset,
  // so the seam does not show.
  const wave = (radius: number): string =>
    line(
      `M${Array.from({ length: 73 }, (_, i) =>
        around(i * 5, radius + (i % 4 < 2 ? 5 : -5))
          .map(Math.round)
          .join(' '),
      ).join('L')}Z`,
      6,
      '#ffffff',
      0.5,
    );
  // The three waves are 20 apart and swing by 5, so they do not touch: the first peaks at 91 and
  // the second dips to 101. Starfish take the even places and shells the odd ones.
  return donut({
    dough: toneOf('#f3d9a2'),
    glaze: { light: '#a5ecff', base: '#4fc3ef', dark: '#2c94d4', deep: '#2167a5' },
    seed: 29,
    inside: wave(86) + wave(106) + wave(126),
    topping:
      circle(8, (i) => (i % 2 ? shell : starfish)) +
      strew(18, () => area(ellipse(0, 0, 3), '#ffffff', 0.9), 82, 136, 9),
  });
}

/**
 * The ears come before the head, which hides their inner parts. The eye patches are mirrored by
 * opposite turns of 24 degrees, and the small white glints must follow them to stay visible.
 */
const pandaFace =
  solid(ellipse(-13, -13, 7), '#4a3540', { line: 3, depth: 2 }) +
  solid(ellipse(13, -13, 7), '#4a3540', { line: 3, depth: 2 }) +
  solid(ellipse(0, 0, 19, 17), '#ffffff', { line: 4, depth: 4 }) +
  put(-7, -1, area(ellipse(0, 0, 4.5, 6), '#4a3540'), { turn: 24 }) +
  put(7, -1, area(ellipse(0, 0, 4.5, 6), '#4a3540'), { turn: -24 }) +
  area(ellipse(-6, -2, 1.5), '#ffffff') +
  area(ellipse(6, -2, 1.5), '#ffffff') +
  area(ellipse(0, 6, 3, 2), P.eye);

export const panda = (): string =>
  donut({
    dough: P.choco,
    glaze: { light: '#ffffff', base: '#fff6ea', dark: '#eed9c8', deep: '#b99a8a' },
    seed: 32,
    topping:
      circle(6, () => pandaFace, 108, 1.2) +
      strew(
        18,
        () =>
          shaded(
            rounded(
              [
                [-3, -11],
                [3, -11],
                [3, 11],
                [-3, 11],
              ],
              3,
            ),
            P.green.base,
          ),
        82,
        134,
        16,
      ),
  });

/**
 * The spiral stroke over the plain disc is what suggests the folded petals, so it has to come
 * second.
 */
const roseFlower =
  solid(ellipse(0, 0, 18), slant('#ff9db4', P.red.base), { line: 4, depth: 5 }) +
  line('M-10 4Q-12 -10 0 -10Q11 -9 8 1Q4 9 -3 5Q-6 0 0 -3', 3.5, '#b92f4f');
const leaf = solid('M0 -14Q12 -2 0 14Q-12 -2 0 -14Z', slant(P.green.light, P.green.dark), {
  line: 3,
  depth: 3,
});

/**
 * The two leaves mirror each other at 20 units to either side and are joined before the flower,
 * which covers their inner ends.
 */
export const rose = (): string =>
  donut({
    dough: toneOf('#f0b58a'),
    glaze: { light: '#ffeaf0', base: '#ffd0dd', dark: '#f2a0b8', deep: '#c76a88' },
    seed: 35,
    inside: swirl(clear('#ffffff', 0.55), 11),
    topping:
      circle(
        6,
        () => put(-20, 6, leaf, { turn: -60 }) + put(20, 6, leaf, { turn: 60 }) + roseFlower,
        108,
        1.1,
      ) + strew(20, () => area(ellipse(0, 0, 3), '#ffffff'), 82, 136, 31),
  });

/**
 * Bones take the odd places and round biscuits with a paw the even ones. The bone's own turn of 35
 * degrees is added to the turn that circle() gives its place.
 */
export const puppy = (): string =>
  donut({
    dough: toneOf('#e8a860'),
    glaze: { light: '#d7f7ff', base: '#8fdcf5', dark: '#52b1e0', deep: '#2f7fb5' },
    seed: 38,
    inside: strew(26, () => paw('#ffffff', 0.62), 74, 148, 12),
    topping: circle(8, (i) =>
      i % 2
        ? put(0, 0, bone(), { scale: 0.6, turn: 35 })
        : put(0, 0, solid(ellipse(0, 0, 19), '#fff3d8', { line: 4, depth: 4 }) + paw(P.orange.base, 0.85)),
    ),
  });

export function galaxy(): string {
  // The ring is a single open curve painted over the planet, so it passes in front and has no rear
  // half.
  const planet =
    solid(ellipse(0, 0, 14), slant(P.gold.light, P.orange.base), { line: 4, depth: 5 }) +
    line('M-22 7Q0 14 22 -7', 4, '#ffe9b8');
  // The soft blue clouds fade to zero alpha and lie beneath the dots, whose radii cycle through
  // 1.2, 2 and 2.8. Among the sparkles, one in three is yellow; those have i % 3 = 0 and therefore
  // also the smallest scale, 1.
  return donut({
    dough: toneOf('#5d4a9c'),
    glaze: { light: '#8f7cf0', base: '#4a3fae', dark: '#2f2a80', deep: '#1e1a58' },
    seed: 41,
    inside:
      swirl(clear('#ff8fd8', 0.35), 5) +
      strew(8, () => area(ellipse(0, 0, 30), spot(clear('#7fe3ff', 0.6), clear('#7fe3ff', 0))), 80, 140) +
      strew(70, (i) => area(ellipse(0, 0, 1.2 + (i % 3) * 0.8), '#ffffff', 0.9), 62, 152, 4),
    topping:
      circle(4, () => planet, 108, 1.2) +
      strew(
        14,
        (i) => put(0, 0, sparkle(i % 3 ? '#ffffff' : '#ffe784'), { scale: 1 + (i % 3) * 0.4 }),
        84,
        134,
        27,
      ),
    shine: 0.9,
  });
}

export function hearts(): string {
  // The gloss is added after the solid shape, since the highlight has to lie on the upper left
  // lobe.
  const heart = (light: string, dark: string): string =>
    solid(heartShape, slant(light, dark), { line: 4, depth: 5 }) + gloss('M-9 -8L-8 -9', 4, 0.95);
  // Golden hearts take the odd places and white to pink ones the even places, so the eight
  // alternate all the way round.
  return donut({
    dough: toneOf('#f2a03f'),
    glaze: { light: '#ff9ab0', base: '#f2476e', dark: '#c92a55', deep: '#8f1a3f' },
    seed: 44,
    inside: swirl(clear('#ffd0dc', 0.4), 12),
    topping:
      circle(8, (i) => (i % 2 ? heart('#fff3b8', P.gold.dark) : heart('#ffffff', P.pink.base)), 108, 1.15) +
      strew(22, (i) => put(0, 0, sparkle(), { scale: i % 2 ? 0.9 : 0.6 }), 82, 136, 13),
    shine: 0.95,
  });
}
