/*
 * Draws the journey and the cottage in its two conditions as SVG strings. The country scenes begin
 * with the same helper, which lays down sky, an optional light, two ranges of hills with pines
 * between them, and the lawn. Each scene then adds its things from far to near, so the order of
 * the strings must follow the distance. The old cottage and the dream cottage share the same house
 * drawing, with damage painted over the old one. Smaller objects have their own origins and are
 * placed by their callers.
 */
import { house } from '../bg/garden';
import { bush, chance, fence, hill, many, meadow, pine, rays, sun, tree, tuft, Way } from '../bg/nature';
import { day } from '../bg/park';
import { paw } from '../icons/wealth';
import { area, box, clear, down, ellipse, gloss, line, mix, P, put, solid, type Tone, toneOf } from '../kit';
import { ALL } from './size';

/** The journey, and the cottage as it is and as it will be. */

const PETALS = [P.white, P.pink.light, P.gold.light];

/** The sky, and hills down to a lawn that begins at `horizon`. */
const country = (sky: string, horizon: number, lawn: Tone, light = ''): string =>
  area(ALL, sky) +
  light +
  hill(
    [
      [0, horizon - 130],
      [170, horizon - 200],
      [380, horizon - 120],
      [560, horizon - 190],
      [720, horizon - 150],
    ],
    780,
    mix(day.far.light, lawn.light, 0.2),
  ) +
  many(8, (i) => put(i * 92 + 6, horizon - 64 - chance(i) * 20, pine(day.far), { scale: 0.55 })) +
  hill(
    [
      [0, horizon - 60],
      [220, horizon - 84],
      [500, horizon - 56],
      [720, horizon - 80],
    ],
    780,
    mix(day.middle.light, lawn.base, 0.4),
  ) +
  hill(
    [
      [0, horizon],
      [300, horizon - 10],
      [720, horizon],
    ],
    780,
    down([lawn.light, 0], [lawn.base, 25], [lawn.dark, 70]),
  );

/**
 * Reaches its last colour halfway down, and needs at least three entries in day.sky. The road and
 * gate scenes share it.
 */
const BLUE_SKY = down([day.sky[0]!, 0], [day.sky[1]!, 25], [day.sky[2]!, 50]);

/**
 * The origin is at the foot of the post, so put receives the point on the ground. The board covers
 * the top of the post.
 */
const signpost = (): string =>
  solid(box(-7, -120, 14, 122, 4), P.wood.dark, { line: 4, depth: 3 }) +
  solid('M-50 -128H36L62 -102L36 -76H-50Z', P.wood.light, { line: 4, depth: 5 }) +
  put(0, -102, paw(P.wood.deep, 0.7));

/**
 * Things stand lower the nearer they are: trees just below the horizon at 480, then the fence and
 * the signpost, then the road from about 548 to 680, and flowers from 700. The stones fall between
 * the road's edges and so have to follow it if it moves.
 */
export const road = (): string =>
  country(BLUE_SKY, 480, day.lawn, put(530, 130, sun(day.light))) +
  put(70, 510, tree(day.leaf), { scale: 1.3 }) +
  put(200, 490, tree(toneOf('#ffb3c8')), { scale: 0.9 }) +
  put(270, 520, fence(8, day.wood), { scale: 0.8 }) +
  put(590, 540, signpost()) +
  area('M0 548Q328 530 656 548V680Q328 664 0 680Z', down('#ffefc9', '#f0cb8e')) +
  many(7, (i) => area(ellipse(i * 100 + 30, 590 + chance(i) * 60, 16, 5), '#c99a5e', 0.4)) +
  meadow(700, 780, 26, clear(day.lawn.deep, 0.7), PETALS);

/**
 * The origin is at the middle of the bottom edge, which makes stacking simple: on the bus the red
 * case stands at -178 and is 52 high, so the gold one at -228 rests on it with an overlap of 2.
 */
const suitcase = (w: number, h: number, tone: Tone): string =>
  solid(box(-w / 2, -h, w, h, 10), tone.base, {
    line: 5,
    depth: 6,
    inside: line(`M${-w / 4} 0V${-h}M${w / 4} 0V${-h}`, 8, tone.deep, 0.6),
  });

/** The origin is on the line between the axles. */
export const bus = (): string =>
  put(-60, -178, suitcase(130, 52, P.red)) +
  put(-56, -228, suitcase(88, 40, P.gold), { turn: -4 }) +
  put(56, -178, suitcase(76, 60, P.purple)) +
  solid(
    'M-170 -130Q-170 -180 -120 -180H104Q148 -180 160 -130L174 -70V-20Q174 0 154 0H-150Q-170 0 -170 -20Z',
    P.cream,
    {
      line: 7,
      inside: area(box(-180, -84, 360, 90), P.teal.base) + area(box(-180, -90, 360, 10), P.gold.base),
    },
  ) +
  many(
    3,
    (i) =>
      solid(box(i * 74 - 146, -156, 60, 54, 12), down(P.sky.light, P.sky.dark), { line: 5, depth: 4 }) +
      gloss(`M${i * 74 - 132} -126l16 -16`, 5),
  ) +
  solid('M78 -156H112Q134 -156 144 -102H78Z', down(P.sky.light, P.sky.dark), { line: 5, depth: 4 }) +
  solid(ellipse(164, -54, 11, 14), P.gold.light, { line: 4, depth: 3 }) +
  put(0, -46, paw(P.cream, 0.9));

/**
 * The bus draws no wheels itself. This one is centred on its hub, so turning it about the origin
 * leaves it in place.
 */
export const wheel = (): string =>
  solid(ellipse(0, 0, 36), P.choco.deep, { depth: 5 }) +
  solid(ellipse(0, 0, 19), P.cream, { line: 4, depth: 3 }) +
  line('M-10 0H10M0 -10V10', 4, P.red.base);

/**
 * Centred on the origin, so a turn pivots about the middle. The nails are strokes 1 long and 5
 * wide, measured from the ends so that they follow the length. The ruin turns its window boards by
 * x / 7, about 21 either way, which makes them lean in opposite directions.
 */
export const plank = (length = 110): string =>
  solid(box(-length / 2, -11, length, 22, 4), P.wood.base, { line: 4, depth: 4 }) +
  line(`M${12 - length / 2} 0h1M${length / 2 - 13} 0h1`, 5);

/**
 * Takes the place of day.lawn around the old cottage, and its two darker shades colour the weeds.
 */
const DRY: Tone = { light: '#d3d284', base: '#b1b964', dark: '#8a9a52', deep: '#66793f' };

/** The cottage with holes in its roof, boarded windows and cobwebs. */
const ruin = (): string =>
  house(toneOf('#a8837a')) +
  area(box(-240, -150, 480, 152), '#6b5a50', 0.22) +
  area(
    'M-170 -262l44 -14l22 20l34 -4l-8 38l-40 12l-18 -14l-40 4ZM110 -226l36 -12l34 16l-6 30l-50 4Z',
    '#4b2f2a',
  ) +
  put(150, -208, plank(100), { turn: -18 }) +
  [-146, 146]
    .map((x) => area(box(x - 29, -113, 58, 70, 8), '#4f4a5c') + put(x, -84, plank(), { turn: x / 7 }))
    .join('') +
  put(-146, -70, plank(), { turn: 24 }) +
  line('M-84 -140l14 26l-12 16l14 24M226 -60l-18 14l8 18l-16 16', 3.5, P.ink, 0.6) +
  line(
    'M-238 -148l70 4M-238 -148l52 40M-238 -148l8 66M-190 -145q-2 16 -12 26q-16 2 -30 18M-212 -146q0 8 -6 14q-8 0 -17 10',
    2,
    P.white,
    0.9,
  );

/**
 * Tufts go down the picture in even steps and grow as they go, so nearer ones are larger and cover
 * those behind. With 570 and 40 the step is 5.5, and the scale runs from 1.3 to 2.86.
 */
const weeds = (from: number, count: number): string =>
  many(count, (i) =>
    put(chance(i + 9) * 656, from + (i * (790 - from)) / count, tuft(i % 2 ? DRY.deep : DRY.dark), {
      scale: 1.3 + (i * 1.6) / count,
    }),
  );

const path = (fill: string): string => area(new Way(328, 560, 900, 150).shape(), fill);

/**
 * The house is put after the path, so it covers the path wherever they overlap. The two short
 * fences lean in different directions, and the weeds come last to grow over everything.
 */
export const oldCottage = (): string =>
  country(down(['#8fa6c0', 0], ['#dfe3dc', 50]), 530, DRY) +
  put(20, 540, tree(toneOf('#c9a24f')), { scale: 1.6 }) +
  put(650, 540, tree(toneOf('#b98a4a')), { scale: 1.4 }) +
  path('#dcc9a0') +
  put(328, 570, ruin()) +
  put(-10, 660, fence(4, toneOf('#cdbba2')), { turn: 9, scale: 1.2 }) +
  put(510, 680, fence(4, toneOf('#cdbba2')), { turn: -11, scale: 1.2 }) +
  weeds(570, 40);

/**
 * The rays and the sun share the centre 328, 330 and are passed as the country's light, which is
 * painted before the hills. Added afterwards, they would shine in front of the landscape.
 */
export const gate = (): string =>
  country(
    BLUE_SKY,
    560,
    day.lawn,
    put(328, 330, `<g opacity=".5">${rays('#fff6c8', 14, 700)}</g>`) + put(328, 330, sun(day.light)),
  ) +
  put(40, 570, tree(day.leaf), { scale: 1.7 }) +
  put(620, 570, tree(toneOf('#ffb3c8')), { scale: 1.7 }) +
  put(0, 640, fence(16, day.wood), { scale: 1.3 }) +
  meadow(650, 780, 20, clear(day.lawn.deep, 0.7), PETALS);

export const bunting = (): string =>
  line('M0 14Q340 120 680 14', 4) +
  many(9, (i) => {
    // The flags hang on the string's own curve. Its control point is halfway along, so x is 680t
    // and y is 14 + 212t(1 - t); the middle flag, at t = 0.5, hangs at 340, 67. The turn goes from
    // nearly 17 to nearly -17 to follow the slope. A change to the string's path needs the same
    // change here.
    const t = (i + 0.5) / 9;
    const tone = [P.red, P.gold, P.teal, P.pink, P.blue][i % 5]!;
    return put(t * 680, 14 + 212 * t * (1 - t), solid('M-28 0H28L0 62Z', tone.base, { line: 4, depth: 5 }), {
      turn: 17 - t * 34,
    });
  });

/**
 * The rainbow's four arcs share the centre x = 328, because each start moves in by 18 as the
 * radius shrinks by 18. Strokes of 19 overlap by 1, so no sky shows between the bands. The trees
 * follow and stand in front of its ends.
 */
export const dreamCottage = (): string =>
  country(
    down(['#8f8ae0', 0], ['#ffb0b8', 26], ['#ffe6a8', 48]),
    490,
    day.lawn,
    put(328, 250, `<g opacity=".4">${rays('#fff6c8', 14, 700)}</g>`),
  ) +
  [P.red, P.gold, P.green, P.blue]
    .map(({ light }, i) =>
      line(`M${i * 18 - 10} 400a${338 - i * 18} ${320 - i * 18} 0 0 1 ${676 - i * 36} 0`, 19, light, 0.6),
    )
    .join('') +
  put(20, 500, tree(toneOf('#ffb3c8')), { scale: 1.6 }) +
  put(646, 500, tree(day.leaf), { scale: 1.5 }) +
  area(new Way(328, 510, 900, 150).shape(), down('#ffefc9', '#f3d198')) +
  put(328, 520, house(P.red), { scale: 0.94 }) +
  put(90, 546, bush(day.leaf, P.pink.light), { scale: 0.8 }) +
  put(566, 546, bush(day.leaf, P.white), { scale: 0.8 }) +
  meadow(570, 780, 44, clear(day.lawn.deep, 0.7), PETALS);

/**
 * The vein starts at -28, beyond the leaf's tip at -22, and so also forms the stalk.
 */
export const leaf = (): string =>
  solid('M-22 0Q0 -22 24 0Q0 20 -22 0Z', P.orange.base, { line: 3.5, depth: 3 }) + line('M-28 2L12 0', 3);

/** A cardboard box with two ears sticking out. */
export const carton = (): string =>
  [-22, 22]
    .map((x) =>
      solid(`M${x - 17} -72Q${x - 6} -112 ${x * 1.3} -112Q${x + 14} -104 ${x + 17} -72Z`, '#f99b3c', {
        line: 5,
        depth: 4,
      }),
    )
    .join('') +
  solid(box(-58, -78, 116, 78, 6), P.dough.base, {
    line: 5,
    inside: area(box(-10, -80, 20, 34), P.sand.light, 0.8),
  }) +
  solid('M-58 -78L-84 -54L-58 -50ZM58 -78L84 -54L58 -50Z', P.dough.dark, { line: 5, depth: 3 }) +
  put(0, -24, paw(P.dough.deep, 0.55));
