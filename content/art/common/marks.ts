import {
  area,
  both,
  box,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  line,
  outline,
  P,
  type Picture,
  picture,
  put,
  rounded,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';

/** The red notification dot. It can be stretched to hold a number. */
export const badge = (): Picture =>
  picture(
    44,
    44,
    area(ellipse(22, 25, 18), clear(P.ink, 0.25)) +
      solid(ellipse(22, 21, 17), down('#ff8a7c', [P.red.base, 45], P.red.dark), { line: 0, depth: 6 }) +
      `<circle cx="22" cy="21" r="17.5" fill="none" ${outline(4, '#ffffff')}/>` +
      gloss('M13 17Q14 12 19 10', 4, 0.85),
    '0,21,0,21',
  );

/** The word NEW on a small flag, drawn so that it needs no font. */
export function newFlag(): Picture {
  const word = 'M14 31V15L23 31V15M39 15H30V31H39M30 23H37M44 15L48 31L53 19L58 31L62 15';
  return picture(
    76,
    50,
    area(box(3, 8, 70, 38, 13), clear(P.ink, 0.25)) +
      solid(box(3, 3, 70, 38, 13), down(P.red.light, P.red.base, P.red.dark), { line: 5 }) +
      `<g transform="translate(0 -1)">${line(word, 4.5, '#ffffff')}</g>`,
  );
}

/** A filled or empty rating star. */
export function ratingStar(on: boolean): Picture {
  const d = star(36, 38, 33, 17.5, 5, 8);
  const body = on
    ? solid(d, slant('#fff3a0', P.gold.base, P.gold.dark), { depth: 8, light: 0.8 }) +
      gloss('M31 21L27 30', 5, 0.9)
    : solid(d, down('#b38f6d', '#d6b690'), { depth: 6, light: 0, shade: 0.1 });
  return picture(72, 72, body);
}

/** A wide arrowhead that points right. Pages rotate it for other directions. */
export function arrow(tone: Tone): Picture {
  const d = rounded(
    [
      [12, 8],
      [30, 8],
      [56, 36],
      [30, 64],
      [12, 64],
      [36, 36],
    ],
    7,
  );
  return picture(
    64,
    72,
    `<path d="${d}" fill="${clear(P.ink, 0.25)}" transform="translate(0 5)"/>${solid(d, down(tone.light, tone.base, tone.dark), { line: 6 })}`,
  );
}

/** A fat arrow upwards: more, better, next level; turned over, it points down. */
export const arrowUp = (tone: Tone = P.green, turn = 0): Picture =>
  centred(
    56,
    60,
    put(
      0,
      0,
      solid(
        rounded(
          [
            [0, -25],
            [23, 0],
            [10, 0],
            [10, 24],
            [-10, 24],
            [-10, 0],
            [-23, 0],
          ],
          6,
        ),
        down(tone.light, tone.base, tone.dark),
        { line: 5 },
      ),
      { turn },
    ),
  );

const genderSigns = [
  'M-6 -5Q-6 -12 0 -12Q7 -11 6 -5Q5 0 0 3V5M0 12V12.5',
  'M2 -3L11 -12M3 -12.5H11.5V-4M4 4A7.5 7.5 0 1 1 -11 4A7.5 7.5 0 1 1 4 4Z',
  'M0 2V14M-6 8.5H6M7.500 -6A7.500 7.500 0 1 1 -7.500 -6A7.500 7.500 0 1 1 7.500 -6Z',
] as const;

/** Gender badge: 0 unknown, 1 man, 2 woman. */
export function gender(code: 0 | 1 | 2): Picture {
  const tone = [P.grey, P.blue, P.pink][code]!;
  return picture(
    44,
    44,
    solid(ellipse(22, 22, 19), down(tone.light, tone.base, tone.dark), { line: 4 }) +
      `<g transform="translate(22 21)">${line(genderSigns[code], 4.5, '#ffffff')}</g>`,
  );
}

const digits = [
  '',
  'M-4 -5L1 -9V9',
  'M-5 -5Q-4 -9 0 -9Q6 -9 5 -3Q4 1 -5 9H6',
  'M-5 -7Q0 -11 4 -7Q6 -2 -1 -1Q7 0 5 6Q0 11 -6 7',
  'M3 9V-9L-6 4H7',
  'M5 -9H-4L-5 -1Q5 -4 5 3Q4 11 -6 8',
  'M4 -9Q-7 -3 -5 4Q-3 10 2 9Q7 7 5 2Q2 -3 -5 2',
  'M-6 -9H6L-1 9',
];

/**
 * A member's badge: a winged shield that grows richer with the level. It takes the place of the gender badge before a name, so
 * it is hardly wider.
 */
export function vip(level: number): Picture {
  const tone = [P.steel, P.wood, P.steel, P.gold, P.teal, P.blue, P.purple, P.red][level]!;
  const wing = solid(
    'M24 14Q8 3 3 12Q3 18 8 20Q4 26 10 30Q9 37 22 38Z',
    down('#fff3c0', P.gold.base, P.gold.dark),
    { line: 4, depth: 4 },
  );
  const shield = 'M29 4L47 11V28Q45 42 29 50Q13 42 11 28V11Z';
  return picture(
    58,
    54,
    both(58, wing) +
      solid(shield, down(tone.light, tone.base, tone.dark), { line: 5, depth: 6, light: 0.8 }) +
      `<g transform="translate(29 26)">${line(digits[level]!, 9)}${line(digits[level]!, 4.5, '#ffffff')}</g>`,
  );
}

/** A place on the rank list: gold, silver and bronze laurels, and a plain plate for all others. */
export function medal(place: 1 | 2 | 3): Picture {
  const tone = [P.gold, P.steel, P.wood][place - 1]!;
  const ribbonEnds =
    solid('M20 40L10 76L26 70L34 82L40 50Z', down(P.red.base, P.red.dark), { line: 5, depth: 5 }) +
    solid('M60 40L70 76L54 70L46 82L40 50Z', down(P.red.base, P.red.dark), { line: 5, depth: 5 });
  const badge =
    ribbonEnds +
    solid(star(40, 36, 35, 30.5, 12, 6), down(tone.light, tone.base, tone.dark), { depth: 7, light: 0.8 }) +
    solid(ellipse(40, 36, 22), slant(tone.dark, tone.base, tone.light), { line: 0, shade: 0, light: 0 }) +
    `<g transform="translate(40 36) scale(1.35)">${line(digits[place]!, 9)}${line(digits[place]!, 4.5, '#ffffff')}</g>` +
    gloss('M14 27Q18 16 28 11', 4.5, 0.85);
  return picture(80, 88, put(0, 3, badge));
}
