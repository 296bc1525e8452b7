/*
 * Composes a pet and a scenery into one picture. The place picks the pose, the pose picks the mood
 * and any clothing, and the traveller picks whose look is used. The poses therefore receive a
 * function from mood to figure instead of a finished figure, and photo supplies that function.
 */
import type { Place, Traveller } from '../../travels';
import { cats } from '../cats/looks';
import { type Figure, figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { seat, sit } from '../dogs/sit';
import { sleep } from '../dogs/sleep';
import { walk } from '../dogs/walk';
import { area, box, clear, ellipse, gloss, line, P, type Picture, picture, put, solid } from '../kit';
import { gear } from './gear';
import { scenery } from './places';
import { H, W } from './scenery';

export const LOOKS = { dog: looks.shiba, cat: cats.smoky };

type Pet = (mood: Figure['mood']) => Figure;

const sunglasses = (): string =>
  line('M-90 -12H90', 8) +
  solid(box(-86, -24, 74, 54, 22) + box(12, -24, 74, 54, 22), '#3b3a60', { depth: 0 }) +
  gloss('M-66 8L-50 -10M32 8L48 -10');
/**
 * The hanging end is drawn first so that the wrap around the neck covers its top.
 */
const scarf = (): string =>
  solid(box(28, 10, 34, 84, 10), P.red.base, { line: 7 }) +
  solid('M-72 -10Q0 26 72 -10L76 24Q0 64 -76 24Z', P.red.base, { line: 7 });

/** Sits and wears something, placed relative to the middle of its face. */
const wearing =
  (y: number, thing: () => string, mood: Figure['mood'] = 'happy') =>
  (pet: Pet) =>
    sit(pet(mood)) + put(0, seat(pet(mood)).headY + y, thing());

/**
 * The first number given to wearing is an offset from the middle of the face, negative upwards:
 * the hat sits 96 above it, the camera 150 below.
 */
const POSES = {
  hat: wearing(-96, () => put(0, 0, gear.hat(), { scale: 1.9, turn: -8 }), 'laughing'),
  shades: wearing(2, sunglasses),
  scarf: wearing(92, scarf),
  camera: wearing(150, () => put(0, 0, gear.camera(), { scale: 1.25 })),
  jump: (pet: Pet) => put(0, -30, jump(pet('laughing'))),
  // The backpack comes before the pet in the string, so it appears behind its back.
  hike: (pet: Pet) => put(-46, -176, gear.backpack(), { scale: 1.4, turn: -12 }) + walk(pet('happy'), 0.2),
  nap: (pet: Pet) => sleep(pet('asleep')),
};

const POSE_AT: Record<Place, keyof typeof POSES> = {
  picnic: 'hat',
  beach: 'shades',
  blossoms: 'jump',
  camp: 'nap',
  bamboo: 'hike',
  fair: 'jump',
  city: 'camera',
  balloons: 'camera',
  sunflowers: 'hat',
  windmill: 'jump',
  lighthouse: 'camera',
  island: 'shades',
  waterfall: 'hike',
  snow: 'scarf',
  desert: 'shades',
  aurora: 'scarf',
};

/** A pet posing at a place. */
export function photo(place: Place, traveller: Traveller): Picture {
  // For a cat at the beach the pose is shades, which asks for the happy mood and lays sunglasses
  // over the seated cat. The line of 8 allows for the later scale of 0.64, which brings it to
  // about 5.
  const pet = POSES[POSE_AT[place]]((mood) => figure(LOOKS[traveller], { mood, line: 8 }));
  return picture(
    W,
    H,
    scenery[place]() +
      area(ellipse(200, 352, 84, 13), clear(P.ink, 0.2)) +
      put(196, 352, pet, { scale: 0.64 }),
  );
}
