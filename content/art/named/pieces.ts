import { paw } from '../icons/wealth';
import {
  area,
  around,
  box,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  slant,
  solid,
  spot,
  star,
  type Tone,
  toneOf,
} from '../kit';

/** The colours of the ten grades, from D to six times S. */
export const gradeTones: readonly Tone[] = [
  P.grey,
  P.green,
  P.teal,
  P.blue,
  P.purple,
  P.gold,
  P.orange,
  P.red,
  P.pink,
  toneOf('#7b6cf0'),
];

/** The strokes of the grades' letters. */
export const gradeLetters: Record<string, string> = {
  D: 'M-6 -9V9H-2Q8 8 8 0Q8 -8 -2 -9Z',
  C: 'M7 -6Q3 -10 -1 -9Q-8 -8 -8 0Q-8 8 -1 9Q3 10 7 6',
  B: 'M-6 -9V9H0Q7 9 7 4Q7 -1 0 -1H-6M0 -1Q6 -1 6 -5Q6 -9 0 -9H-6',
  A: 'M-8 9L0 -9L8 9M-5 3H5',
  S: 'M6 -6Q2 -10 -2 -9Q-7 -8 -6 -4Q-5 -1 0 0Q6 1 6 5Q6 9 0 9Q-4 10 -7 6',
};

/** A dog's grade as a badge; the letters are drawn, so that they look alike in every language. */
export function grade(value: number): Picture {
  const tone = gradeTones[value - 1]!;
  const word = value < 5 ? 'DCBA'[value - 1]! : 'S'.repeat(value - 4);
  const step = word.length > 3 ? 15 : 18;
  const wide = Math.max(56, word.length * step + 34);
  const spell = (thickness: number, color?: string) =>
    [...word].map((letter, i) =>
      put((i - (word.length - 1) / 2) * step, 0, line(gradeLetters[letter]!, thickness, color), {
        scale: word.length > 3 ? 0.8 : 1,
      }),
    );
  return centred(
    wide,
    48,
    solid(box(-wide / 2 + 3, -19, wide - 6, 38, 16), down(tone.light, tone.base, tone.dark), {
      line: 5,
      depth: 6,
      light: 0.8,
    }) +
      gloss(`M${-wide / 2 + 11} -6Q${-wide / 2 + 12} -12 ${-wide / 2 + 18} -13`, 4, 0.9) +
      // All outlines first, or each would cut into the letter before.
      [...spell(9.5), ...spell(4.5, '#ffffff')].join(''),
  );
}

/** The card behind a dog, richer with its grade. */
export function dogCard(value: number): Picture {
  const tone = gradeTones[value - 1]!;
  const stars =
    value > 5
      ? [
          [24, 26],
          [136, 26],
          [24, 164],
          [136, 164],
        ]
      : [];
  return picture(
    160,
    196,
    area(box(4, 10, 152, 182, 26), clear(P.ink, 0.2)) +
      solid(box(4, 4, 152, 182, 26), down(tone.light, [tone.base, 45], tone.dark), { depth: 8, light: 0.8 }) +
      solid(
        box(15, 15, 130, 160, 17),
        down(mix(tone.light, '#ffffff', 0.45), mix(tone.light, P.cream, 0.75)),
        {
          line: 0,
          shade: 0,
          light: 0,
          inside:
            area(ellipse(80, 92, 84), spot('#ffffff', '#ffffff00')) +
            put(80, 96, paw(tone.base, 3.2), { opacity: 0.14 }),
        },
      ) +
      line(box(15, 15, 130, 160, 17), 3, tone.dark) +
      stars.map(([x, y]) => area(star(x!, y!, 9, 3.5, 4, 1), '#ffffff')).join(''),
    '50,50,50,50',
  );
}

/** A round paw badge: the reward for stroking a cat, a dog or a pig. */
export const claw = (tone: Tone): string =>
  solid(ellipse(0, 0, 37), slant(tone.light, tone.base, tone.dark), { depth: 8, light: 0.85 }) +
  put(0, 1, paw('#ffffff', 1.5)) +
  gloss('M-28 -10Q-24 -23 -13 -28', 5, 0.9);

/** A face for the stickers' button. */
export const smile = (tone: Tone = P.gold): string =>
  solid(ellipse(0, 0, 36), slant(tone.light, tone.base, tone.dark), { depth: 8, light: 0.85 }) +
  area(`${ellipse(-12, -6, 4.5, 6)}${ellipse(12, -6, 4.5, 6)}`, P.eye) +
  solid('M-16 8H16Q14 24 0 24Q-14 24 -16 8Z', P.red.dark, {
    line: 4,
    depth: 0,
    shade: 0,
    light: 0,
    inside: area(ellipse(0, 24, 10, 7), P.blush),
  }) +
  area(`${ellipse(-23, 5, 5, 3.5)}${ellipse(23, 5, 5, 3.5)}`, P.blush, 0.8);

export const fish = (): string =>
  solid(
    'M-6 -18Q24 -24 36 0Q24 24 -6 18Q-18 12 -22 4L-38 18Q-40 0 -38 -18L-22 -4Q-18 -12 -6 -18Z',
    slant(P.sky.light, P.blue.base, P.blue.dark),
    {
      depth: 8,
      inside:
        area('M-10 26Q10 4 40 10V30H-10Z', '#ffffff', 0.55) +
        line('M4 -14Q-4 0 4 14M-8 -10Q-14 0 -8 10', 3, '#ffffff', 0.6),
    },
  ) +
  area(ellipse(20, -4, 4.5), P.eye) +
  area(ellipse(21, -6, 1.7), '#ffffff');

/** A dart with a feathered tail, point to the upper left. */
export const dart = (): string =>
  put(
    0,
    0,
    solid('M0 -44L6 -20H-6Z', P.steel.base, { line: 5, depth: 2 }) +
      solid(box(-7, -22, 14, 34, 5), down(P.gold.light, P.gold.dark), { line: 5, depth: 4 }) +
      solid('M-5 10L-20 22V42L0 32L20 42V22L5 10Z', down(P.red.light, P.red.dark), { line: 5, depth: 5 }),
    { turn: -42 },
  );

/** A toy that flies when its stick is twirled. */
export const copter = (): string =>
  solid(box(-4, -20, 8, 60, 4), down(P.wood.light, P.wood.dark), { line: 4.5, depth: 2 }) +
  solid(
    'M0 -26Q-20 -42 -42 -32Q-38 -14 0 -18Q38 -10 42 -24Q20 -38 0 -26Z',
    slant(P.green.light, P.green.base, P.green.dark),
    { depth: 5 },
  ) +
  solid(ellipse(0, -22, 6), P.gold.base, { line: 4, depth: 2 });

/** A mud splash left by a prank. */
export function mud(seed: number): string {
  const splash = Array.from({ length: 9 }, (_, i) =>
    around(i * 40 + seed * 13, 24 + 14 * Math.abs(Math.sin(i * 2.1 + seed))),
  );
  const drops = splash.map(([x, y]) => ellipse(x * 1.08, y * 1.08, 4));
  return (
    solid(ellipse(0, 0, 27, 24), slant(P.choco.light, P.choco.dark), { line: 0, depth: 6 }) +
    area([...splash.map(([x, y]) => ellipse(x * 0.8, y * 0.8, 10)), ...drops].join(''), P.choco.base)
  );
}

const numerals = [
  'M-3 -9L2 -13V13',
  'M-7 -7Q-6 -13 0 -13Q8 -13 7 -5Q6 1 -7 13H8',
  'M-7 -10Q0 -15 6 -10Q9 -3 -1 -1Q10 0 7 8Q1 15 -8 10',
  'M4 13V-13L-9 6H10',
];

/** A house's number on its plate. */
export const houseNumber = (value: number): Picture =>
  centred(
    64,
    64,
    solid(ellipse(0, 0, 27), slant(P.gold.light, P.gold.base, P.gold.dark), { depth: 6, light: 0.85 }) +
      line(numerals[value - 1]!, 12) +
      line(numerals[value - 1]!, 6, '#ffffff'),
  );
