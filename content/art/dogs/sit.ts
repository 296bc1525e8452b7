/*
 * Draws the sitting pose and shares its measures with other poses. seat() turns the look's body
 * into sizes for the dog's age, and the outlines are built from those as fractions, with the
 * ground at y 0 and everything above it negative. sit() then joins the parts back to front and
 * moves the result sideways, so that a dog with a long back is centred too.
 */
import { area, line, put, shade, shadow, solid } from '#content/art/kit/index';
import { curve, mirrored, type Point, whole } from './curve';
import { bib, collar, type Figure, fur, limb, marksOf } from './figure';
import { head } from './head';
import { tail } from './tail';

/** A sitting dog holds its head a little askew, in degrees. */
export const HEAD_TILT = -2;

/** The dimensions of a sitting body. Puppies are shorter and rounder. */
export function seat({ look, child }: Figure) {
  // A puppy keeps 64% of its height but 86% of its width. A body of height 175 and hips 88 becomes
  // 112 by 75.68, with the head at -112 - 63 + 6 = -169.
  const { chest, hips, height } = look.body;
  const slim = 1 - child * 0.14;
  const tall = height * (1 - child * 0.36);
  return {
    tall,
    chest: chest * slim,
    hips: hips * slim,
    headY: -tall - 63 + child * 6,
    middle: -(look.body.back ?? 0) * (1 - child * 0.4) * 0.42,
  };
}

/**
 * The result is 0 for a breed without `back`, which the callers take to mean that there is no long
 * back. A `back` of 96 reaches 96 in an adult and 57.6 in a puppy.
 */
const reachOf = ({ look, child }: Figure): number => (look.body.back ?? 0) * (1 - child * 0.4);

/** The long back of a short-legged dog, lying to the right behind it. */
function back(dog: Figure, chest: number, tall: number): string {
  const { look, line: width, detail } = dog;
  const reach = reachOf(dog);
  if (!reach) return '';
  // The thigh and foot are measured from this end, so they move with a shorter back without
  // changing size.
  const end = chest + reach;
  const body: Point[] = [
    [0, -tall * 0.8],
    [chest, -tall * 0.66],
    [end - 36, -92],
    [end, -60],
    [end + 2, -16],
    [end - 24, 0, 1],
    [0, 0, 1],
  ];
  const thigh: Point[] = [
    [end - 44, -66],
    [end - 4, -62],
    [end + 8, -22],
    [end - 16, -4],
    [end - 56, -16],
  ];
  const foot: Point[] = [
    [end - 66, -16],
    [end - 30, -24],
    [end + 2, -14],
    [end, 2],
    [end - 60, 4],
    [end - 74, -4],
  ];
  return [
    solid(curve(body), look.coat, { line: width, depth: 14 }),
    limb(thigh, look.coat, detail, 1),
    solid(curve(foot), look.pale, { line: detail }),
  ].join('');
}

const pair = (draw: (shape: readonly Point[]) => string, shape: readonly Point[]): string =>
  draw(mirrored(shape)) + draw(shape);

/** The root of a sitting dog's tail, relative to the ground below the dog. */
export function tailRoot(dog: Figure) {
  const { chest, hips } = seat(dog);
  // With a long back the tail sits just inside its far end: for chest 56 and reach 96, at x 142.
  // Otherwise it starts behind the hip.
  if (reachOf(dog)) return { x: chest + reachOf(dog) - 10, y: -44, scale: 0.9 };
  return { x: hips * 0.78, y: -34, scale: 1 - dog.child * 0.22 };
}

/**
 * A sitting dog seen from the front, with the origin on the ground. `bare` omits the head and tail, so that they can be
 * animated as separate images.
 */
export function sit(dog: Figure, bare = false): string {
  const { look, detail } = dog;
  const { tall, chest, hips, headY, middle } = seat(dog);
  const root = tailRoot(dog);
  const marks = marksOf(look);
  const trunk = whole([
    [0, -tall - 12],
    [chest * 0.72, -tall],
    [chest, -tall * 0.66],
    [hips * 0.92, -tall * 0.34],
    [hips * 0.96, -24],
    [hips * 0.7, -2],
    [0, 0],
  ]);
  const thigh: Point[] = [
    [hips * 0.62, -84],
    [hips * 1.02, -62],
    [hips * 1.08, -22],
    [hips * 0.8, -4],
    [hips * 0.46, -16],
    [hips * 0.4, -56],
  ];
  const foot: Point[] = [
    [hips * 0.5, -18],
    [hips * 0.8, -28],
    [hips * 1.1, -18],
    [hips * 1.12, -2],
    [hips * 0.8, 4],
    [hips * 0.48, 0],
  ];
  // The front legs stand close together. With a chest of 62, `x` is 22.3, so the paw's inner edge
  // at `x` - 25 is -2.7 and the two paws overlap slightly in the middle.
  const x = 13 + chest * 0.15;
  const shoulder = -tall * 0.66;
  const leg: Point[] = [
    [x + 19, shoulder * 0.86],
    [x + 18, -30],
    [x + 25, -12],
    [x + 16, 4],
    [x - 16, 4],
    [x - 25, -12],
    [x - 18, -30],
    [x - 14, shoulder],
  ];
  // The band is far wider than the dog, so one string serves both legs, each showing only the part
  // within its own outline. Its curved top rises from -34 at the sides to -40 in the middle.
  const sock = area('M-200 -34Q0 -46 200 -34V20H-200Z', look.pale);
  const toes = (at: number): string => line(`M${at - 6} -8v9M${at + 7} -8v9`, detail * 0.8);
  // The dark area must come after the trunk and before the front legs, so that it shows only in
  // the gap between them. The front legs leave their top edge open to blend into the chest,
  // whereas the thighs have a closed outline.
  const drawing = [
    shadow(-middle, 2, hips * 1.25 - middle, 12),
    bare ? '' : put(root.x, root.y, tail(dog), root),
    back(dog, chest, tall),
    solid(curve(fur(dog, trunk, 18)), look.coat, { line: dog.line, depth: 14, inside: marks }),
    pair((shape) => limb(shape, look.coat, detail, 0, marks), thigh),
    pair((shape) => solid(curve(shape), look.pale, { line: detail }), foot),
    area(`M${-x} ${shoulder}H${x}V-2H${-x}Z`, shade(look.coat, -0.3)),
    pair((shape) => limb(shape, look.coat, dog.line * 0.9, 1, sock + marks), leg),
    toes(x) + toes(-x),
    bib(dog, chest * 0.8, -tall, tall * (look.bib === 'tufts' ? 0.68 : 0.54)),
    dog.collar ? collar(dog, chest * 0.82, -tall + 6) : '',
    bare ? '' : put(0, dog.mood === 'sad' ? headY + 12 : headY, head(dog), { turn: HEAD_TILT }),
  ].join('');
  // With a `back` of 96, an adult moves left by 40.32. The shadow was drawn that much to the
  // right, so it ends up centred at 0. The head and tail positions are in coordinates before this
  // shift.
  return put(middle, 0, drawing);
}
