/*
 * Draws a dog's head as SVG markup in head space, from a look's shapes and a figure's mood, age
 * and line widths. The parts are joined back to front, so each one covers what came before it. As
 * the head turns, the parts slide sideways by different multiples of one offset, which gives the
 * flat drawing its depth. extentOf and eyesOf share the same geometry as plain numbers, so a
 * caller can fit or place a head without drawing it.
 */
import { area, ellipse, line, P, shade, solid } from '#content/art/kit/index';
import { curve, mirrored, moved, type Point, turned } from './curve';
import { eye, mouth, nose } from './face';
import type { Figure } from './figure';
import type { Face, Mood, Patch } from './look';

/** How far ears turn outwards in each mood, in degrees: upright ones fold, hanging ones fly up or press close. */
const standing: Partial<Record<Mood, number>> = {
  sad: 24,
  asleep: 12,
  angry: 10,
  laughing: 5,
  surprised: -5,
};
const hanging: Partial<Record<Mood, number>> = { sad: 5, laughing: -24, surprised: -14, asleep: -10 };

/**
 * Moods missing from the table count as 0, and `lift` is subtracted: a sad upright ear lifted by
 * 10 turns 24 - 10 = 14 degrees.
 */
function ears({ look, mood, child, line: width }: Figure<Face>, slide: number, lift: number): string {
  const { points, inner, root, seam = 0, fill = look.coat, hangs } = look.ear;
  const angle = ((hangs ? hanging : standing)[mood] ?? 0) - lift;
  const size = 1 - child * 0.14;
  const place = (shape: readonly Point[], side: number): Point[] => {
    // The offset keeps the root in place while the ear shrinks. For a puppy, size is 0.86, so a
    // root at x 66 lands at 66 * 0.86 + 9.24 = 66.
    const scaled = moved(shape, root[0] * (1 - size), root[1] * (1 - size), size);
    const posed = turned(scaled, angle, root[0], root[1]);
    // Mirroring follows the turn, so both ears turn outwards; the slide comes last, so both move
    // the same way.
    return moved(side < 0 ? mirrored(posed) : posed, slide, 0);
  };
  const draw = (side: number): string => {
    const shape = place(points, side);
    const inside = inner ? area(curve(place(inner, side)), '#f59a9f') : '';
    const body = solid(curve(shape), fill, { line: 0, depth: 8, inside });
    return body + line(curve(shape, true, shape.length - seam), width);
  };
  return draw(-1) + draw(1);
}

/**
 * A pair is mirrored before it is shifted by `x`, so both halves follow the turning face in the
 * same direction.
 */
const marks = (patches: readonly Patch[], x: number): string =>
  patches
    .flatMap(({ fill, points, pair }) =>
      (pair ? [points, mirrored(points)] : [points]).map((shape) => area(curve(moved(shape, x, 0)), fill)),
    )
    .join('');

/** Dark coats hide dark eyes: these get a lighter rim. */
const isDark = (colour: string): boolean => Number.parseInt(colour.slice(3, 5), 16) < 90;

/** How far a head with its ears reaches from the middle of the face. */
export function extentOf({ skull, ear }: Face): { side: number; top: number; bottom: number } {
  // These are the points as listed, without the mood's turn, the puppy's smaller ears or the
  // outline's width, so a caller must leave room for the line itself. The right ear is enough
  // because the left one mirrors it.
  const all = [...skull, ...ear.points];
  return {
    side: Math.max(...all.map(([x]) => x)),
    top: Math.min(...all.map(([, y]) => y)),
    bottom: Math.max(...all.map(([, y]) => y)),
  };
}

/** Where the eyes are in head space: their distance from the middle, their height and half their width. */
export const eyesOf = ({ look, child }: Figure<Face>) => ({
  apart: (look.eyes ?? 49) + child * 3,
  eyeY: 12 + child * 7,
  r: 20.5 + child * 3.5,
});

const pair = (draw: (side: number) => string): string => draw(-1) + draw(1);

/** A head centred on its face, turned right by `turn` (-1 to 1), with its ears lifted by `lift` degrees. */
export function head(dog: Figure<Face>, turn = 0, lift = 0): string {
  const { look, mood, child, line: width, detail } = dog;
  // The skull stays put while its features move by up to 20. The blush lags at 0.9 of that; the
  // muzzle moves 1.15, the mouth 1.25 and the nose 1.3 times as far, so the snout seems to stand
  // out.
  const x = turn * 20;
  const { apart, eyeY, r } = eyesOf(dog);
  const { w, h, y } = look.muzzle;
  const noseY = y - h * 0.46 + child * 5;
  const small = 1 - child * 0.08;
  // Only the green channel decides: #74452f has 45, which is 69 and below 90, so it is dark, while
  // #bd7547 has 75, which is 117. Coats must therefore be written as #rrggbb.
  const dark = isDark(look.coat);
  const shut = mood === 'asleep' || mood === 'laughing';

  const blush = (side: number): string =>
    area(ellipse(x * 0.9 + side * (apart + 22), eyeY + 34, 15, 9), P.blush, 0.6);
  const rim = (side: number): string =>
    area(ellipse(x + side * apart, eyeY, r + 3, r * 1.2 + 3), shade(look.coat, 0.2));
  const brow = (side: number): string => {
    // Positive SVG angles turn clockwise, so multiplying by `side` makes 26 lower the outer ends
    // of both brows and -20 lower the inner ends.
    const tilt = mood === 'sad' ? 26 : mood === 'angry' ? -20 : 10;
    const cx = x + side * (apart - 4);
    const cy = eyeY - r * 1.2 - (mood === 'surprised' ? 22 : 14);
    return `<ellipse cx="${cx}" cy="${cy}" rx="11" ry="7" fill="${look.brows}" transform="rotate(${side * tilt} ${cx} ${cy})"/>`;
  };
  const whiskers = (side: number): string =>
    line(
      `M${x + side * 78} ${noseY + 6}l${side * 44} -8M${x + side * 78} ${noseY + 20}l${side * 42} 4`,
      detail * 0.7,
    );
  const inside = [
    marks(look.face ?? [], x),
    area(ellipse(x * 1.15, y + child * 4, w * small, h * small), look.pale),
    pair(blush),
    look.folds ? line(look.folds, detail, shade(look.coat, -0.28)) : '',
  ].join('');
  // Upright ears come before the skull and slide against the turn; hanging ones come after it and
  // slide along with it.
  return [
    look.ear.hangs ? '' : ears(dog, -turn * 6, lift),
    solid(curve(look.skull), look.coat, { line: width, depth: 14, inside }),
    look.ear.hangs ? ears(dog, turn * 2, lift) : '',
    look.brows ? pair(brow) : '',
    dark && !shut ? pair(rim) : '',
    pair((side) =>
      eye(
        {
          x: x + side * apart,
          y: eyeY,
          r,
          iris: look.iris,
          halo: dark ? shade(look.coat, 0.24) : '',
          mood,
          line: detail,
        },
        side,
      ),
    ),
    look.whiskers ? pair(whiskers) : '',
    mouth(x * 1.25, noseY + 15, 20, mood, detail),
    nose(x * 1.3, noseY, 31 - child * 3, look.nose ?? P.eye),
  ].join('');
}
