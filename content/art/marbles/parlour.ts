/*
 * Paints one tall scene from back to front: wall, machines, awning, counter. A machine is drawn
 * around the centre of its glass globe, placed once on the left and repeated on the right by
 * `both`.
 */
import { many } from '../bg/nature';
import { donuts } from '../board/donuts';
import {
  area,
  both,
  box,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  solid,
  type Tone,
} from '../kit';

const [WIDTH, HEIGHT] = [720, 1560];

/**
 * Pale stripes 40 wide start every 80 units, so the gaps between them are as wide as the stripes.
 */
const wall = (): string =>
  area(box(0, 0, WIDTH, HEIGHT), down('#ffe3ea', '#ffc9d8', '#f7a9c4')) +
  many(9, (i) => area(box(i * 80, 0, 40, HEIGHT), P.white, 0.28));

const awning = (): string =>
  many(6, (i) => {
    // Six panels of 120 fill the width of 720. They start at y = -20, which keeps their top
    // outline out of the picture, and their lower edge sags from 176 to 206 in the middle.
    const x = i * 120;
    const fill = i % 2 ? down('#fff7ee', '#ffe2d0') : down(P.red.light, P.red.base);
    return solid(`M${x} -20H${x + 120}V176Q${x + 60} 236 ${x} 176Z`, fill, { line: 5, depth: 10 });
  });

/** A machine full of capsules. */
const machine = (tone: Tone): string =>
  solid(box(-78, 70, 156, 190, 22), down(tone.light, tone.base, tone.dark), { line: 5, depth: 10 }) +
  solid(ellipse(0, 0, 96), down('#ffffff', '#d9f1ff'), {
    line: 5,
    depth: 8,
    inside: many(12, (i) =>
      put(
        -66 + (i % 4) * 44,
        66 - Math.floor(i / 4) * 34,
        donuts[(['strawberry', 'matcha', 'blueberry', 'cookie'] as const)[(i * 3) % 4]!](),
        {
          scale: 0.13,
        },
      ),
    ),
  }) +
  gloss('M-66 -30Q-52 -66 -18 -78', 10) +
  solid(ellipse(0, 134, 30), down(P.gold.light, P.gold.dark), { line: 5, depth: 5 }) +
  line('M-16 134H16', 9) +
  solid(box(-34, 186, 68, 46, 12), '#5b3038', { line: 5, depth: 4 });

/**
 * Reaches 20 units past both sides and 40 past the bottom, so only its top edge shows an outline.
 * The board lines run from x = 72 to 648, evenly around the middle.
 */
const counter = (): string =>
  solid(box(-20, 1180, WIDTH + 40, 420, 10), down(P.wood.light, P.wood.base, P.wood.dark), {
    line: 5,
    depth: 12,
  }) + many(5, (i) => line(`M${72 + i * 144} 1220V${HEIGHT}`, 5, P.wood.deep, 0.5));

/** A shop with capsule machines under a striped awning. */
export const parlour = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    wall() + both(WIDTH, put(86, 380, machine(P.teal), { scale: 0.9 })) + awning() + counter(),
  );
