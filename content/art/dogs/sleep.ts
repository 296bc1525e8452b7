/*
 * Builds a curled-up dog as SVG text, working out the proportions first and joining the parts
 * last. The body's length and height come from the look and shrink with `child`, while head and
 * paws sit at fixed points. Later parts cover earlier ones, so the tail goes in before the trunk
 * and the paws after the head.
 */
import { area, ellipse, line, put, shade, shadow, solid } from '#content/art/kit/index';
import { curve, type Point } from './curve';
import { type Figure, fur, limb, marksOf } from './figure';
import { extentOf, head } from './head';
import { tail, tailReach } from './tail';

/** A dog that lies curled up, its chin on its paws; the ground below it is the origin. */
export function sleep(dog: Figure): string {
  const { look, child, line: width, detail } = dog;
  const size = 1 - child * 0.2;
  const high = (96 + look.body.hips * 0.55) * size;
  // The rump's x, from which thigh, foot, tail and shadow are placed. Hips of 60 and no `back`
  // give 94, or 75.2 when `child` is 1.
  const far = (look.body.hips + 34 + (look.body.back ?? 0) * 0.3) * size;
  const trunk: Point[] = [
    [-70, -6],
    [-50, -high * 0.7],
    [20, -high * 0.98],
    [far * 0.8, -high],
    [far + 30, -high * 0.6],
    [far + 36, -20],
    [far + 20, 0, 1],
    [0, 0, 1],
  ];
  const thigh: Point[] = [
    [far - 50, -high * 0.46],
    [far - 10, -high * 0.62],
    [far + 30, -high * 0.4],
    [far + 28, -10],
    [far - 50, -4],
  ];
  const foot: Point[] = [
    [far - 70, -18],
    [far - 36, -26],
    [far, -14],
    [far - 2, 3],
    [far - 60, 4],
    [far - 80, -6],
  ];
  const paw = (x: number): string =>
    solid(
      curve([
        [x - 30, -20],
        [x, -26],
        [x + 26, -16],
        [x + 26, 2],
        [x - 26, 5],
        [x - 40, -6],
      ]),
      look.pale,
      { line: detail },
    ) + line(`M${x - 26} -8v9M${x - 14} -7v9`, detail * 0.8);
  const marks = marksOf(look, 10, 40);
  // Halfway between the tail's right end and the head's left side, so that the shift by `-middle`
  // centres the dog on x 0. With `far` 100, size 1, a reach of 98 and a side of 60, the ends are
  // 184.6 and -90, and `middle` is 47.3.
  const middle = (far + 16 + tailReach(dog) * 0.7 * size - 30 - extentOf(look).side) / 2;
  return put(
    -middle,
    0,
    [
      shadow(40, 2, far + 44, 12),
      put(far + 16, -28, tail(dog), { scale: 0.7 * size, turn: 14 }),
      solid(curve(fur(dog, trunk, 16)), look.coat, { line: width, depth: 16, inside: marks }),
      limb(thigh, look.coat, detail, 1, marks),
      solid(curve(foot), look.pale, { line: detail }),
      area(ellipse(-14, -8, 62, 14), shade(look.coat, -0.3)),
      put(-30, -96, head(dog), { turn: -6 }),
      paw(-62),
      paw(18),
    ].join(''),
  );
}
