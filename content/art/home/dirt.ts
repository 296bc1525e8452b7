/*
 * Overlays a room or garden with mess, painted from the ground up: floor veil, stains and litter
 * first, then walls or plants, then loose objects. One flag switches between the indoor and
 * outdoor versions, which share the floor layer and the objects.
 */
import { chance, many } from '../bg/nature';
import { area, box, ellipse, line, lumps, P, put, smooth } from '../kit';
import { cobweb } from './finishes';
import { rock, weeds } from './furniture';
import { shape, type Thing } from './Sketch';
import { ROOM, WALL } from './surfaces';

const stain = (x: number, y: number, r: number, opacity: number): string =>
  area(smooth(lumps([x, y], r, r * 0.75, r * 0.16, 5, x)), P.choco.dark, opacity);

const carton: Thing = (s) => {
  // At 36 wide and 28 high the box passes the size test in `Sketch.box`, so a worn look adds
  // cracks to it. The strip lies at z 28, the box's top.
  s.box(0, 0, 0, 36, 36, 28, P.dough.base);
  s.top(0, 13, 28, 36, 10, area(box(0, 0, 36, 10), P.sand.light));
};

const sack: Thing = (s) =>
  s.sprite(
    0,
    0,
    0,
    60,
    58,
    shape('M-6 -40L-12 -53H12L6 -40Q32 -26 25 -2Q0 9 -25 -2Q-32 -26 -6 -40Z', P.steel.deep) + line('M-7 -40H7M-12 -26q-5 8 -4 16', 2.5),
  );

const shabbyWall: Thing = (s) => {
  const peeled = shape('M0 0L38 -6L46 22L28 44L4 36Z', P.sand.dark, 2) + line('M4 12H42M4 26H40M20 -2V12M28 12V26', 1.5);
  const marks =
    many(4, (i) => stain(60 + i * 92, 50 + chance(i) * 120, 36, 0.16)) +
    put(270, 22, peeled) +
    line('M110 12l10 22l-12 14l10 20m-10 -20l-16 6', 2.5) +
    put(3, 12, cobweb());
  s.front(0, 0, 0, ROOM, WALL, area(box(0, 0, ROOM, WALL), P.choco.dark, 0.26) + marks);
};

/** What a cleaning step clears away: grime and cobwebs in a room, weeds and stones in a garden. */
export const dirt =
  (indoors: boolean): Thing =>
  (s) => {
    const litter = many(14, (i) =>
      put(
        90 + chance(i) * 290,
        90 + chance(i + 20) * 290,
        shape(indoors ? box(-10, -7, 20, 14) : ellipse(0, 0, 9, 5), indoors ? P.cream : P.orange.base, 1.5),
        { turn: i * 50 },
      ),
    );
    // The nine stains form a grid of three by three, with columns from `i % 3` and rows from the
    // division. Stain 5 sits at x 320 and at y 195 plus its random shift.
    s.top(
      0,
      0,
      0,
      ROOM,
      ROOM,
      area(box(0, 0, ROOM, ROOM), P.choco.light, 0.42) +
        many(9, (i) => stain(70 + (i % 3) * 125, 70 + Math.floor(i / 3) * 125 + chance(i) * 24, 24 + chance(i + 4) * 24, 0.24)) +
        litter,
    );
    // The flag is passed as `turn`, so one wall drawing covers both walls, first along y and then
    // along x. Outdoors, y grows by 15 per plant so that nearer ones cover farther ones, and every
    // fifth, from 0 on, is a rock.
    if (indoors) for (const isLeft of [true, false]) s.place(0, 0, 0, shabbyWall, isLeft);
    else for (let i = 0; i < 22; i++) s.place(60 + chance(i + 40) * 320, 60 + i * 15, 0, i % 5 ? weeds : rock);
    // These go from back to front: x + y is 648, then 696, then 720. Reordering them would let a
    // farther object cover a nearer one.
    s.place(362, 286, 0, carton);
    s.place(312, 384, 0, sack);
    s.place(360, 360, 0, carton);
  };
