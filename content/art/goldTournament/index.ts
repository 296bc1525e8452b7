/*
 * Composes two scenes, a wide podium banner and a cup of bones, and exports them as one PNG set.
 * Each scene joins SVG strings, and the order of joining is the paint order: backdrop first, then
 * steps, then the figures that stand on them. Scattered details take their places from index
 * arithmetic. The set receives the scenes as functions, while the numerals and the confetti are
 * strings built once on load.
 */
import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { many } from '../bg/nature';
import { looks } from '../dogs/looks';
import { trophy } from '../icons/gifts';
import { bones, coin } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  down,
  ellipse,
  P,
  type Picture,
  picture,
  put,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';

/**
 * The podium's other coordinates are literals fitted to this size, such as 306 for the middle of
 * 612, so a new size means moving them too.
 */
const [WIDTH, HEIGHT] = [612, 260];

/** A huge donut that rises like the sun. */
const donut = (): string =>
  solid(ellipse(0, 0, 150), down(P.sand.light, P.sand.dark), { line: 6, depth: 12 }) +
  solid(ellipse(0, 0, 132), slant(P.pink.light, P.pink.base, P.pink.dark), {
    line: 0,
    depth: 10,
    light: 0.6,
  }) +
  many(22, (i) => {
    // Steps of 137.5 degrees keep neighbouring sprinkles apart. The reach runs from 76 to 119, so
    // a sprinkle 18 long stays between the hole at 46 and the icing's edge at 132. For i = 1 the
    // angle is 137.5 and the reach 105.
    const [angle, reach] = [i * 137.5, 76 + ((i * 29) % 44)];
    const [x, y] = [Math.cos((angle * Math.PI) / 180) * reach, Math.sin((angle * Math.PI) / 180) * reach];
    const fill = [P.gold.light, P.sky.light, P.white, P.green.light][i % 4]!;
    return put(x, y, area(box(-9, -3, 18, 6, 3), fill), { turn: angle * 2 });
  }) +
  solid(ellipse(0, 0, 46), '#6b3f9c', { line: 5, depth: 0 });

/**
 * `x` is the middle of the step. The height of 300 - top puts every foot at y 300, below the
 * banner's 260, so the rounded lower corners fall outside the picture. The dogs' y values in
 * `podium` are each 4 more than their step's top, 172 for 168, so move both together.
 */
const step = (x: number, top: number, tone: Tone, place: string): string =>
  solid(box(x - 74, top, 148, 300 - top, 10), down(tone.light, tone.base, tone.dark), {
    line: 5,
    depth: 10,
  }) +
  put(x, top + 36, solid(star(0, 0, 22, 15, 10, 3), down(P.gold.light, P.gold.base), { line: 4, depth: 3 })) +
  `<g transform="translate(${x} ${top + 36})">${place}</g>`;

/** The numbers 1 to 3 as strokes. */
const numbers = [
  'M-5 -6L1 -11V10',
  'M-7 -6Q0 -15 7 -6Q8 0 -7 10H8',
  'M-7 -9Q7 -13 5 -4Q3 0 -2 -1Q8 0 7 6Q2 14 -8 8',
].map(
  (way) =>
    `<path d="${way}" fill="none" stroke="${P.ink}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
) as [string, string, string];

/**
 * The remainders keep x within 14 to 603 and y within 8 to 137, inside the banner's width and
 * above the steps. Piece 4 lands at 116, 122.
 */
const confetti = many(34, (i) => {
  const fill = [P.gold.light, P.pink.light, P.sky.light, P.green.light, P.white][i % 5]!;
  return put(14 + ((i * 173) % 590), 8 + ((i * 61) % 130), area(box(-5, -3, 10, 6, 2), fill, 0.9), {
    turn: i * 47,
  });
});

/** The three best dogs on the podium, below a donut as big as the sun. */
const podium = (): Picture =>
  banner(
    WIDTH,
    HEIGHT,
    down('#41256f', '#8a3f97', '#f0748f', '#ffc37d'),
    sparkles(WIDTH, 130, 16, '#fff3c4') +
      put(306, 128, sunburst(0, 0, 200)) +
      put(306, 132, donut()) +
      confetti +
      step(150, 196, P.steel, numbers[1]) +
      step(462, 206, P.orange, numbers[2]) +
      step(306, 168, P.gold, numbers[0]) +
      dog(150, 200, looks.husky, 0.3) +
      dog(462, 210, looks.corgi, 0.29) +
      dog(306, 172, looks.shiba, 0.33) +
      put(52, 216, trophy(), { scale: 1, turn: -8 }) +
      put(562, 222, trophy(), { scale: 0.9, turn: 8 }),
  );

/**
 * Offsets from the cup's origin, which `cup` shrinks by 0.85 and 0.86: -62, -96 becomes -52.7,
 * -82.56. Later bones cover earlier ones, and the trophy covers them all.
 */
const BONES: readonly [x: number, y: number, turn: number, bone: string][] = [
  [-62, -96, -58, bones.white],
  [60, -100, 50, bones.yellow],
  [-22, -128, -96, bones.rainbow],
  [26, -126, -70, bones.golden],
  [0, -92, 8, bones.yellow],
];

/** The cup, full of bones. */
const cup = (): Picture =>
  picture(
    280,
    252,
    put(
      140,
      150,
      BONES.map(([x, y, turn, bone]) => put(x * 0.85, y * 0.86, bone, { scale: 1.1, turn })).join('') +
        put(0, 10, trophy(), { scale: 2 }) +
        put(-92, 70, coin(), { scale: 0.6, turn: -12 }) +
        put(94, 72, coin(), { scale: 0.54, turn: 16 }),
    ),
  );

/** The gold tournament's pages. */
export default artSet({ name: 'goldTournament', files: 'png', pictures: { podium, cup } });
