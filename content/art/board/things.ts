/*
 * Draws what sits on or happens around the turning board: fruit and other rim items, juice, hit
 * flashes, the hub and its rope. Each function returns an SVG string laid out around the origin,
 * so the caller decides place, turn and size. Pieces are joined back to front, which makes the
 * order of the additions the stacking order. Details passed as inside are clipped to their shape
 * and may therefore overrun it.
 */
import {
  area,
  around,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  lumps,
  P,
  put,
  slant,
  smooth,
  solid,
  spot,
  star,
  type Tone,
  toneOf,
} from '../kit';

/**
 * The same path is drawn twice, 9 wide and then 3.5 wide in wood, which leaves an edge of 2.75 on
 * both sides.
 */
const stalk = (d = 'M0 -22Q1 -32 8 -36'): string => line(d, 9) + line(d, 3.5, P.wood.dark);
/**
 * The turn swings the leaf about its own base, which stays at 2, -27 near the top of the fruit.
 */
const leaf = (turn: number): string =>
  put(
    2,
    -27,
    solid('M0 0Q8 -13 24 -9Q20 6 0 0Z', slant(P.green.light, P.green.base, P.green.dark), {
      line: 4,
      depth: 3,
    }),
    { turn },
  );

/** Fruit for the rim, centred, about 76 across, standing upright. */
export const fruits = {
  // The stalk comes first so that the body's outline overlaps its foot, and the leaf comes after
  // so that it lies over the shoulder.
  apple: (): string =>
    stalk() +
    solid(
      'M0 -20Q12 -30 26 -22Q40 -10 33 12Q25 34 10 34Q4 34 0 31Q-4 34 -10 34Q-25 34 -33 12Q-40 -10 -26 -22Q-12 -30 0 -20Z',
      slant(P.red.light, P.red.base, P.red.dark),
      { depth: 8 },
    ) +
    leaf(0) +
    gloss('M-24 -4Q-24 -13 -16 -16', 6, 0.9),
  // The small star follows the leaf to hide the point where the leaf joins the fruit.
  orange: (): string =>
    solid(ellipse(0, 4, 33), slant(P.orange.light, P.orange.base, P.orange.dark), {
      depth: 8,
      inside: [
        [8, 14],
        [-8, 22],
        [18, 0],
        [-2, 4],
        [-18, 10],
        [10, 27],
      ]
        .map(([x, y]) => area(ellipse(x!, y!, 1.8), P.orange.dark, 0.6))
        .join(''),
    }) +
    leaf(-10) +
    put(2, -27, solid(star(0, 2, 9, 4, 5, 1), P.green.dark, { line: 3.5, depth: 0 })) +
    gloss('M-22 -2Q-21 -13 -11 -18', 6, 0.9),
  // Each seed runs 6 down and 6 back up, so it closes on its start: the one at 0, 18 spans y 14.5
  // to 20.5. Here the stalk is drawn last, on top of the green star, unlike the apple's.
  strawberry: (): string =>
    solid(
      'M0 -22Q20 -30 31 -14Q35 8 0 37Q-35 8 -31 -14Q-20 -30 0 -22Z',
      slant(P.red.light, P.red.base, P.red.dark),
      {
        depth: 8,
        inside: [
          [-16, -6],
          [0, -8],
          [16, -6],
          [-9, 6],
          [9, 6],
          [0, 18],
          [-20, 6],
          [20, 6],
        ]
          .map(([x, y]) => area(`M${x} ${y! - 3.5}q3 4 0 6q-3 -2 0 -6Z`, P.gold.light))
          .join(''),
      },
    ) +
    solid(star(0, -22, 21, 9, 6, 3), slant(P.green.light, P.green.dark), { line: 5, depth: 4 }) +
    stalk('M0 -26Q0 -32 4 -35') +
    gloss('M-23 -7Q-22 -2 -18 4', 5, 0.85),
  grape: (): string => {
    // Listed from top to bottom because later grapes cover earlier ones. Neighbours in the top row
    // are about 20 apart with a radius of 13.5, so they overlap by about 7.
    const rows = [
      [-20, -10],
      [0, -12],
      [20, -10],
      [-11, 5],
      [10, 5],
      [0, 20],
    ] as const;
    return (
      stalk('M0 -20V-34') +
      leaf(-4) +
      rows
        .map(
          ([x, y]) =>
            solid(ellipse(x, y, 13.5), slant(P.purple.light, P.purple.base, P.purple.deep), {
              line: 5,
              depth: 5,
            }) + gloss(`M${x - 6} ${y - 3}L${x - 4} ${y - 6}`, 4, 0.9),
        )
        .join('')
    );
  },
  // The two dark tips are loose blocks larger than the ends of the fruit; clipping to the outline
  // gives them their shape.
  banana: (): string =>
    solid(
      'M-30 -20Q-36 -32 -26 -34L-21 -22Q-12 10 26 10Q37 10 37 18Q34 31 10 31Q-24 28 -30 -20Z',
      slant(P.gold.light, P.gold.base, P.gold.dark),
      {
        depth: 7,
        inside:
          area('M-40 -40H-16L-22 -26H-40ZM30 4H44V30H33Z', P.choco.base) +
          line('M-25 -16Q-14 20 26 20', 3, P.gold.dark, 0.7),
      },
    ) + gloss('M-20 0Q-15 10 -7 15', 5, 0.8),
  // The pale and red layers start at y -20, above the slice's top at -14, so the clip leaves no
  // rind along the cut. At the bottom the layers end at 32, 25 and 20, which shows 7 of green and
  // 5 of pale.
  watermelon: (): string =>
    solid('M-38 -14H38Q36 30 0 32Q-36 30 -38 -14Z', P.green.dark, {
      depth: 6,
      inside:
        area('M-34 -20H34Q30 24 0 25Q-30 24 -34 -20Z', '#f1ffcf') +
        area('M-30 -20H30Q26 19 0 20Q-26 19 -30 -20Z', down('#ff8d85', '#f0505a')) +
        [
          [-15, -4],
          [0, -4],
          [15, -4],
          [-8, 8],
          [8, 8],
        ]
          .map(([x, y]) => area(`M${x} ${y! - 4}q4 5 0 7.500q-4 -2.500 0 -7.500Z`, P.ink))
          .join(''),
    }),
} as const;

/** The splash when a knife goes through a fruit. */
export const juice = (colour: string): string => {
  const tone = toneOf(colour);
  // Seven steps of 51.4 degrees come to 359.8, so the drops go once round with nearly even gaps.
  const drops = Array.from({ length: 7 }, (_, i) => {
    // The sine varies the distance between 37 and 47 without random numbers, so a colour gives the
    // same drops each time. Drop 0 lies at 42 and drop 1 at about 38.2.
    const [x, y] = around(i * 51.4 + 26, 42 + 5 * Math.sin(i * 4));
    // The radius cycles through 4, 5.4 and 6.8.
    return solid(ellipse(x, y, 4 + (i % 3) * 1.4), tone.base, { line: 0, depth: 3, light: 0.7 });
  });
  // Its nominal radius of 25 stays inside the ring of drops, which therefore read as flung off the
  // splash.
  const splash = smooth(lumps([0, 0], 25, 25, 10, 7, 2));
  return (
    drops.join('') +
    solid(splash, spot(tone.light, tone.base), { line: 0, depth: 6, light: 0.7 }) +
    gloss('M-15 -5Q-13 -13 -6 -16', 5, 0.8)
  );
};

/** The rim item for a gift. */
export const giftItem = (): string =>
  solid(box(-28, -8, 56, 42, 9), down(P.pink.light, P.pink.base, P.pink.dark), {
    depth: 8,
    inside: area(box(-8, -14, 16, 60), P.gold.base),
  }) +
  solid(box(-33, -20, 66, 18, 8), down(P.pink.light, P.pink.base), {
    depth: 5,
    light: 0.8,
    inside: area(box(-8, -24, 16, 30), P.gold.light),
  }) +
  solid(
    'M0 -20Q-8 -40 -23 -35Q-31 -26 0 -20Q31 -26 23 -35Q8 -40 0 -20Z',
    slant(P.gold.light, P.gold.base, P.gold.dark),
    { line: 5, depth: 4 },
  );

/** The rim item for a trick: a grinning bomb. */
export const trickItem = (): string =>
  line('M14 -22Q20 -36 30 -32', 10) +
  line('M14 -22Q20 -36 30 -32', 4, P.sand.dark) +
  area(star(32, -32, 11, 4.5, 7, 1), P.gold.base) +
  area(star(32, -32, 6, 2.5, 7, 1), '#ffffff') +
  solid(ellipse(-2, 5, 31), slant('#a58fd0', '#5d4a8c', '#3b2c63'), { depth: 8 }) +
  solid(box(4, -27, 18, 12, 4), P.purple.base, { line: 5, depth: 3 }) +
  area('M-19 -5L-6 1Q-8 9 -14 8Q-21 5 -19 -5ZM15 -5L2 1Q4 9 10 8Q17 5 15 -5Z', P.gold.light) +
  area(`${ellipse(-12, 3, 2.5)}${ellipse(8, 3, 2.5)}`, P.ink) +
  solid('M-15 14Q-2 20 11 14Q8 27 -2 27Q-12 27 -15 14Z', '#ffffff', { line: 3, depth: 0, shade: 0 }) +
  gloss('M-24 -6Q-20 -16 -11 -19', 5, 0.7);

/** The rim item for a guess. */
export const guessItem = (): string =>
  solid(box(-31, -31, 62, 62, 14), slant(P.blue.light, P.blue.base, P.blue.dark), {
    depth: 8,
    light: 0.85,
    inside: line(box(-23, -23, 46, 46, 9), 3, '#ffffff', 0.4),
  }) +
  line('M-10 -9Q-9 -18 1 -18Q12 -17 11 -7Q9 0 1 4V7M1 18V18.500', 13) +
  line('M-10 -9Q-9 -18 1 -18Q12 -17 11 -7Q9 0 1 4V7M1 18V18.500', 7, P.gold.light);

/** The flash where a knife hits. */
export const impact = (): string =>
  area(star(0, 0, 58, 26, 9, 2), P.orange.base) +
  area(star(0, 0, 46, 21, 9, 2), P.gold.base) +
  area(star(0, 0, 32, 14, 9, 2), '#fffde8');

/** The flash where a knife hits another knife. */
export const clash = (): string =>
  area(star(0, 0, 56, 12, 8, 1), P.blue.light) +
  area(star(0, 0, 44, 10, 8, 1), '#ffffff') +
  area(ellipse(0, 0, 15), spot('#ffffff', clear(P.blue.light, 0.4)));

/** The hub that a donut turns on. */
export const hub = (tone: Tone = P.wood): string =>
  solid(ellipse(0, 0, 42), slant(tone.light, tone.base, tone.dark), {
    line: 7,
    depth: 8,
    inside: line(`${ellipse(0, 0, 30)}`, 3, tone.deep, 0.4),
  }) +
  solid(ellipse(0, 0, 19), slant(P.gold.light, P.gold.base, P.gold.dark), { line: 5, depth: 5 }) +
  area(star(0, 0, 11, 5.5, 5, 2), P.gold.deep) +
  gloss('M-29 -12Q-25 -24 -14 -29', 5, 0.8);

/** A wooden arm with a rope's end, to hang the hub on. */
export const rope = (): string =>
  solid('M-7 -50H7V50H-7Z', P.sand.dark, {
    line: 5,
    depth: 3,
    inside: [-50, -30, -10, 10, 30, 50]
      .map((y) => line(`M-12 ${y + 8}L12 ${y - 8}`, 5, P.wood.deep, 0.55))
      .join(''),
  });
