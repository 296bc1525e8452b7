/*
 * Supplies the small objects placed on furniture, and the pieces of art that other modules reuse:
 * `glow`, `bloom`, `flame` and `BONE`. Flat objects go through `prop`, which turns a drawing into
 * a thing standing on its own origin; those with volume, such as books and presents, call the
 * sketch directly. `arrange` then sets a list of such things along a surface. Because an object
 * knows nothing of where it stands, the caller supplies the offset, and the art has to keep its
 * foot near 0.
 */
import { flower, many } from '../../bg/nature';
import { area, box, ellipse, gloss, line, P, put, shade, spot, star } from '../../kit';
import { type Look, type Sketch, shape, type Thing } from '../Sketch';

/** Small things that stand on furniture or lie on the floor. */

const prop =
  (w: number, h: number, draw: (look: Look) => string): Thing =>
  (s, look) =>
    s.sprite(0, 0, 0, w, h, draw(look));
const small = (d: string, fill: string): string => shape(d, fill, 2.5);

/**
 * Both stops are the same colour, fading from 80% opacity to none, so the halo has no visible rim.
 * Add it before the lamp or flame that it surrounds.
 */
export const glow = (y: number, r: number): string => area(ellipse(0, y, r), spot('#fff3b0cc', '#fff3b000'));
/**
 * The dark star sticks out behind the flower and serves as its outline. Both are scaled together,
 * so small blooms get a thinner one.
 */
export const bloom = (x: number, y: number, colour: string, scale = 0.7): string =>
  put(x, y, area(star(0, 0, 18, 12, 5, 6), P.ink) + flower(colour), { scale });
/**
 * The foot is at 0 and the tip 44 above, so a scale of 1.3 burns about 57 high and the 0.26 on a
 * candle about 11.
 */
export const flame = (scale: number): string =>
  put(
    0,
    0,
    area('M0 0Q-22 -2 -16 -22Q-12 -16 -9 -20Q-10 -34 2 -44Q2 -30 10 -26Q13 -28 13 -32Q26 -4 0 0Z', P.orange.base) +
      area('M0 0Q-12 -4 -6 -15Q-2 -18 1 -26Q14 -6 0 0Z', P.gold.light),
    { scale },
  );

/** Spreads props evenly along a surface that is `w` long. */
export function arrange(s: Sketch, w: number, y: number, z: number, props: readonly Thing[]): void {
  // A prop stands in the middle of its equal share: three on 132 land at 22, 66 and 110. An empty
  // list draws nothing, and the props' own widths aren't checked.
  for (const [i, thing] of props.entries()) s.prop(((i + 0.5) * w) / props.length, y, z, thing);
}

/**
 * Stems first, then blooms, and the vase last, so that its neck hides where the stems end.
 */
export const vase = prop(
  46,
  60,
  () =>
    line('M0 -18L-12 -40M0 -18L1 -48M0 -18L13 -38', 3, P.green.deep) +
    bloom(-12, -40, P.pink.base) +
    bloom(13, -38, P.white) +
    bloom(1, -48, P.red.light) +
    small('M-5 -24H5Q4 -18 10 -11Q12 2 0 2Q-12 2 -10 -11Q-4 -18 -5 -24Z', P.sky.base) +
    gloss('M-5 -11v5', 2.5),
);

export const cactus = prop(
  30,
  42,
  () =>
    small(box(-8, -36, 16, 28, 8), P.green.base) +
    line('M0 -31v16', 1.5, P.green.deep) +
    bloom(4, -36, P.pink.base, 0.4) +
    small('M-11 -14H11L8 2H-8Z', P.orange.dark),
);

export const teapot = prop(
  56,
  30,
  () =>
    line('M-16 -16q-12 2 -2 11', 3) +
    small('M4 -10L14 -20L12 -8L4 -3Z', P.white) +
    small(ellipse(-6, -10, 13, 11), P.white) +
    area(ellipse(-6, -9, 5, 4), P.pink.base) +
    small(ellipse(-6, -23, 3), P.gold.base) +
    small('M13 -3h13q0 10 -6.5 10t-6.5 -10Z', P.teal.light),
);

export const cake = prop(
  48,
  40,
  () =>
    small(ellipse(0, 0, 22, 8), P.white) +
    small('M-15 -20V-2Q0 8 15 -2V-20Z', P.dough.light) +
    small('M-15 -20Q0 -31 15 -20V-13Q11 -7 7 -12Q2 -4 -3 -11Q-9 -6 -15 -13Z', P.pink.light) +
    small(ellipse(0, -26, 5), P.red.base),
);

/**
 * The bowl follows the fruit and covers their lower halves, which makes them lie in it.
 */
export const fruit = prop(
  44,
  32,
  () =>
    small(ellipse(0, -21, 8), P.green.light) +
    small(ellipse(-9, -14, 8), P.red.base) +
    small(ellipse(8, -14, 8), P.orange.base) +
    small('M-19 -11H19Q16 3 0 3T-19 -11Z', P.cream),
);

export const drinks = prop(40, 40, () =>
  [P.orange.base, P.pink.base]
    .map((juice, i) => put(i * 18 - 9, i * 4, line('M2 -18l3 -13h5', 2.5, P.red.dark) + small('M-7 -22H7L5 0H-5Z', juice) + gloss('M-3 -17v10', 2)))
    .join(''),
);

/**
 * The middle jar starts 7 higher and is 7 taller, so the feet stay level while its lid moves up
 * with it.
 */
export const jars = prop(46, 32, () =>
  [P.red.light, P.gold.base, P.teal.base]
    .map((jam, i) =>
      put(i * 14 - 14, 0, small(box(-6, -18 - (i % 2) * 7, 12, 19 + (i % 2) * 7, 4), jam) + small(box(-5, -22 - (i % 2) * 7, 10, 5, 2), P.cream)),
    )
    .join(''),
);

/**
 * The middle candle stands 5 above its neighbours, on the central stem. A flame sits 1 above its
 * candle's top at -14.
 */
export const candles = prop(
  48,
  56,
  () =>
    line('M-13 -22q0 11 13 11t13 -11M0 -26V0', 4, P.gold.deep) +
    small(ellipse(0, 0, 8, 3), P.gold.base) +
    many(3, (i) => put(i * 13 - 13, i === 1 ? -26 : -21, small(box(-3, -14, 6, 14, 2), P.cream) + put(0, -15, flame(0.26)))),
);

/**
 * The sprite is sized by the halo: twice its radius of 42 in width, and 34 + 42 = 76 in height.
 */
export const tableLamp = prop(
  84,
  76,
  ({ trim }) => glow(-34, 42) + small('M-3 -24Q-14 2 0 2T3 -24Z', trim) + small('M-10 -48H10L18 -24Q0 -17 -18 -24Z', P.gold.light),
);

export const books: Thing = (s) => {
  // A book starts 2 further right and is 3 shorter than the one below, so the pile of 21 looks
  // loosely stacked.
  for (const [i, colour] of [P.blue.base, P.red.light, P.gold.base].entries()) s.box(-12 + i * 2, -9, i * 7, 24 - i * 3, 18, 7, colour, 1);
};

export const pot: Thing = (s) => {
  s.drum(0, 0, 0, 11, 16, P.red.base);
  s.sprite(0, 0, 16, 24, 36, small(ellipse(0, -3, 3.5), P.cream) + line('M-5 -12q-5 -6 0 -11t0 -10M6 -13q-5 -6 0 -11', 3, P.white, 0.85));
};

export const towels: Thing = (s) => {
  for (const [i, colour] of [P.sky.base, P.white, P.pink.light].entries()) s.box(-13, -10, i * 8, 26, 20, 8, colour, 5);
};

export const globe = prop(
  40,
  46,
  () =>
    small('M-9 1L0 -12L9 1Z', P.gold.dark) +
    small(ellipse(0, -27, 16), P.blue.light) +
    area('M-10 -35q8 -7 11 0t-4 9t-7 -9M4 -24q9 -4 7 4t-7 3Z', P.green.base),
);

export const trophy = prop(
  44,
  46,
  () =>
    line('M-11 -35q-12 0 -2 12M11 -35q12 0 2 12', 3) +
    small('M-13 -40H13Q13 -18 3 -16V-8H9V1H-9V-8H-3V-16Q-13 -18 -13 -40Z', P.gold.base) +
    gloss('M-7 -35q0 8 3 11', 2.5),
);

export const gramophone: Thing = (s) => {
  s.box(-14, -12, 0, 28, 24, 12, P.choco.base);
  s.sprite(
    0,
    0,
    12,
    64,
    54,
    small('M8 0Q16 -16 -8 -22L2 -42Q24 -22 13 0Z', P.gold.dark) +
      put(-8, -34, small(ellipse(0, 0, 13, 18), P.gold.base) + area(ellipse(2, 0, 5, 7), P.gold.deep), { turn: 25 }),
  );
};

/**
 * Body, limbs and ears, head, then face: the head hides the inner halves of the ears, and the bow
 * goes last over the neck.
 */
export const teddy = prop(44, 52, () => {
  const fur = P.dough.base;
  return (
    small(ellipse(0, -12, 13), fur) +
    small(ellipse(-12, -2, 7, 6) + ellipse(12, -2, 7, 6) + ellipse(-11, -43, 6) + ellipse(11, -43, 6), fur) +
    small(ellipse(0, -33, 14, 12), fur) +
    area(ellipse(0, -29, 6, 4.5), P.cream) +
    area(ellipse(-6, -35, 1.8) + ellipse(6, -35, 1.8) + ellipse(0, -31, 2.2), P.eye) +
    small('M0 -20l-8 -4v8l16 -8v8Z', P.red.base)
  );
});

export const duck = prop(
  36,
  30,
  () =>
    small('M-12 -10Q0 -14 15 -14Q14 3 0 2T-12 -10Z', P.gold.base) +
    small('M-11 -20l-7 2l7 3Z', P.orange.base) +
    small(ellipse(-5, -19, 7.5), P.gold.base) +
    area(ellipse(-7, -21, 1.5), P.eye),
);

/**
 * The faint shadow comes first, shifted 3 to the right, so the ball rests on it.
 */
export const ball = prop(
  36,
  32,
  () =>
    area(ellipse(3, 0, 15, 6), P.ink, 0.18) +
    small(ellipse(0, -14, 14), P.red.base) +
    line('M-12 -18Q0 -8 12 -16', 5, P.cream) +
    gloss('M-6 -23l4 -1', 2.5),
);

/**
 * Centred on 0 in both directions, so that callers can scale or turn it in place. The kennel's
 * sign uses the same path.
 */
export const BONE = 'M-10 -3.5H10A5.5 5.5 0 1 1 18 0A5.5 5.5 0 1 1 10 3.5H-10A5.5 5.5 0 1 1 -18 0A5.5 5.5 0 1 1 -10 -3.5Z';
export const bone = prop(46, 20, () => put(0, -5, small(BONE, P.cream), { turn: -16 }));

export const bowls: Thing = (s) => {
  for (const [i, [dish, filling]] of (
    [
      [P.red.base, P.choco.light],
      [P.blue.base, P.sky.light],
    ] as const
  ).entries()) {
    s.drum(i * 34, 0, 0, 14, 11, dish, 11);
    // The filling lies at 11, the height of the bowl, so change the two together.
    s.sprite(i * 34, 0, 11, 24, 8, shape(ellipse(0, 0, 11, 5), filling, 2));
  }
};

/**
 * Squashed to 65% in height so that the star seems to lie flat. Its centre moves with it, from -6
 * to -3.9.
 */
export const starfish = prop(
  34,
  20,
  () => `<g transform="scale(1 .65)">${small(star(0, -6, 17, 7), P.orange.light)}${area(ellipse(0, -6, 2.5), P.cream)}</g>`,
);

export const cushion = (colour: string): Thing =>
  prop(38, 32, () => small('M-16 -29Q0 -25 16 -29Q13 -14 16 0Q0 -3 -16 0Q-13 -14 -16 -29Z', colour) + area(ellipse(0, -14, 3), shade(colour, -0.3)));

export const presents: Thing = (s) => {
  // Both presents end at y 28 (0 + 28 and 8 + 20), so their fronts line up. The ribbon is centred
  // from the size: on 28 it runs from 11 to 17.
  for (const [x, y, size, colour] of [
    [0, 0, 28, P.blue.base],
    [32, 8, 20, P.red.base],
  ] as const) {
    s.box(x, y, 0, size, size, size, colour);
    s.front(x, y + size, 0, size, size, area(box(size / 2 - 3, 1, 6, size - 2), P.gold.light));
    s.sprite(x + size / 2, y + size / 2, size, 24, 12, small('M0 0Q-16 -2 -9 -10Q-3 -10 0 0Q3 -10 9 -10Q16 -2 0 0Z', P.gold.base));
  }
};

/** The red lantern on a stand that comes with every piece of the festival set. */
export const lantern = prop(76, 84, () => {
  // Drawn around its own middle, with the cord starting at -24, so it can be hung as one piece.
  const lamp =
    glow(0, 26) +
    line('M0 -24V24', 3, P.gold.dark) +
    small(box(-6, -15, 12, 30, 3), P.gold.base) +
    small(ellipse(0, 0, 14, 12), P.red.base) +
    line('M-2 -11q-10 11 0 22M2 -11q10 11 0 22', 1.5, P.gold.light);
  // The hook ends at x 18 and height -76. Hanging the lamp at -52 brings the top of its cord, 24
  // higher, exactly there, so a change to the pole has to move the lamp too.
  return small(ellipse(0, 0, 10, 4.5), P.gold.dark) + line('M0 0V-66q0 -12 18 -10', 4) + put(18, -52, lamp);
});
