/*
 * Draws coins, gems, bones, food and other rewards as SVG strings, and supplies `paw` and `bone`
 * to the place icons. The bones share one path and one tilted builder, and differ in their fills.
 * `bones` is built while the module loads, so the constants it uses must stay above it; the
 * functions draw afresh on each call.
 */
import {
  across,
  area,
  box,
  down,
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
  type Tone,
} from '../kit';

/** All drawings here are centred and about 80 units across. */

export const paw = (fill: string, scale = 1): string =>
  `<g transform="scale(${scale})">${area(
    `M0 -1Q9 -1 13 9Q16 18 6 18Q0 15 -6 18Q-16 18 -13 9Q-9 -1 0 -1Z${ellipse(-15, -3, 5, 6.5)}${ellipse(-6, -12, 5, 7)}${ellipse(6, -12, 5, 7)}${ellipse(15, -3, 5, 6.5)}`,
    fill,
  )}</g>`;

export function coin(tone: Tone = P.gold): string {
  // The deep disc sits 5 units below the face and shows as the coin's edge. The inner field runs
  // from dark to base, the reverse of the face, so it looks sunk. A slightly larger light paw, set
  // lower and to the right, leaves a bright rim around the deep one.
  return (
    solid(ellipse(0, 3, 38), tone.deep) +
    solid(ellipse(0, -2, 38), slant(tone.light, tone.base, tone.dark), { depth: 7, light: 0.9 }) +
    solid(ellipse(0, -2, 27), slant(tone.dark, tone.base), { line: 0, shade: 0, light: 0 }) +
    put(0.8, 0.5, paw(tone.light, 1.08)) +
    put(0, -2, paw(tone.deep, 1.02)) +
    gloss('M-28 -14Q-24 -26 -12 -31', 6, 0.95) +
    gloss('M-4 -33h1', 6, 0.95)
  );
}

export function diamond(tone: Tone = P.blue): string {
  const d = rounded(
    [
      [-40, -10],
      [-22, -32],
      [22, -32],
      [40, -10],
      [0, 37],
    ],
    6,
  );
  // The facets reach past the gem, to x = 44 against 40 and y = 40 against 37, so that no gap
  // opens at the edge; `inside` cuts off the excess. Neighbours must keep their shared corners,
  // such as (-14, -10).
  const facets =
    area('M-44 -10L-22 -36L-14 -10Z', tone.light) +
    area('M-22 -36H22L14 -10H-14Z', down('#ffffff', tone.light)) +
    area('M22 -36L44 -10H14Z', tone.base) +
    area('M-44 -10H-14L0 40Z', tone.base) +
    area('M-14 -10H14L0 40Z', down(tone.light, tone.base)) +
    area('M44 -10H14L0 40Z', tone.dark);
  return (
    solid(d, tone.base, { inside: facets, depth: 5, light: 0.7 }) +
    line('M-30 -10H30M-14 -10L-20 -26M14 -10L20 -26M-14 -10L0 30L14 -10', 2.5, '#ffffff', 0.55) +
    area(star(-18, -19, 10, 3, 4, 1), '#ffffff')
  );
}

const boneShape =
  'M-19 -9Q-24 -25 -35 -19Q-45 -12 -38 0Q-45 12 -35 19Q-24 25 -19 9H19Q24 25 35 19Q45 12 38 0Q45 -12 35 -19Q24 -25 19 -9Z';

/**
 * The tilt of -35 degrees is part of the drawing, and a caller's `turn` adds to it: `kennel`
 * passes 35 to lay the bone level, while `food` passes 70 and gets 35. The fill turns too, so
 * `across` runs from knob to knob.
 */
const boneIn = (fill: string): string =>
  put(
    0,
    0,
    solid(boneShape, fill, { depth: 8, light: 0.9 }) + gloss('M-34 -12Q-32 -15 -28 -14M-12 -3H6', 5, 0.95),
    {
      turn: -35,
    },
  );

export const bone = (top = '#ffffff', bottom: string = P.sand.base): string => boneIn(down(top, bottom));

/** The bones that summon dogs. Their colours must be told apart at a glance. */
export const bones = {
  white: bone('#ffffff', P.steel.dark),
  yellow: bone('#fffbc4', '#ffe24a'),
  rainbow: boneIn(across('#ff7fa6', '#ffc44d', '#7fdc6a', '#62bdf7', '#b58af0')),
  golden: boneIn(down('#ffd062', '#ff9a1f', '#d9691a')),
};

/** Dog food: a full bowl. */
export function food(): string {
  // Each entry is x, y and radius; `as const` keeps them as triples, so that all three read as
  // plain numbers.
  const bits = [
    [-22, -14, 11],
    [-6, -21, 12],
    [12, -19, 12],
    [25, -11, 10],
    [-12, -10, 11],
    [6, -10, 12],
    [17, -6, 10],
  ] as const;
  // List order is paint order, so the last three pieces lie in front. Each is flattened: a radius
  // of 12 gives a height radius of 10.32.
  const heap = bits
    .map(([x, y, r]) =>
      solid(ellipse(x, y, r, r * 0.86), slant(P.choco.light, P.choco.base), {
        line: 4,
        depth: 4,
        light: 0.4,
      }),
    )
    .join('');
  // The bone goes behind the heap, and the bowl goes over it to hide the lower pieces.
  return (
    put(14, -26, bone(), { scale: 0.46, turn: 70 }) +
    heap +
    solid(
      'M-36 -8Q0 4 36 -8L42 24Q42 34 30 34H-30Q-42 34 -42 24Z',
      down(P.red.light, P.red.base, P.red.dark),
      { depth: 9 },
    ) +
    put(0, 15, paw('#ffffff', 0.72)) +
    gloss('M-30 3L-33 16', 5, 0.85)
  );
}

/** A bag of dog food. */
export function foodBag(tone: Tone = P.orange): string {
  return (
    solid(
      'M-28 -30Q-32 -38 -22 -38H22Q32 -38 28 -30L34 28Q35 38 24 38H-24Q-35 38 -34 28Z',
      down(tone.light, tone.base, tone.dark),
      {
        depth: 9,
        inside: area('M-40 -40H40V-24Q30 -18 20 -24T0 -24T-20 -24T-40 -24Z', tone.deep, 0.55),
      },
    ) +
    solid(ellipse(0, 8, 20, 19), P.cream, { line: 4, depth: 5 }) +
    put(0, 8, bone(), { scale: 0.4 }) +
    gloss('M-25 -14L-27 6', 5, 0.8)
  );
}

/** Strength: a glowing lightning bolt. */
export function strength(tone: Tone = P.gold): string {
  // The four colours are spread evenly, at 0, 33, 67 and 100 percent from the upper left.
  return (
    solid(
      rounded(
        [
          [8, -42],
          [-30, 6],
          [-5, 6],
          [-12, 42],
          [30, -10],
          [5, -10],
          [17, -42],
        ],
        6,
      ),
      slant('#fffbd0', tone.light, tone.base, tone.dark),
      {
        depth: 8,
        light: 0.95,
      },
    ) + gloss('M4 -30L-12 -10', 5, 0.95)
  );
}

/**
 * The highlight is a fixed pale yellow, not `tone.light`, so it stays yellow with another tone.
 * The second gloss, 2 units long, shows as a short blob.
 */
export const starIcon = (tone: Tone = P.gold): string =>
  solid(star(0, 3, 42, 22.5, 5, 11), slant('#fff6b0', tone.base, tone.dark), { depth: 9, light: 0.85 }) +
  gloss('M-7 -19L-12 -8', 6, 0.95) +
  gloss('M-22 -7h2', 6, 0.9);

/** Inspiration: a light bulb with a heart-shaped filament. */
export const inspiration = (): string =>
  area(ellipse(0, -6, 44), spot(['#fff3a0', 50], '#fff3a000')) +
  solid(
    'M-15 24V13Q-31 2 -30 -12Q-27 -40 0 -40Q27 -40 30 -12Q31 2 15 13V24Z',
    slant('#fffde0', P.gold.light, P.gold.base),
    { depth: 8, light: 0.9 },
  ) +
  line('M-7 20L-9 2Q-17 -9 -8 -12Q-1 -13 0 -6Q1 -13 8 -12Q17 -9 9 2L7 20', 4.5, P.orange.dark) +
  solid(box(-15, 20, 30, 18, 7), down(P.steel.light, P.steel.dark), { line: 5, depth: 5 }) +
  line('M-11 29H11', 3, P.steel.deep) +
  gloss('M-21 -16Q-18 -28 -8 -31', 5.5, 0.95);
