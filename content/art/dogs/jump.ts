/*
 * Draws the jumping pose, borrowing its half widths from the sitting body. The body parts are
 * joined back to front in one group that is raised off the ground, with the arms last so that the
 * paws cover the head and chest. The shadow stays outside that group and so remains on the ground.
 */
import { area, ellipse, put, shadow, solid } from '#content/art/kit/index';
import { curly, curve, mirrored, type Point, whole } from './curve';
import { bib, collar, type Figure, limb, marksOf } from './figure';
import { head } from './head';
import { seat } from './sit';
import { tail } from './tail';

/**
 * `dx` is 0 only for the middle toe, which puts it higher than its neighbours: 9 times `size`
 * above `y` instead of 5.
 */
const pads = (x: number, y: number, size: number): string =>
  area(ellipse(x, y + 5 * size, 9 * size, 7 * size), '#f59a9f') +
  [-10, 0, 10]
    .map((dx) => area(ellipse(x + dx * size, y - (dx ? 5 : 9) * size, 4 * size, 4.6 * size), '#f59a9f'))
    .join('');

/** A dog jumping for joy, seen from the front with its paws up. The origin is the ground below it, with its shadow. */
export function jump(dog: Figure, hasGround = true): string {
  const { look, child, line: width } = dog;
  const { chest, hips } = seat(dog);
  // Only a fifth of a breed's difference from 170 counts, so breeds jump at similar sizes: a
  // height of 205 gives 119 and one of 128 gives 103.6. A puppy loses another 22.
  const tall = 112 - child * 22 + (look.body.height - 170) * 0.2;
  const air = 46;
  const w = hips * 0.78;
  const trunk = whole([
    [0, -tall - 10],
    [chest * 0.8, -tall],
    [w * 0.98, -tall * 0.5],
    [w, -20],
    [w * 0.6, 2],
    [0, 6],
  ]);
  // These curls are not held above y 0 as on a sitting dog, since this trunk itself reaches down
  // to 6 and is lifted into the air.
  const fur = look.curls ? curly(trunk, 16, look.curls) : trunk;
  const arm: Point[] = [
    [chest * 0.5, -tall + 40],
    [chest + 18, -tall + 30],
    [chest + 48, -tall - 2],
    [chest + 70, -tall - 12],
    [chest + 78, -tall - 38],
    [chest + 54, -tall - 52],
    [chest + 28, -tall - 36],
    [chest + 14, -tall - 12],
    [chest * 0.6, -tall + 4],
  ];
  const leg: Point[] = [
    [w * 0.2, -24],
    [w * 0.4, 14],
    [w * 0.5, 30],
    [w * 0.86, 36],
    [w * 1.14, 22],
    [w * 1.08, -6],
    [w * 0.92, -30],
  ];
  // The shift by 40 brings marks laid out for a sitting body down to this shorter trunk: a spot at
  // -158 moves to -118.
  const marks = marksOf(look, 0, 40);
  // Holds both paws in one string. Each arm receives both ellipses, and the one on the other side
  // falls outside its shape.
  const glove =
    area(ellipse(chest + 56, -tall - 34, 34, 32), look.pale) +
    area(ellipse(-chest - 56, -tall - 34, 34, 32), look.pale);
  const boots =
    area(ellipse(w * 0.84, 26, 40, 24), look.pale) + area(ellipse(-w * 0.84, 26, 40, 24), look.pale);
  const both = (shape: readonly Point[], seam: number, inside: string): string =>
    limb(mirrored(shape), look.coat, width * 0.9, seam, marks + inside) +
    limb(shape, look.coat, width * 0.9, seam, marks + inside);
  return [
    hasGround ? shadow(0, 2, hips * 0.9, 9, 0.2) : '',
    put(
      0,
      -air,
      [
        put(w * 0.8, -40, tail(dog), { scale: 1 - child * 0.22, turn: 24 }),
        solid(curve(fur), look.coat, { line: width, depth: 14, inside: marks }),
        both(leg, 1, boots),
        pads(w * 0.84, 18, 1) + pads(-w * 0.84, 18, 1),
        bib(dog, chest * 0.7, -tall, tall * 0.8),
        dog.collar ? collar(dog, chest * 0.82, -tall + 4) : '',
        put(0, -tall - 64, head(dog), { turn: 4 }),
        both(arm, 1, glove),
        pads(chest + 54, -tall - 30, 0.95) + pads(-chest - 54, -tall - 30, 0.95),
      ].join(''),
    ),
  ].join('');
}
