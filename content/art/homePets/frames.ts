/*
 * Turns each pet and pose pair in `MAP_PETS` into an atlas of numbered frames. A pose is a
 * function that receives a way to make the pet in a given mood and returns a list of drawing
 * functions, so nothing is drawn until a frame is asked for. Poses draw on the ground at the
 * origin, and the last step scales and places them on a common canvas.
 */
import { animationId, MAP_PETS, type MapPet, type Pose } from '../../homePets';
import { cats } from '../cats/looks';
import { type Figure, figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { sleep } from '../dogs/sleep';
import { walk } from '../dogs/walk';
import { type ArtSet, line, P, picture, put } from '../kit';

/**
 * Every `MapPet` needs a look here, under its own number.
 */
const LOOKS = { 1001: looks.shiba, 2001: cats.smoky, 1003: looks.husky, 1004: looks.poodle };

type Frames = (pet: (mood: Figure['mood']) => Figure) => (() => string)[];

const stretched = (x: number, y: number, svg: string): string => `<g transform="scale(${x} ${y})">${svg}</g>`;
/**
 * Only the height changes, up to 1.028 at step 2. The scaling is about the ground, so the pet does
 * not lift off it.
 */
const breathing = (draw: () => string) =>
  [0, 0, 0, 0, 0, 1, 1, 2, 2, 2, 2, 2, 1, 1].map((step) => () => stretched(1, 1 + step * 0.014, draw()));
/**
 * A side of -1 mirrors the walk. The shift of -24 is inside the scaling, so it is mirrored as
 * well. The phase runs from 0 to 0.875.
 */
const steps =
  (side: 1 | -1): Frames =>
  (pet) =>
    Array.from(
      { length: 8 },
      (_, i) => () => stretched(side * 0.94, 0.94, put(-24, 0, walk(pet('happy'), i / 8))),
    );
const snore = (x: number, y: number, scale: number): string =>
  put(x, y, line('M-16 -16H16L-16 16H16', 11, P.blue.dark), { scale });

/** Each pose's frames, on the ground at the origin. Repeated frames share their place in the atlas. */
const FRAMES: Record<Pose, Frames> = {
  idle: (pet) => breathing(() => sit(pet('happy'))),
  happy: (pet) =>
    [0, 2, 4, 4, 2, 0, -2, -4, -4, -2, 0, 2, 4, 2].map(
      (turn) => () => put(0, 0, sit(pet('laughing')), { turn }),
    ),
  left: steps(-1),
  right: steps(1),
  // A height of 0 gives a squashed sitting pet before and after each leap. Otherwise the pet is at
  // 30 - up: 30 leaves it at 0 and 65 lifts it to -35.
  jump: (pet) =>
    [0, 30, 55, 65, 55, 30, 0, 0, 30, 55, 65, 55, 30, 0].map(
      (up) => () =>
        up ? put(0, 30 - up, jump(pet('laughing'))) : stretched(1.05, 0.92, sit(pet('laughing'))),
    ),
  // Eight still frames, then six that shake by 4 to either side.
  sick: (pet) => [0, 0, 0, 0, 0, 0, 0, 0, -4, 4, -4, 4, -4, 4].map((x) => () => put(x, 0, sit(pet('sad')))),
  nap: (pet) =>
    Array.from({ length: 42 }, (_, i) => () => {
      // The number of letters changes every 7 frames, 0, 1, 2 and then 0 again, so the 42 frames
      // hold two full rounds.
      const snores = [snore(110, -230, 0.7), snore(150, -290, 1.1)].slice(0, Math.floor(i / 7) % 3);
      return put(0, 0, sleep(pet('asleep')), { scale: 0.95 }) + snores.join('');
    }),
};

/** One atlas per animation, with its frames in order. */
export const petAnimations: ArtSet[] = Object.entries(MAP_PETS).flatMap(([id, poses]) =>
  poses.map((pose) => {
    const frames = FRAMES[pose]((mood) => figure(LOOKS[Number(id) as MapPet], { mood, line: 10 }));
    // Numbering from 10 keeps the names at two digits, f10 to f51 for the 42 frames of a nap, so
    // sorting by name keeps the frame order.
    const pictures = frames.map((draw, i) => [
      `f${10 + i}`,
      () => picture(160, 200, put(80, 184, draw(), { scale: 0.36 })),
    ]);
    return { name: `mapPets/${animationId(id, pose)}`, pictures: Object.fromEntries(pictures) };
  }),
);
