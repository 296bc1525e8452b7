import { bush, cloud, fence, hill, many, meadow, rays, sun, tree, Way } from '../bg/nature';
import { day } from '../bg/park';
import { cats } from '../cats/looks';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import type { Look } from '../dogs/look';
import { looks } from '../dogs/looks';
import { heart } from '../icons/signs';
import { paw } from '../icons/wealth';
import {
  area,
  box,
  clear,
  clip,
  down,
  ellipse,
  line,
  P,
  type Picture,
  type Point,
  picture,
  put,
  rounded,
  solid,
  spot,
} from '../kit';

// The house that a family shares. Its roof and its front wall are apart, so that the wall can hold any page.

const way = new Way(360, 1380, 1600, 130);

/** The garden around the house. Most of it shows above the roof and, on tall screens, below the door. */
export function garden(): Picture {
  const { leaf, lawn, sky, wood } = day;
  return picture(
    720,
    1600,
    area('M0 0H720V1600H0Z', down([sky[0]!, 0], [sky[1]!, 20], [sky[2]!, 34])) +
      put(218, 240, sun(day.light)) +
      put(218, 240, `<g opacity=".2">${rays(day.light, 12, 700)}</g>`) +
      hill(
        [
          [0, 420],
          [180, 380],
          [360, 430],
          [560, 370],
          [720, 410],
        ],
        1600,
        down([day.far.light, 0], [day.far.base, 30]),
      ) +
      put(20, 560, tree(leaf), { scale: 1.5 }) +
      put(704, 560, tree(leaf), { scale: 1.6 }) +
      hill(
        [
          [0, 520],
          [240, 508],
          [480, 508],
          [720, 520],
        ],
        1600,
        down([lawn.light, 0], [lawn.base, 30], [lawn.dark, 100]),
      ) +
      put(-14, 1400, fence(7, wood)) +
      put(496, 1400, fence(7, wood)) +
      area(way.shape(), down('#ffefc9', '#f3d198')) +
      meadow(1420, 1590, 26, clear(lawn.dark, 0.75), ['#ffffff', P.pink.light, P.gold.light], way) +
      put(70, 1470, bush(leaf, P.pink.light)) +
      put(650, 1470, bush(leaf, '#ffffff')),
  );
}

const OUTER: readonly Point[] = [
  [2, 316],
  [54, 160],
  [206, 52],
  [514, 52],
  [666, 160],
  [718, 316],
];
const INNER: readonly Point[] = [
  [662, 316],
  [622, 194],
  [496, 104],
  [224, 104],
  [98, 194],
  [58, 316],
];

const tiles = many(5, (row) =>
  many(20, (i) => line(`M${i * 40 + (row % 2) * 20 - 30} ${66 + row * 54}q20 22 40 0`, 4, P.red.deep, 0.5)),
);

/** Friends who look over the balcony's rail. */
const FRIENDS: readonly [x: number, y: number, look: Look, scale: number, turn: number][] = [
  [262, 180, looks.corgi, 0.36, -1],
  [458, 182, cats.ginger, 0.36, 1],
  [360, 172, looks.shiba, 0.4, 0],
];
const heads = FRIENDS.map(([x, y, look, scale, turn]) => {
  const face = head(figure(look, { mood: 'laughing', line: 4.5 / scale }), turn * 0.5);
  return put(x, y, face, { scale, turn: turn * 6 });
}).join('');
const paws = FRIENDS.flatMap(([x, , look]) =>
  [x - 25, x + 25].map(
    (at) =>
      solid(ellipse(at, 224, 13, 11), look.pale, { line: 4, depth: 4 }) +
      line(`M${at - 4} 227v6M${at + 4} 227v6`, 2.5),
  ),
).join('');

const lamp = (x: number): string =>
  area(ellipse(x, 262, 40), spot(clear('#ffe9a0', 0.95), clear('#ffe9a0', 0))) +
  line(`M${x} 226v16`, 4) +
  solid(`M${x - 13} 244H${x + 13}L${x + 9} 276H${x - 9}Z`, down('#fffbe0', '#ffd760'), { line: 4, depth: 3 });

/** Small lights on a string under the gable. */
const lights = (): string =>
  line('M214 130Q360 170 506 130', 3, P.choco.dark) +
  many(9, (i) => {
    const part = (i + 0.5) / 9;
    const [x, y] = [214 + 292 * part, 130 + 80 * part * (1 - part)];
    const tone = [P.gold, P.pink, P.teal][i % 3]!;
    return (
      area(ellipse(x, y + 9, 15), spot(clear(tone.light, 0.8), clear(tone.light, 0))) +
      area(ellipse(x, y + 8, 6), tone.light)
    );
  });

const rail = (): string =>
  many(11, (i) =>
    solid(box(200 + i * 31, 226, 13, 36, 5), down(P.white, P.sand.light), { line: 3.5, depth: 3 }),
  ) + solid(box(182, 222, 356, 18, 9), down(P.white, P.cream), { line: 4.5, depth: 4 });

/** Love goes up in smoke. */
const smoke = (): string =>
  area(ellipse(582, -14, 20, 15) + ellipse(604, -30, 24, 18) + ellipse(570, -26, 12), '#ffffff', 0.8) +
  put(640, -16, heart(P.pink), { scale: 0.36, turn: 14 });

/** The roof with the balcony, on which the family waves. Below it is a board for the family's name. */
export function roof(): Picture {
  const face = rounded(
    [
      [40, 330],
      [86, 180],
      [216, 84],
      [504, 84],
      [634, 180],
      [680, 330],
    ],
    20,
  );
  const door = 'M196 262V176Q196 118 270 118H450Q524 118 524 176V262Z';
  const inside =
    area(door, down('#7a4a34', '#b5764a')) +
    area(ellipse(360, 190, 190, 90), spot(clear('#ffd98a', 0.85), clear('#ffd98a', 0)));
  return picture(
    720,
    400,
    put(
      0,
      50,
      smoke() +
        put(548, 4, solid(box(0, 0, 54, 96, 6), down(P.wood.base, P.wood.dark), { line: 5, depth: 7 })) +
        solid(box(538, -2, 74, 24, 8), P.wood.light, { line: 5, depth: 4 }) +
        solid(face, down('#fff3d6', P.sand.base), {
          line: 0,
          depth: 0,
          inside: many(9, (i) => line(`M40 ${104 + i * 28}H680`, 3, P.sand.dark, 0.45)),
        }) +
        solid(door, '#8d5a3c', { line: 9, depth: 0, shade: 0, light: 0, inside }) +
        clip(door, lights()) +
        heads +
        rail() +
        paws +
        lamp(140) +
        lamp(580) +
        solid(rounded([...OUTER, ...INNER], 22), down(P.red.light, [P.red.base, 45], P.red.dark), {
          line: 6,
          depth: 10,
          inside: tiles,
        }) +
        put(360, 78, paw(P.cream, 1.1)) +
        solid(box(4, 306, 712, 30, 12), down(P.wood.light, P.wood.base), { line: 5, depth: 6 }) +
        line('M196 262v14M524 262v14', 7) +
        solid(box(150, 264, 420, 76, 24), down(P.wood.light, P.wood.base), {
          line: 6,
          depth: 8,
          inside: line('M150 290H570M150 316H570', 3, P.wood.dark, 0.4),
        }) +
        area(box(168, 278, 384, 48, 16), P.cream, 0.92) +
        many(2, (i) => put(150 + i * 420, 302, heart(), { scale: 0.44, turn: i ? 12 : -12 })),
    ),
  );
}

/** The front wall between two posts, of any size. */
export function wall(): Picture {
  const post = (x: number) =>
    solid(box(x, -20, 24, 260, 6), down(P.wood.light, P.wood.base), { line: 4.5, depth: 5 });
  return picture(
    200,
    200,
    `<svg width="200" height="200">${
      area(box(6, -10, 188, 200), P.cream) +
      post(3) +
      post(173) +
      solid(box(-4, 176, 208, 22, 8), down(P.grey.light, P.grey.base), { line: 4.5, depth: 5 })
    }</svg>`,
    '20,32,30,32',
  );
}

/** A cloud that drifts over the house. */
export const drifting = (): Picture => picture(230, 110, put(115, 74, cloud()));
