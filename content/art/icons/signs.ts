/*
 * Draws symbols for controls and notices as SVG strings, many of them recoloured through a `Tone`
 * argument. Strokes that need an outline are built from two `line` calls on the same path, a wide
 * one in ink and a narrower one in colour, so both copies of a path must be edited together. The
 * rim is half the difference of the widths. Where shapes join, the order of the layers decides
 * which outlines stay visible.
 */
import {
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
  star,
  type Tone,
} from '../kit';

export function gear(tone: Tone = P.steel): string {
  // Ink backing for the teeth, one every 45 degrees. The round stroke ends carry it from y = -33
  // out to -44.
  const teeth = Array.from(
    { length: 8 },
    (_, i) => `<g transform="rotate(${i * 45})">${line('M0 -26V-33', 22)}</g>`,
  ).join('');
  // Turns count clockwise from the top, so indexes 2 to 5 (90 to 225 degrees) face right and down
  // and get the dark shade, in keeping with light from the upper left.
  const caps = Array.from(
    { length: 8 },
    (_, i) =>
      `<g transform="rotate(${i * 45})">${line('M0 -26V-33', 10.5, i > 1 && i < 6 ? tone.dark : tone.base)}</g>`,
  ).join('');
  // The caps go over the disc's outline so that teeth and body join without a line between them.
  // The plain disc of radius 26 then covers the caps' inner ends, and it must stay within the
  // outline's inner edge, 29 - 3.
  return (
    teeth +
    solid(ellipse(0, 0, 29), slant(tone.light, tone.base, tone.dark), { depth: 6 }) +
    caps +
    area(ellipse(0, 0, 26), slant(tone.light, tone.base, tone.dark)) +
    solid(ellipse(0, 0, 11), down(P.ink, '#7b5540'), { line: 5, shade: 0, light: 0 }) +
    gloss('M-19 -7Q-16 -16 -7 -19', 5, 0.95)
  );
}

export const play = (tone: Tone = P.green): string =>
  solid(
    rounded(
      [
        [-26, -34],
        [36, 0],
        [-26, 34],
      ],
      13,
    ),
    slant(tone.light, tone.base, tone.dark),
    { depth: 8, light: 0.9 },
  ) + gloss('M-17 -19V-2', 6, 0.85);

/** The icon for a rewarded video. */
export const video = (): string =>
  solid(box(-39, -28, 78, 58, 13), down(P.purple.light, P.purple.base, P.purple.dark), {
    depth: 7,
    inside: area(
      [-32, -16, 0, 16, 32].map((x) => `${box(x - 5, -24, 10, 7, 2)}${box(x - 5, 19, 10, 7, 2)}`).join(''),
      '#ffffff',
      0.85,
    ),
  }) +
  solid(
    rounded(
      [
        [-11, -14],
        [17, 1],
        [-11, 16],
      ],
      5,
    ),
    '#ffffff',
    { line: 5, depth: 4 },
  );

/**
 * The discs come last to hide the ends of the connecting lines. The `!` marks hold because each
 * entry is a pair.
 */
export const share = (): string =>
  line('M20 -24L-22 0L20 24', 15) +
  line('M20 -24L-22 0L20 24', 5, P.green.light) +
  [
    [22, -24],
    [-23, 0],
    [22, 24],
  ]
    .map(([x, y]) =>
      solid(ellipse(x!, y!, 15), slant(P.green.light, P.green.base, P.green.dark), { depth: 5 }),
    )
    .join('');

/**
 * Added last by `music` and `sound` when they are off, so that it crosses the finished symbol; the
 * ink rim is (17 - 8) / 2 = 4.5.
 */
const slash = line('M-34 -34L34 34', 17) + line('M-34 -34L34 34', 8, P.red.base);

export const music = (on: boolean): string =>
  solid(
    'M-14 -33Q-15 -37 -9 -38L30 -41Q35 -41 35 -36V16A13 11 0 1 1 23 6V-22L-3 -19V25A13 11 0 1 1 -14 15Z',
    slant(P.purple.light, P.purple.base, P.purple.dark),
    { depth: 6 },
  ) + (on ? '' : slash);

/**
 * The waves are drawn in both states; `on` decides only whether the slash is added.
 */
export const sound = (on: boolean): string =>
  solid(
    rounded(
      [
        [-38, -14],
        [-20, -14],
        [4, -34],
        [4, 34],
        [-20, 14],
        [-38, 14],
      ],
      6,
    ),
    slant(P.blue.light, P.blue.base, P.blue.dark),
    { depth: 7 },
  ) +
  line('M17 -13Q24 0 17 13M29 -24Q42 0 29 24', 13) +
  line('M17 -13Q24 0 17 13M29 -24Q42 0 29 24', 5, P.gold.light) +
  (on ? '' : slash);

/**
 * The dot is a stroke just half a unit long, from y = 20 to 20.5, which the round ends swell to
 * the full line width.
 */
export const question = (tone: Tone = P.blue): string =>
  solid(ellipse(0, 0, 36), slant(tone.light, tone.base, tone.dark), { depth: 8, light: 0.9 }) +
  line('M-11 -9Q-10 -20 1 -20Q13 -19 12 -8Q10 0 1 4V8M1 20V20.5', 14) +
  line('M-11 -9Q-10 -20 1 -20Q13 -19 12 -8Q10 0 1 4V8M1 20V20.5', 7.5, '#ffffff');

export const exclamation = (): string =>
  solid(ellipse(0, 0, 36), slant(P.red.light, P.red.base, P.red.dark), { depth: 8, light: 0.9 }) +
  line('M0 -20V4M0 20V20.5', 15) +
  line('M0 -20V4M0 20V20.5', 8.5, '#ffffff');

/**
 * The body must follow the shackle to hide its feet. Opening lifts the feet from y = 0 to -6,
 * still below the body's top at -8, so no gap appears.
 */
export const lock = (open = false): string =>
  put(
    0,
    open ? -6 : 0,
    line('M-17 0V-17Q-17 -33 0 -33Q17 -33 17 -17V0', 19) +
      line('M-17 0V-17Q-17 -33 0 -33Q17 -33 17 -17V0', 8, P.steel.base),
  ) +
  solid(box(-31, -8, 62, 47, 13), down(P.gold.light, P.gold.base, P.gold.dark), { depth: 8, light: 0.9 }) +
  area(`${ellipse(0, 10, 7)}M-3.500 12H3.500L5 26H-5Z`, P.ink) +
  gloss('M-22 1V10', 5, 0.9);

/** The hand that shows where to tap; its finger tip is at the upper left. */
export const hand = (): string =>
  solid(
    'M-33 -31Q-26 -42 -16 -33L3 -12Q6 -21 15 -18Q20 -16 20 -11Q27 -16 33 -9Q35 -6 34 -3Q42 -4 43 6Q44 26 30 37Q12 46 -5 33L-25 14Q-31 6 -25 1Q-19 -3 -10 4L-31 -22Q-36 -27 -33 -31Z',
    slant('#ffffff', '#fff0dc', '#f7cfa6'),
    { depth: 8, light: 0.9 },
  ) + line('M5 -10L13 0M21 -9L27 -1M34 -1L36 4', 4.5);

export const bell = (tone: Tone = P.gold): string =>
  solid(ellipse(0, 29, 10), tone.dark, { line: 5, depth: 3 }) +
  solid(
    'M0 -38Q25 -36 25 -8Q25 8 34 18Q38 26 28 26H-28Q-38 26 -34 18Q-25 8 -25 -8Q-25 -36 0 -38Z',
    slant(tone.light, tone.base, tone.dark),
    { depth: 9, light: 0.9 },
  ) +
  gloss('M-15 -17Q-13 -26 -6 -28', 6, 0.95);

/**
 * The face turns off shade and rim light, and its gradient is darker at the top, which makes it
 * look sunk into the red case.
 */
export const clock = (): string =>
  solid(ellipse(0, 0, 37), slant(P.red.light, P.red.base, P.red.dark), { depth: 7 }) +
  solid(ellipse(0, 0, 26), down('#f2e4cc', '#ffffff'), { line: 4, shade: 0, light: 0 }) +
  line('M0 -14V0L10 7', 6);

export const heart = (tone: Tone = P.red): string =>
  solid(
    'M0 36Q-44 8 -38 -16Q-32 -36 -14 -33Q-4 -31 0 -20Q4 -31 14 -33Q32 -36 38 -16Q44 8 0 36Z',
    slant(tone.light, tone.base, tone.dark),
    { depth: 9, light: 0.8 },
  ) + gloss('M-28 -8Q-28 -20 -18 -23', 7, 0.95);

export const refresh = (): string => {
  const d = 'M27 -6A28 28 0 0 0 -24 -15M-27 6A28 28 0 0 0 24 15';
  // The second head is the first one turned by half a circle: (-36, -28) becomes (36, 28). Change
  // both alike.
  const heads =
    solid(
      rounded(
        [
          [-36, -28],
          [-31, 0],
          [-8, -13],
        ],
        4,
      ),
      P.green.base,
      { line: 5, depth: 3 },
    ) +
    solid(
      rounded(
        [
          [36, 28],
          [31, 0],
          [8, 13],
        ],
        4,
      ),
      P.green.dark,
      { line: 5, depth: 3 },
    );
  // The green stroke goes over the heads to cover their outlines where the shafts enter; the ink
  // stroke stays beneath them.
  return line(d, 20) + heads + line(d, 10, P.green.base);
};

export const search = (): string =>
  line('M16 16L33 33', 21) +
  line('M16 16L33 33', 10, P.wood.base) +
  solid(ellipse(-7, -7, 28), slant(P.gold.light, P.gold.base, P.gold.dark), { depth: 5 }) +
  solid(ellipse(-7, -7, 18), slant('#ffffff', P.sky.base), { line: 4, shade: 0 }) +
  gloss('M-18 -10Q-16 -18 -9 -19', 5, 0.95);

/**
 * The pale streak is the same tick raised by 3 to 4 units, which keeps it inside the green stroke.
 */
export const tick = (): string =>
  line('M-27 1L-7 22L28 -20', 27) +
  line('M-27 1L-7 22L28 -20', 15, P.green.base) +
  line('M-27 -2L-7 18L28 -23', 4, '#ffffff', 0.5);
/**
 * Both bars share one path, so all the ink lies below all the red and no rim cuts through the
 * crossing.
 */
export const cross = (): string =>
  line('M-21 -21L21 21M21 -21L-21 21', 27) + line('M-21 -21L21 21M21 -21L-21 21', 15, P.red.base);

/**
 * The inner `put` shifts the knife 6 down its own length before the outer one scales and turns it.
 * The shift becomes 6 * 0.92 = 5.52, so at 45 degrees the knife's origin lands near (-3.9, 3.9),
 * and the other knife's at (3.9, 3.9).
 */
export const fight = (knife: string): string =>
  put(0, 0, put(0, 6, knife), { turn: 45, scale: 0.92 }) +
  put(0, 0, put(0, 6, knife), { turn: -45, scale: 0.92 }) +
  area(star(0, -8, 12, 4, 8, 1), '#fffbe0');

/** Rocket: for playing a trick on a neighbour. */
export const rocket = (): string =>
  put(
    0,
    0,
    solid('M-10 24Q-14 40 0 46Q14 40 10 24Z', down(P.gold.light, P.orange.base, P.red.base), {
      line: 4,
      depth: 0,
      shade: 0,
    }) +
      solid('M-15 4L-30 24Q-28 32 -12 26ZM15 4L30 24Q28 32 12 26Z', P.red.base, { line: 5, depth: 4 }) +
      solid(
        'M0 -42Q20 -22 17 8L12 28H-12L-17 8Q-20 -22 0 -42Z',
        slant('#ffffff', P.steel.base, P.steel.dark),
        { depth: 6, inside: area('M-30 -50H30V-20Q0 -12 -30 -20Z', P.red.base) },
      ) +
      solid(ellipse(0, -4, 8), slant(P.sky.light, P.blue.base), { line: 5, depth: 2 }),
    { turn: 38 },
  );
