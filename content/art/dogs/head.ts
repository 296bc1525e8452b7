import { area, clip, ellipse, line, P, shade, solid } from '#content/art/kit/index';
import { curve, mirrored, moved, type Point, turned, whole } from './curve';
import { eye, mouth, nose } from './face';
import type { Age, Look, Mood, Patch } from './look';

export interface HeadOptions {
  age?: Age;
  mood?: Mood;
  /** Width of the outline in head space, where a head is about 230 wide. */
  line?: number;
  /** How far the face looks to the right, -1 to 1. */
  turn?: number;
}

/** Patches as areas, to be cut to the part below them. */
export function patches(list: readonly Patch[], x = 0): string {
  return list
    .map(({ fill, points, form }) => {
      const draw = (shape: readonly Point[]): string => area(curve(moved(shape, x, 0)), fill);
      if (form === 'half') return draw(whole(points));
      return form === 'pair' ? draw(points) + draw(mirrored(points)) : draw(points);
    })
    .join('');
}

/** Dark coats hide dark eyes: these get a lighter rim. */
const isDark = (colour: string): boolean => Number.parseInt(colour.slice(3, 5), 16) < 90;

/** How ears stand in each mood, in degrees; upright ones fold outwards when sad. */
const droop: Partial<Record<Mood, number>> = { sad: 24, asleep: 12, angry: 10, laughing: 5, surprised: -5 };

function ears(look: Look, mood: Mood, size: number, width: number, slide: number): string {
  const { points, inner, root, seam = 0, fill = look.coat, hangs } = look.ear;
  const angle = (droop[mood] ?? 0) * (hangs ? (mood === 'surprised' ? 2.4 : -0.35) : 1);
  const place = (shape: readonly Point[]): Point[] =>
    turned(
      shape.map(([x, y, sharp]) => [root[0] + (x - root[0]) * size, root[1] + (y - root[1]) * size, sharp]),
      angle,
      root[0],
      root[1],
    );
  const draw = (side: number): string => {
    const set = (shape: readonly Point[]): Point[] =>
      moved(side < 0 ? mirrored(place(shape)) : place(shape), slide, 0);
    const shape = set(points);
    const body = solid(curve(shape), fill, {
      line: 0,
      depth: 8,
      inside: inner ? area(curve(set(inner)), '#f59a9f') : '',
    });
    return body + line(curve(shape, true, shape.length - seam), width);
  };
  return draw(-1) + draw(1);
}

/** A head around the middle of its face. */
export function head(look: Look, options: HeadOptions = {}): string {
  const { age = 'adult', mood = 'happy', line: width = 8, turn = 0 } = options;
  const child = age === 'puppy' ? 1 : age === 'young' ? 0.5 : 0;
  const x = turn * 20;
  const skull = curve(look.skull);
  const earSize = 1 - child * 0.14;
  const standing = look.ear.hangs ? '' : ears(look, mood, earSize, width, -turn * 6);
  const hanging = look.ear.hangs ? ears(look, mood, earSize, width, turn * 2) : '';

  const r = 20.5 + child * 3.5;
  const eyeY = 12 + child * 7;
  const apart = (look.eyes ?? 49) + child * 3;
  const { w, h, y, fill = look.pale } = look.muzzle;
  const muzzle = ellipse(x * 1.15, y + child * 4, w * (1 - child * 0.08), h * (1 - child * 0.08));
  const noseY = y - h * 0.46 + child * 5;
  const detail = width * 0.72;
  const eyes = [-1, 1].map((side) =>
    eye({ x: x + side * apart, y: eyeY, r, iris: look.iris, mood, line: detail }, side),
  );
  const blush = [-1, 1].map((side) =>
    area(ellipse(x * 0.9 + side * (apart + 22), eyeY + 34, 15, 9), P.blush, 0.6),
  );
  const eyeRims = [-1, 1].map((side) =>
    area(ellipse(x + side * apart, eyeY, r + 4, r * 1.2 + 4), shade(look.coat, 0.32)),
  );
  const browLift = mood === 'surprised' ? -8 : 0;
  const brow = (side: number): string => {
    const tilt = mood === 'sad' ? 26 : mood === 'angry' ? -20 : 10;
    const cx = x + side * (apart - 4);
    const cy = eyeY - r * 1.2 - 14 + browLift;
    return `<ellipse cx="${cx}" cy="${cy}" rx="11" ry="7" fill="${look.brows}" transform="rotate(${side * tilt} ${cx} ${cy})"/>`;
  };
  return [
    standing,
    solid(skull, look.coat, { line: width, depth: 14, inside: patches(look.face, x) }),
    hanging,
    clip(skull, area(muzzle, fill)),
    look.folds ? line(look.folds, detail, shade(look.coat, -0.3)) : '',
    look.brows ? brow(-1) + brow(1) : '',
    clip(skull, blush.join('')),
    isDark(look.coat) ? eyeRims.join('') : '',
    ...eyes,
    mouth(x * 1.25, noseY + 15, 20, mood, detail),
    nose(x * 1.3, noseY, 31 - child * 3, look.nose ?? P.eye),
  ].join('');
}
