/*
 * Draws a dog's tail from a table of outlines keyed by the look's tail kind. The same table gives
 * `tailReach`, so a pose that centres itself by the reach follows along when an outline changes.
 * Two kinds get an extra: a pale tip for the brush and a ball for the pompon.
 */
import { area, solid } from '#content/art/kit/index';
import { curly, curve, type Point, points } from './curve';
import { type Figure, limb } from './figure';
import type { TailKind } from './look';

/** Tail shapes relative to their root, pointing up and right. The last segment of each is the seam. */
const shapes: Readonly<Record<TailKind, readonly Point[]>> = {
  curl: points(
    '-16,14 34,8 62,-22 58,-62 24,-82 -8,-66 -10,-36 14,-24 30,-38! 12,-48 14,-56 28,-54 34,-36 14,-12 -22,-14',
  ),
  plume: curly(points('-20,10 40,6 82,-34 82,-92 44,-120 10,-96 16,-56 -20,-30'), 11, 9),
  brush: points('-16,16 44,10 80,-30 88,-84 76,-124! 50,-100 36,-60 18,-30 -16,-18'),
  flag: points('-16,12 36,20 74,0 94,-46 98,-86! 74,-62 44,-36 18,-20 -16,-16'),
  whip: points('-14,10 36,6 66,-24 78,-76 70,-88 60,-78 50,-36 26,-14 -14,-10'),
  stub: points('-16,-18 16,-30 34,-10 24,14 -10,18'),
  pompon: points('-12,8 22,-6 38,-40 26,-46 10,-20 -14,-8'),
  cat: points('-14,12 30,14 62,-8 66,-50 52,-88 58,-116 78,-120 86,-106 76,-92 88,-52 84,4 46,36 -14,34'),
  screw: points(
    '-16,10 20,8 40,-14 32,-42 6,-46 -6,-28 4,-14 16,-18 14,-28! 10,-30 20,-34 24,-18 8,-4 -18,-10',
  ),
};
/**
 * Lies around the stem's end near (38, -40) and is painted after the stem, so it hides that end.
 */
const pompon = curve(curly(points('14,-54 34,-86 64,-64 52,-32 26,-30'), 7, 8));

/** How far the tail reaches from its root. */
export const tailReach = ({ look }: Figure): number => Math.max(...shapes[look.tail].map(([x]) => x));

export function tail({ look, line }: Figure): string {
  // The patch runs to x 110, past the brush's own rightmost point at 88, so it spans the whole
  // tip.
  const tip = look.tail === 'brush' ? area('M40 -140H110V-84Q72 -104 40 -88Z', look.pale) : '';
  const stem = limb(shapes[look.tail], look.coat, line, 1, tip);
  return look.tail === 'pompon' ? stem + solid(pompon, look.coat, { line, depth: 5 }) : stem;
}
