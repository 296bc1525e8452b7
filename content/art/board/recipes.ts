/*
 * Builds six round treats as SVG strings centred on the origin. Five pass donut a dough, a glaze,
 * a seed and up to two layers: inside is clipped to the glaze, while topping lies over it
 * unclipped. The biscuit stacks its own layers instead. Scattered pieces come from strew, which
 * hands a callback the piece's index; remainders of that index, not random numbers, pick the
 * colour, shape or size.
 */
import {
  area,
  around,
  box,
  clear,
  ellipse,
  gloss,
  hole,
  line,
  P,
  put,
  rounded,
  slant,
  smooth,
  solid,
  spot,
  star,
  toneOf,
} from '../kit';
import { donut, HOLE, shaded, strew, swell } from './ring';

/**
 * Centred on the origin, because strew turns each piece about that point before moving it into
 * place.
 */
export const sprinkle = (colour: string): string =>
  shaded(box(-10, -4, 20, 8, 4), colour, 0.3) + gloss('M-5 -1.500H3', 2, 0.6);

const bright = [P.gold.base, P.sky.base, '#ffffff', P.green.base, P.red.base, P.purple.base];

/** A zigzag of icing over the whole ring. */
function drizzle(colour: string, width: number): string {
  // 45 steps of 8 degrees make one full turn. Even steps sit at radius 133 and odd ones at 78,
  // both within the glaze's nominal 66 to 146.
  const turns = Array.from({ length: 45 }, (_, i) =>
    around(i * 8, i % 2 ? 78 : 133)
      .map(Math.round)
      .join(' '),
  );
  const d = `M${turns.join('L')}Z`;
  // The shadow is the same path moved by 1.5 and 3, and it must come first so that the coloured
  // line covers most of it.
  return `<g transform="translate(1.500 3)">${line(d, width, P.ink, 0.25)}</g>${line(d, width, colour)}`;
}

/**
 * The remainder has to match the length of bright: with fewer than six colours, some sprinkles
 * would get undefined as their fill.
 */
export const strawberry = (): string =>
  donut({ dough: P.dough, glaze: P.pink, seed: 0, topping: strew(38, (i) => sprinkle(bright[i % 6]!)) });

/**
 * Indices divisible by 3 give a plain chunk and the others a nut with a crease, so the 24 pieces
 * on the chocolate donut are 8 chunks and 16 nuts.
 */
const nut = (i: number): string =>
  i % 3
    ? solid('M0 -13Q11 -2 7 8Q0 15 -7 8Q-11 -2 0 -13Z', slant(P.sand.light, P.dough.base), {
        line: 3,
        depth: 3,
      }) + line('M0 -6V6', 2, P.dough.deep, 0.6)
    : shaded(
        rounded(
          [
            [-5, -5],
            [6, -4],
            [4, 6],
            [-5, 5],
          ],
          2,
        ),
        P.dough.light,
      );

export const chocolate = (): string =>
  donut({
    dough: P.dough,
    glaze: P.choco,
    seed: 3,
    inside: drizzle(P.sand.light, 6),
    topping: strew(24, nut, 90, 128),
    shine: 0.55,
  });

const leafDrop = solid('M0 -17Q14 -8 9 8Q0 18 -9 8Q-14 -8 0 -17Z', slant(P.green.base, P.green.deep), {
  line: 3,
  depth: 3,
  inside: line('M0 -12V14', 2, P.green.light),
});

/**
 * The specks reach out to radius 145, almost the glaze's nominal edge, so they go inside, where
 * the icing clips them. Leaves and white ovals stay between 92 and 126 because nothing clips a
 * topping.
 */
export const matcha = (): string =>
  donut({
    dough: toneOf('#d8b877'),
    glaze: toneOf('#9cc763'),
    seed: 5,
    inside: strew(90, (i) => area(ellipse(0, 0, 1.6 + (i % 3)), '#5f9440', 0.7), 76, 145),
    topping: strew(
      17,
      (i) =>
        i % 2 ? leafDrop : solid(ellipse(0, 0, 8, 7), slant('#ffffff', '#ffe9ef'), { line: 3, depth: 3 }),
      92,
      126,
    ),
  });

/** Bands that wind outwards from the hole. */
export function swirl(colour: string, arms: number): string {
  const arm = Array.from({ length: 13 }, (_, i) => around(i * 9, 52 + i * 9));
  // With 9 arms a band is 180 / 9 = 20 degrees wide at radius 52 and 20 - 7.2 = 12.8 degrees wide
  // at radius 160. The points are reversed so that the outline runs out along arm and back along
  // edge; otherwise it would cross itself.
  const edge = Array.from({ length: 13 }, (_, i) =>
    around(i * 9 + 180 / arms - i * 0.6, 52 + i * 9),
  ).reverse();
  const d = `M${[...arm, ...edge].map((point) => point.map(Math.round).join(' ')).join('L')}Z`;
  return Array.from({ length: arms }, (_, i) => put(0, 0, area(d, colour), { turn: (i * 360) / arms })).join(
    '',
  );
}

const berry =
  solid(ellipse(0, 0, 13), slant('#8fa8ff', '#4c62d1', '#32409a'), { line: 4, depth: 4 }) +
  area(star(0, 0, 6, 2.5, 5, 1), '#2a3585') +
  gloss('M-7 -4L-5 -7', 3, 0.9);

export const blueberry = (): string =>
  donut({
    dough: P.dough,
    glaze: toneOf('#8d7cf0'),
    seed: 8,
    inside: swirl(clear('#ffffff', 0.6), 9),
    topping: strew(10, () => berry, 96, 126, 20),
  });

export function rainbow(): string {
  const bands = ['#ff8f8f', '#ffb970', '#ffe57a', '#a5e887', '#86d5fb', '#b9a2fb'];
  // Full discs, not rings: the radii fall from 160 to 77.5 in steps of 16.5, and each disc covers
  // the middle of the one before. Painted in the opposite order, only the largest would show.
  const rings = bands.map((colour, i) => area(ellipse(0, 0, 160 - i * 16.5), colour)).join('');
  const cloud = solid(
    'M-16 8Q-25 6 -20 -3Q-16 -10 -9 -7Q-2 -17 7 -9Q17 -12 19 -2Q23 8 14 8Z',
    slant('#ffffff', '#dcecff'),
    { line: 3.5, depth: 4 },
  );
  return donut({
    dough: toneOf('#f7c4d8'),
    glaze: P.pink,
    seed: 11,
    inside: rings,
    topping: strew(
      13,
      (i) => (i % 2 ? cloud : shaded(star(0, 0, 13, 6.5, 5, 3), '#fffbe0', 0.35)),
      92,
      126,
      50,
    ),
  });
}

/** A jam biscuit: scalloped edge, pricked dough, a window of red jam. */
export function cookie(): string {
  // The 36 points alternate between 172 and 161, which makes 18 scallops. The count must stay even
  // for the pattern to meet itself, and 172 equals the donuts' RADIUS.
  const edge = smooth(
    Array.from({ length: 36 }, (_, i) => around(i * 10, i % 2 ? 161 : 172)),
    0.2,
  );
  const crust = toneOf('#e9b06a');
  const chip = (i: number): string =>
    i % 3
      ? solid(
          rounded(
            [
              [-10, -8],
              [9, -10],
              [11, 7],
              [-7, 10],
            ],
            6,
          ),
          slant(P.choco.light, P.choco.dark),
          { line: 3.5, depth: 3 },
        )
      : shaded(ellipse(0, 0, 3.5), crust.deep, 0);
  const jam = ellipse(0, 0, 78) + hole(0, 0, HOLE);
  // Crust, chips, jam and gloss are stacked in that order. The chips' centres keep between 98 and
  // 140, clear of the jam, which ends at 78.
  return (
    solid(edge + hole(0, 0, HOLE), swell(crust), {
      line: 8,
      depth: 0,
      shade: 0,
      light: 0,
      inside:
        strew(70, (i) => area(ellipse(0, 0, 2 + (i % 3)), i % 2 ? crust.light : crust.dark, 0.6), 84, 165) +
        line(ellipse(0, 0, 148), 3, crust.deep, 0.4),
    }) +
    strew(26, chip, 98, 140, 10) +
    solid(jam, spot([P.red.deep, 55], [P.red.base, 80], [P.red.light, 95]), {
      line: 5,
      depth: 0,
      shade: 0,
      light: 0.35,
    }) +
    gloss(`M${around(-70, 64).join(' ')}A64 64 0 0 1 ${around(-15, 64).join(' ')}`, 7, 0.8)
  );
}
