/*
 * Draws icons of buildings, people and lists as strings of SVG markup around a central origin.
 * Shapes are joined with `+` and painted in that order, so a later part covers an earlier one and
 * moving a term changes what is in front. `solid` cuts shading and `inside` to a shape, then lays
 * the outline on top. Gradient fills are mere `url(#...)` references, so the finished string must
 * go through `definitions` to get them.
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
import { bone, paw } from './wealth';

export const home = (): string =>
  solid(box(-28, -6, 56, 42, 6), down(P.cream, P.sand.base), { depth: 7 }) +
  solid('M-10 36V16Q-10 5 0 5Q10 5 10 16V36Z', down(P.choco.light, P.choco.base), { line: 5, depth: 4 }) +
  solid(
    rounded(
      [
        [0, -40],
        [43, -2],
        [34, 7],
        [0, -20],
        [-34, 7],
        [-43, -2],
      ],
      6,
    ),
    down(P.red.light, P.red.base, P.red.dark),
    { depth: 6 },
  ) +
  area(`M-28 0L0 -22L28 0V3L0 -14L-28 3Z`, P.ink, 0.18) +
  gloss('M-25 -11L-14 -21', 5, 0.9);

/** A house with two wings, columns and a dome. */
export const mansion = (): string =>
  solid(box(-42, 0, 84, 36, 4), down('#ffffff', P.sand.base), { depth: 7 }) +
  area(`${box(-34, 10, 11, 14, 4)}${box(23, 10, 11, 14, 4)}`, P.blue.dark) +
  solid('M-22 -4Q-20 -34 0 -36Q20 -34 22 -4Z', down(P.red.light, P.red.dark), { line: 6, depth: 5 }) +
  solid(box(-22, -6, 44, 42, 3), down('#ffffff', P.sand.light), { line: 6, depth: 5 }) +
  area(box(-6, 10, 12, 26, 5), P.choco.base) +
  line('M-14 2V30M14 2V30', 5, P.sand.dark);

/** A kennel with a bone above its door. */
export const kennel = (): string =>
  solid('M-30 -4L0 -28L30 -4V37H-30Z', down(P.wood.light, P.wood.base), {
    depth: 7,
    inside: line('M-34 8H34M-34 22H34', 3, P.wood.dark, 0.6),
  }) +
  solid('M-16 37V18Q-16 2 0 2Q16 2 16 18V37Z', down('#3f2016', P.choco.dark), {
    line: 5,
    shade: 0,
    light: 0,
  }) +
  solid(
    rounded(
      [
        [0, -41],
        [43, -7],
        [35, 4],
        [0, -22],
        [-35, 4],
        [-43, -7],
      ],
      6,
    ),
    down(P.teal.light, P.teal.base, P.teal.dark),
    { depth: 6 },
  ) +
  put(0, -9, bone(), { scale: 0.34, turn: 35 });

export function shop(): string {
  // Five stripes, 16 wide, fill x = -40 to 40. Even indexes are red, so both outer stripes match
  // the awning's own fill, which shows in the last unit out to x = 41.
  const stripes = [-40, -24, -8, 8, 24].map((x, i) =>
    area(`M${x} -40H${x + 16}V-12Q${x + 8} 2 ${x} -12Z`, i % 2 ? '#fffaf0' : P.red.base),
  );
  const awning =
    'M-32 -36H32Q36 -36 37 -32L41 -12Q40 -3 32 -3Q25 -3 24 -9Q23 -2 16 -2Q9 -2 8 -9Q7 -2 0 -2Q-7 -2 -8 -9Q-9 -2 -16 -2Q-23 -2 -24 -9Q-25 -3 -32 -3Q-40 -3 -41 -12L-37 -32Q-36 -36 -32 -36Z';
  // The awning is painted last to hide the wall's top edge at y = -14. The window's `depth: 0`
  // still leaves a rim light 2.5 wide; only `light: 0` would remove it.
  return (
    solid(box(-33, -14, 66, 51, 6), down(P.cream, P.sand.base), { depth: 7 }) +
    solid(box(-25, 6, 24, 20, 5), slant(P.sky.light, P.sky.dark), { line: 5, depth: 0, shade: 0 }) +
    solid(box(8, 6, 18, 31, 5), down(P.green.base, P.green.dark), { line: 5, depth: 4 }) +
    solid(awning, P.red.base, { inside: stripes.join(''), depth: 7, light: 0.6 })
  );
}

/**
 * The cloth starts at the pole's right edge, x = -31 + 9 = -22. `T` mirrors the previous control
 * point: (0, -44) about (14, -34) gives (28, -24), so the upper edge dips after its rise.
 */
export const flag = (tone: Tone = P.red): string =>
  solid(box(-31, -40, 9, 80, 4), down(P.wood.light, P.wood.dark), { line: 5, depth: 3 }) +
  solid(
    'M-22 -34Q0 -44 14 -34T40 -34L33 -13L40 10Q28 14 12 8T-22 10Z',
    slant(tone.light, tone.base, tone.dark),
    { depth: 8 },
  ) +
  put(5, -14, paw('#ffffff', 0.8));

/**
 * The flap must follow the two seams, because it hides their inner ends at y = 1.
 */
export const mail = (): string =>
  solid(box(-40, -27, 80, 56, 11), down('#ffffff', P.sand.base), { depth: 8 }) +
  line('M-34 23L-10 1M34 23L10 1', 4, P.sand.deep) +
  solid('M-36 -26Q-40 -26 -36 -20L-6 5Q0 9 6 5L36 -20Q40 -26 36 -26Z', down('#ffffff', P.cream), {
    line: 5,
    depth: 5,
  }) +
  solid('M0 9Q-17 -2 -11 -11Q-4 -16 0 -8Q4 -16 11 -11Q17 -2 0 9Z', slant(P.red.light, P.red.base), {
    line: 4.5,
    depth: 3,
  });

/** A player: round head, fringe, two eyes and a smile. */
const bust = (tone: Tone, hair: string): string =>
  solid('M-27 35Q-28 9 0 9Q28 9 27 35Z', slant(tone.light, tone.base, tone.dark), { depth: 7 }) +
  solid(ellipse(0, -9, 21, 20), '#ffe3c8', {
    depth: 5,
    shade: 0.12,
    inside: area('M-26 -36H26V-8Q22 -12 18 -20Q4 -12 -8 -20Q-14 -12 -26 -8Z', hair),
  }) +
  area(`${ellipse(-7.5, -6, 2.6, 3.4)}${ellipse(7.5, -6, 2.6, 3.4)}`, P.eye) +
  line('M-4 2Q0 5.500 4 2', 2.6, P.eye) +
  area(`${ellipse(-13, 0, 3, 2)}${ellipse(13, 0, 3, 2)}`, P.blush);

/**
 * The pink bust stands behind, and its scale also thins its outlines, from 6 to about 5.2. Both
 * busts yield the same clip ids, as these derive from the path alone; the clip paths are identical
 * and follow the group that uses them, so each head is still cut correctly.
 */
export const friends = (): string =>
  put(15, -4, bust(P.pink, P.choco.base), { scale: 0.86 }) + put(-13, 3, bust(P.blue, P.orange.dark));

export const friendAdd = (): string =>
  put(-8, 0, bust(P.blue, P.orange.dark)) +
  solid(ellipse(24, 20, 17), down(P.green.light, P.green.dark), { line: 5, depth: 4 }) +
  line('M24 11V29M15 20H33', 6.5, '#ffffff');

export const chat = (): string =>
  solid(
    'M10 -14H30Q42 -14 42 -2V12Q42 24 32 24Q34 32 38 36Q24 34 18 24H4Z',
    down(P.gold.light, P.gold.base),
    { line: 5, depth: 5 },
  ) +
  solid(
    'M-24 -36H12Q28 -36 28 -20V-6Q28 10 12 10H-12Q-18 22 -34 22Q-28 16 -28 10Q-40 8 -40 -6V-20Q-40 -36 -24 -36Z',
    down('#ffffff', '#e6f6ff'),
    {
      depth: 7,
    },
  ) +
  area(`${ellipse(-21, -13, 5)}${ellipse(-6, -13, 5)}${ellipse(9, -13, 5)}`, P.blue.base);

/**
 * The header is drawn out to x = 40, past the page's 34, and `inside` trims it to the rounded
 * corners. Rings and tick are stroked twice, in ink and then narrower in colour: 11 and 4 leave a
 * rim of 3.5 on each side.
 */
export const calendar = (): string =>
  solid(box(-34, -30, 68, 66, 12), down('#ffffff', P.sand.light), {
    depth: 7,
    inside:
      area('M-40 -40H40V-9H-40Z', down(P.red.light, P.red.base)) +
      area('M-40 -9H40V-5H-40Z', P.red.deep, 0.4),
  }) +
  line('M-16 -38V-25M16 -38V-25', 11) +
  line('M-16 -38V-25M16 -38V-25', 4, P.steel.base) +
  area(`${box(-24, 3, 11, 10, 3)}${box(-6, 3, 11, 10, 3)}${box(-24, 18, 11, 10, 3)}`, P.sand.dark) +
  line('M-2 20L6 28L23 9', 12) +
  line('M-2 20L6 28L23 9', 6, P.green.base);

/**
 * Each tick starts at the y of its row, -9, 6 or 21, so rows and ticks must move together.
 */
export const tasks = (): string =>
  solid(box(-31, -33, 62, 71, 11), down(P.wood.light, P.wood.dark), { depth: 6 }) +
  solid(box(-23, -24, 46, 54, 6), down('#ffffff', P.cream), { line: 0, depth: 3 }) +
  line('M-1 -9H15M-1 6H15M-1 21H15', 5, P.sand.dark) +
  line('M-16 -9L-12 -5L-7 -13M-16 6L-12 10L-7 2M-16 21L-12 25L-7 17', 5, P.green.dark) +
  solid(box(-15, -41, 30, 15, 7), down(P.steel.light, P.steel.dark), { line: 5, depth: 4 });

/**
 * The three steps end at y = 36 (2 + 34, 10 + 26, -14 + 50), so a new height needs a new top. The
 * middle one is painted last and overlaps each neighbour by one unit.
 */
export const rank = (): string =>
  solid(box(-40, 2, 27, 34, 5), down(P.steel.light, P.steel.dark), { line: 5, depth: 5 }) +
  solid(box(13, 10, 27, 26, 5), down(P.wood.light, P.wood.dark), { line: 5, depth: 5 }) +
  solid(box(-14, -14, 28, 50, 5), down(P.gold.light, P.gold.dark), { depth: 6 }) +
  solid(star(0, -27, 16, 8, 5, 4), slant(P.gold.light, P.gold.base), { line: 5, depth: 4 }) +
  line('M-2 3L2 0V18', 9) +
  line('M-2 3L2 0V18', 4.5, '#ffffff');
