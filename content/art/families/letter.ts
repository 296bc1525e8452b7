/*
 * Draws a sealed envelope and a sheet of letter paper that share one cream gradient. The envelope
 * is stacked from the body through the flap to the wax seal.
 */
import { flower } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  around,
  box,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  slant,
  smooth,
  solid,
} from '../kit';

const [WIDTH, HEIGHT] = [480, 350];
const CREAM = down(P.white, P.cream, P.sand.light);

/** A round seal of wax with a paw in it. */
function seal(): string {
  // Twelve points, 30 degrees apart, alternate between radius 52 and 46; smoothing them gives a
  // rim with six soft bumps.
  const rim = Array.from({ length: 12 }, (_, i) => around(i * 30, i % 2 ? 46 : 52));
  return (
    solid(smooth(rim), slant(P.red.light, P.red.base, P.red.dark), { line: 5, depth: 7 }) +
    line(ellipse(0, 0, 34), 3, P.red.deep, 0.6) +
    put(0, 1, paw(P.red.deep, 1.3)) +
    gloss('M-34 -18Q-26 -34 -10 -38', 6, 0.8)
  );
}

/** A sealed letter with a ribbon of flowers. */
export function envelope(): Picture {
  // The flap's tip is 44 wide and dips to about 197. The seal, centred at 240, 190, covers it, so
  // it must be added last.
  const flap = 'M22 46Q28 26 48 26H432Q452 26 458 46L262 190Q240 204 218 190Z';
  return picture(
    WIDTH,
    HEIGHT,
    shadow(240, 330, 200) +
      solid(box(18, 24, 444, 296, 26), CREAM, { line: 6, depth: 12 }) +
      line('M30 308L200 176M450 308L280 176', 4, P.sand.dark) +
      solid(flap, down(P.white, P.sand.base), { line: 5, depth: 8 }) +
      put(58, 288, flower(P.pink.base), { scale: 1.3 }) +
      put(90, 296, flower(P.gold.light), { scale: 0.9 }) +
      put(424, 288, flower(P.sky.base), { scale: 1.3 }) +
      put(392, 297, flower(P.pink.light), { scale: 0.9 }) +
      put(240, 190, seal()),
  );
}

/** The unfolded letter. It can be stretched. */
export function paper(): Picture {
  const side = 200;
  // Insets a square by the same amount on all sides: at = 16 gives a side of 168, at = 28 one of
  // 144. Both lines end within 30 of the edge, inside the margins of 60 passed below, so
  // stretching the middle 80 leaves frame and corners alone.
  const frame = (at: number, r: number, width: number, colour: string): string =>
    line(box(at, at, side - 2 * at, side - 2 * at, r), width, colour);
  return picture(
    side,
    side,
    solid(box(4, 4, side - 8, side - 8, 28), CREAM, {
      line: 6,
      depth: 10,
      inside: frame(16, 20, 9, P.red.light) + frame(28, 12, 4, P.blue.light),
    }),
    '60,60,60,60',
  );
}
