/*
 * Builds the dogs' room as one SVG string, 720 by 1560 units, from small helpers for the window,
 * curtains, shelves, pictures, bunting and rug. Most helpers draw around their own origin, and
 * room() places them. Wall, skirting and floorboards meet at the shared height FLOOR. The strings
 * are joined from back to front, so furniture covers the wall pattern and the rug covers the
 * boards.
 */
import { trophy } from '../icons/gifts';
import { bone, paw } from '../icons/wealth';
import {
  area,
  blurred,
  box,
  clear,
  down,
  ellipse,
  hole,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  rounded,
  slant,
  spot,
  type Tone,
} from '../kit';
import { cloud, many, soft } from './nature';

/**
 * The y at which the wall ends and the floor begins. Wall stripes, panelling, skirting, boards and
 * the patch of light are measured from it, but the window, shelves and rug have fixed positions.
 */
const FLOOR = 690;

/** Floorboards that run towards the viewer. */
const planks = (wood: Tone): string =>
  area(
    `M0 ${FLOOR}H720V1560H0Z`,
    down([mix(wood.base, wood.dark, 0.35), 0], [wood.base, 12], [wood.light, 100]),
  ) +
  many(13, (i) => {
    // The gaps between boards are 62 units apart at the wall and 2.3 times that at the bottom
    // edge, so they fan out from the middle, x 360.
    const x = (i - 6) * 62;
    return line(`M${360 + x} ${FLOOR}L${360 + x * 2.3} 1560`, 3.5, wood.dark, 0.5);
  }) +
  many(26, (i) => {
    // Steps of 5 modulo 12 visit the twelve boards in a scattered order before repeating, so the
    // joints do not form a staircase.
    const board = (i * 5) % 12;
    const y = FLOOR + 40 + ((i * 173) % 820);
    // Grows from 1 at the wall to 2.3 at the bottom, the same factor as the long lines, so a joint
    // spans exactly one board. For i = 1, board is 5, y is 903 and near is about 1.32: the joint
    // runs from x 278 to 360.
    const near = 1 + (1.3 * (y - FLOOR)) / (1560 - FLOOR);
    const x = 360 + (board - 6) * 62 * near;
    return line(`M${x} ${y}h${62 * near}`, 3, wood.dark, 0.45);
  }) +
  area(`M0 ${FLOOR}H720V${FLOOR + 46}H0Z`, down(clear('#6b3a22', 0.4), clear('#6b3a22', 0)));

/**
 * Centred on the origin. The bars come after the sky, clouds and hills so that they cross them,
 * and the sill comes last to cover the foot of the frame.
 */
const pane = (): string =>
  area(box(-98, -128, 196, 256, 98), '#ffffff') +
  area(box(-84, -114, 168, 228, 84), down('#6fc8f5', '#c9f0fd')) +
  `<g transform="translate(-14 -40)">${put(0, 0, cloud(), { scale: 0.5 })}</g>` +
  put(56, 8, cloud(), { scale: 0.34 }) +
  area('M-84 62Q-40 30 10 56T84 48V114H-84Z', P.green.base) +
  area('M-84 84Q-20 62 84 86V114H-84Z', P.green.light) +
  line('M0 -114V114M-84 8H84', 9, '#ffffff') +
  line('M-60 -70L-20 -96M-64 -40L10 -90', 8, '#ffffff', 0.35) +
  soft(box(-112, 116, 224, 24, 10), down('#ffffff', '#f1d7b4'), 6);

/**
 * Hangs from y 0 and spreads to the right of x 0. The room mirrors a second one, and the starts at
 * 232 and 488 lie equally far from the window's middle at 360. The tie sits at the narrowest part.
 */
const curtain = (tone: Tone): string =>
  soft('M0 0H96Q84 90 40 160Q22 190 30 260H0Z', slant(tone.light, tone.base, tone.dark), 10) +
  line('M24 8Q22 100 12 170M50 8Q46 90 22 160M74 8Q66 84 32 150', 4, tone.dark, 0.4) +
  soft(box(-4, 150, 52, 18, 9), P.gold.base, 4);

/**
 * The content is painted last and is not clipped here, so it must fit the 76 by 72 opening around
 * the origin. The turn applies to shadow, frame and content together.
 */
const photo = (tone: Tone, turn: number, content: string): string =>
  put(
    0,
    0,
    area(box(-50, -40, 100, 96, 12), clear('#6b3a22', 0.2)) +
      soft(box(-50, -48, 100, 96, 12), down(tone.light, tone.base), 6) +
      area(box(-38, -36, 76, 72, 6), P.cream) +
      content,
    { turn },
  );

/**
 * The shelf's top is at y 0, so whatever stands on it is drawn upwards into negative y and ends at
 * 0.
 */
const board = (): string =>
  area(box(-96, 12, 192, 16, 4), clear('#6b3a22', 0.2)) +
  soft(box(-96, 0, 192, 16, 6), down(P.wood.light, P.wood.base), 5);

/**
 * The ball has its centre at -22 and radius 22, so it just touches the shelf. The five leaves
 * share one root at the pot's rim and fan from -52 to 52 degrees in steps of 26.
 */
const toys = (): string =>
  board() +
  soft(ellipse(-62, -22, 22), slant(P.red.light, P.red.base, P.red.dark), 8) +
  area('M-84 -22Q-62 -10 -40 -22V-16Q-62 -4 -84 -16Z', '#ffffff') +
  put(0, -22, bone(), { scale: 0.62 }) +
  soft('M42 0L46 -42H78L82 0Z', down(P.teal.light, P.teal.base), 7) +
  many(5, (i) =>
    put(62, -40, soft('M0 4Q-12 -26 0 -50Q12 -26 0 4Z', down(P.green.light, P.green.dark), 5), {
      turn: i * 26 - 52,
    }),
  );

/**
 * Books are 18 wide and 19 apart, which leaves a gap of 1. Odd ones start 9 lower and are 9
 * shorter, so their feet still meet the shelf.
 */
const books = (): string =>
  board() +
  [P.blue, P.red, P.gold, P.green]
    .map(({ light, base }, i) =>
      soft(box(-86 + i * 19, -58 + (i % 2) * 9, 18, 58 - (i % 2) * 9, 4), down(light, base), 5),
    )
    .join('') +
  put(54, -36, trophy(), { scale: 0.9 });

const pennants = (): string => {
  const colours = [P.red, P.gold, P.teal, P.pink, P.blue];
  return (
    line('M-20 150Q360 290 740 150', 4, '#ffffff') +
    many(13, (i) => {
      const x = 6 + i * 59;
      const part = x / 720;
      // A parabola that follows the cord closely: the factor 4 makes 62 the full sag. At the
      // middle, part is 0.5 and y is 216, slightly above the cord's 220, so the flag overlaps it.
      const y = 154 + 4 * 62 * part * (1 - part);
      return put(
        x,
        y,
        soft(
          rounded(
            [
              [-20, 0],
              [20, 0],
              [0, 44],
            ],
            4,
          ),
          down(colours[i % 5]!.light, colours[i % 5]!.base),
          5,
        ),
        { turn: (0.5 - part) * 26 },
      );
    })
  );
};

/**
 * The paw is squashed to 0.62 of its height, close to the rug's own 194 / 316, so it seems to lie
 * flat on the floor.
 */
const rug = (): string =>
  `<g transform="translate(360 1080)">${area(ellipse(0, 10, 318, 196), clear('#6b3a22', 0.2))}${soft(ellipse(0, 0, 316, 194), down(P.red.light, P.red.base), 14)}${area(ellipse(0, 0, 286, 172) + hole(0, 0, 266, 158), '#fff3d6')}${area(ellipse(0, 0, 262, 154), spot('#ffb9a0', P.red.light))}<g transform="scale(1 .62)" opacity=".55">${put(0, 0, paw('#fff3d6', 5.6))}</g></g>`;

/** The room where dogs are bred and fed; its floor is free for them. */
export function room(): Picture {
  const wall = { light: '#ffe9c4', base: '#ffdba6' };
  // The panelling from y 570 follows the wall stripes and covers their lower ends. The patch of
  // light follows the boards so that it tints them, and the rug is laid over both.
  const svg =
    area(`M0 0H720V${FLOOR}H0Z`, down(mix(wall.base, P.orange.base, 0.28), [wall.base, 40], wall.light)) +
    many(9, (i) => area(`M${i * 90 - 10} 0h44V${FLOOR}h-44Z`, '#ffffff', 0.17)) +
    many(27, (i) =>
      put(34 + (i % 9) * 90 - 22, 70 + Math.floor(i / 9) * 190 + (i % 2) * 90, paw('#f5b877', 0.7), {
        opacity: 0.42,
        turn: i % 2 ? 14 : -14,
      }),
    ) +
    pennants() +
    put(360, 400, area(ellipse(0, 0, 300), spot([clear('#fffbe0', 0.85), 20], clear('#fffbe0', 0)))) +
    put(360, 404, pane()) +
    put(232, 262, curtain(P.teal)) +
    put(488, 262, `<g transform="scale(-1 1)">${curtain(P.teal)}</g>`) +
    soft(box(214, 250, 292, 16, 8), down(P.wood.light, P.wood.dark), 5) +
    put(110, 356, photo(P.wood, -5, put(0, 2, paw(P.orange.base, 1.7)))) +
    put(112, 500, toys()) +
    put(606, 352, photo(P.blue, 5, `<g transform="scale(.62)">${bone()}</g>`)) +
    put(606, 500, books()) +
    area(`M0 570H720V${FLOOR}H0Z`, down('#fffaf0', '#f3ddbb')) +
    many(13, (i) => line(`M${i * 60} 584V${FLOOR - 26}`, 4, '#dcbc8f', 0.7)) +
    soft(box(-10, 562, 740, 20, 6), down('#ffffff', '#eccfa3'), 6) +
    soft(box(-10, FLOOR - 24, 740, 26, 4), down('#ffffff', '#e8c99c'), 6) +
    planks(P.wood) +
    `<g ${blurred(10)}>${area(`M250 ${FLOOR}H470L640 1180H180Z`, '#fff6cf', 0.28)}</g>` +
    rug();
  return picture(720, 1560, svg);
}
