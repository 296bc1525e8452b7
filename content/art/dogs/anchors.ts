import { breeds, type DogKind } from './breeds';
import { figure } from './figure';
import { eyesOf } from './head';
import type { Age } from './look';
import { looks } from './looks';
import { HEAD_TILT, seat } from './sit';

/** The box of every full-body dog image, and the position of the ground in it. */
export const SITTING = { w: 300, h: 340, x: 150, ground: 326, scale: 0.78 };

/** Where an accessory attaches to a sitting dog's image. */
export interface Anchor {
  readonly x: number;
  readonly y: number;
  /** The width at that point: of the head for a hat, both eyes for glasses, the neck for a scarf. */
  readonly width: number;
  /** In degrees. */
  readonly turn: number;
}

/** The anchors for a hat (its bottom edge), glasses (centre) and a scarf (centre), in the image's coordinates. */
export function anchorsOf(kind: DogKind, age: Age = 'adult'): Record<'hat' | 'glasses' | 'neck', Anchor> {
  const dog = figure(looks[breeds[kind].look], { age });
  const { headY, tall, chest, middle } = seat(dog);
  const { apart, eyeY, r } = eyesOf(dog);
  const crown = Math.min(...dog.look.skull.map(([, y]) => y));
  const tilt = (HEAD_TILT * Math.PI) / 180;
  const at = (x: number, y: number, width: number, turn: number): Anchor => ({
    x: Math.round(SITTING.x + (middle + x) * SITTING.scale),
    y: Math.round(SITTING.ground + y * SITTING.scale),
    width: Math.round(width * SITTING.scale),
    turn,
  });
  const onHead = (y: number, width: number): Anchor =>
    at(-y * Math.sin(tilt), headY + y * Math.cos(tilt), width, HEAD_TILT);
  return {
    hat: onHead(crown + 14, 110),
    glasses: onHead(eyeY, (apart + r) * 2),
    neck: at(0, -tall + 42, chest * 1.64, 0),
  };
}
