import { breeds, DOG_KINDS, type DogKind } from '../dogs/breeds';
import { type FigureOptions, figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { seat, sit, tailRoot } from '../dogs/sit';
import { tail } from '../dogs/tail';
import { both, ellipse, line, type Picture, picture, put, solid } from '../kit';

/** The dogs of the yard, as parts that move separately. Together they match a sitting dog's image. */

const SCALE = 0.78;

/** The box of each part, and its pivot: the ground below the body, the neck, and the tail's root. */
export const PARTS = {
  body: { width: 300, height: 190, pivotX: 150, pivotY: 176 },
  head: { width: 280, height: 240, pivotX: 140, pivotY: 200 },
  tail: { width: 150, height: 160, pivotX: 40, pivotY: 120 },
} as const;
/** How far the neck lies below the middle of the face. */
const NECK = 50;

const dogOf = (kind: DogKind, mood?: FigureOptions['mood']) =>
  figure(looks[breeds[kind].look], { mood, line: 6.6 / SCALE });

/** Where the head and the tail attach, relative to the ground below the dog. */
export function jointsOf(kind: DogKind): Record<'head' | 'tail', { x: number; y: number }> {
  const dog = dogOf(kind);
  const { middle, headY } = seat(dog);
  const root = tailRoot(dog);
  return {
    head: { x: Math.round(middle * SCALE), y: Math.round(headY * SCALE) + NECK },
    tail: { x: Math.round((middle + root.x) * SCALE), y: Math.round(root.y * SCALE) },
  };
}

function part(name: keyof typeof PARTS, svg: string, raise = 0): Picture {
  const { width, height, pivotX, pivotY } = PARTS[name];
  return picture(width, height, put(pivotX, pivotY - raise, svg, { scale: SCALE }));
}

/** A puppy's front paws, which rest on the rim of its bed. */
function paws(kind: DogKind): Picture {
  const { pale } = looks[breeds[kind].look];
  const paw = solid(ellipse(24, 18, 18, 14), pale, { line: 4, depth: 5 }) + line('M18 22v8M29 22v8', 3);
  return picture(104, 36, both(104, paw));
}

const partsOf = (kind: DogKind): Record<string, () => Picture> => ({
  [`${kind}_body`]: () => part('body', sit(dogOf(kind), true)),
  [`${kind}_head`]: () => part('head', head(dogOf(kind)), NECK),
  [`${kind}_head_shut`]: () => part('head', head(dogOf(kind, 'laughing')), NECK),
  [`${kind}_tail`]: () => part('tail', put(0, 0, tail(dogOf(kind)), { scale: tailRoot(dogOf(kind)).scale })),
  [`${kind}_foot`]: () => paws(kind),
});

export const puppets: Record<string, () => Picture> = Object.assign({}, ...DOG_KINDS.map(partsOf));
