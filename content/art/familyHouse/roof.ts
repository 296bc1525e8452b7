/*
 * Draws the loft of the house in layers that can be stacked: the roof with its open door, the
 * friends' heads, and the balcony that hides their lower edge. Roof and balcony share one set of
 * coordinates, 720 wide with its middle at 360. The roof moves them down by 50, and the balcony
 * moves them by -125 -204 to fit its smaller picture. FRIENDS feeds both the heads and the paws on
 * the rail, so the two agree in look and order.
 */
import { many } from '../bg/nature';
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
  centred,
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

/**
 * Runs from left to right, while INNER runs back from right to left. Joined in that order they
 * make one closed band with eaves 56 wide; if both ran the same way, the outline would cross
 * itself.
 */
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

/**
 * Odd rows shift by 20, half a tile. The start at -30 lets both kinds of row cover the full width.
 */
const tiles = (): string =>
  many(5, (row) =>
    many(20, (i) => line(`M${i * 40 + (row % 2) * 20 - 30} ${66 + row * 54}q20 22 40 0`, 4, P.red.deep, 0.5)),
  );

/** Friends who look over the balcony's rail, as the page shows them. */
const FRIENDS: readonly [x: number, look: Look, scale: number, turn: number][] = [
  [262, looks.corgi, 0.36, -1],
  [458, cats.ginger, 0.36, 1],
  [360, looks.shiba, 0.4, 0],
];
/**
 * A pair for each friend, 25 to either side of x. They sit at 224 on the rail's upper bar, so
 * balcony has to draw them after the rail. The x is read only here, as a head is centred in its
 * own picture.
 */
const paws = (): string =>
  FRIENDS.flatMap(([x, look]) =>
    [x - 25, x + 25].map(
      (at) =>
        solid(ellipse(at, 224, 13, 11), look.pale, { line: 4, depth: 4 }) +
        line(`M${at - 4} 227v6M${at + 4} 227v6`, 2.5),
    ),
  ).join('');

/** The head of one of the friends, who bob behind the rail. */
export const friend = (index: number) => (): Picture => {
  // The index must be 0 to 2. Any other fails here, when the picture is drawn, and not when friend
  // is called.
  const [, look, scale, turn] = FRIENDS[index]!;
  // Dividing by the scale keeps the outline at 4.5 once put has scaled the head: 4.5 / 0.36 =
  // 12.5, and back again.
  const face = head(figure(look, { mood: 'laughing', line: 4.5 / scale }), turn * 0.5);
  return centred(130, 130, put(0, 6, face, { scale, turn: turn * 6 }));
};

const lamp = (x: number): string =>
  area(ellipse(x, 262, 40), spot(clear('#ffe9a0', 0.95), clear('#ffe9a0', 0))) +
  line(`M${x} 226v16`, 4) +
  solid(`M${x - 13} 244H${x + 13}L${x + 9} 276H${x - 9}Z`, down('#fffbe0', '#ffd760'), { line: 4, depth: 3 });

/** Small lights on a string under the gable. */
const lights = (): string =>
  line('M214 130Q360 170 506 130', 3, P.choco.dark) +
  many(9, (i) => {
    // The half step puts each light in the middle of its ninth, so none hangs at an end of the
    // string.
    const part = (i + 0.5) / 9;
    // Follows the curve of the string above, whose control point is 360 170. That point lies
    // halfway across, so x grows evenly, and y sags by 80 * part * (1 - part). Light 4 has part
    // 0.5 and hangs at 360 150. A change to the string needs one here too.
    const [x, y] = [214 + 292 * part, 130 + 80 * part * (1 - part)];
    const tone = [P.gold, P.pink, P.teal][i % 3]!;
    return (
      area(ellipse(x, y + 9, 15), spot(clear(tone.light, 0.8), clear(tone.light, 0))) +
      area(ellipse(x, y + 8, 6), tone.light)
    );
  });

/**
 * The bar comes after the posts so that it covers their tops.
 */
const rail = (): string =>
  many(11, (i) =>
    solid(box(200 + i * 31, 226, 13, 36, 5), down(P.white, P.sand.light), { line: 3.5, depth: 3 }),
  ) + solid(box(182, 222, 356, 18, 9), down(P.white, P.cream), { line: 4.5, depth: 4 });

/** Love goes up in smoke. */
const smoke = (): string =>
  area(ellipse(582, -14, 20, 15) + ellipse(604, -30, 24, 18) + ellipse(570, -26, 12), '#ffffff', 0.8) +
  put(640, -16, heart(P.pink), { scale: 0.36, turn: 14 });

/** The roof and the open loft. */
export function roof(): Picture {
  // Its edges lie between OUTER and INNER, and the beam covers its foot. The roof band hides the
  // border, which is why the face has no outline.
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
  // One path for the opening, its inside and the clip that keeps the lights within it.
  const door = 'M196 262V176Q196 118 270 118H450Q524 118 524 176V262Z';
  const inside =
    area(door, down('#7a4a34', '#b5764a')) +
    area(ellipse(360, 190, 190, 90), spot(clear('#ffd98a', 0.85), clear('#ffd98a', 0)));
  // The smoke rises to -48, so the shift of 50 is what keeps it in the picture.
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
        lamp(140) +
        lamp(580) +
        solid(rounded([...OUTER, ...INNER], 22), down(P.red.light, [P.red.base, 45], P.red.dark), {
          line: 6,
          depth: 10,
          inside: tiles(),
        }) +
        put(360, 78, paw(P.cream, 1.1)) +
        solid(box(4, 306, 712, 30, 12), down(P.wood.light, P.wood.base), { line: 5, depth: 6 }),
    ),
  );
}

/** The rail of the loft, and below it the board for the family's name. */
export const balcony = (): Picture =>
  picture(
    470,
    150,
    put(
      -125,
      -204,
      rail() +
        paws() +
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
