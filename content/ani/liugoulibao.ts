/*
 * Loops a breathing halo with three sparkles that flash one after another. The halo is node 1 and
 * the sparkles follow from 2, in the order of `GLINTS`, both in the child list and in the
 * timeline.
 */
import type { Keyframe, Layout } from '#engine';
import { image, middle, move, timeline } from '#ui/kit';

const LENGTH = 72;
/**
 * A glint lasts 26 frames, so the last one ends at 70, within the 72 of the loop; a later start
 * would break the seam.
 */
const GLINTS = [
  { x: -34, y: -26, at: 0 },
  { x: 36, y: -12, at: 22 },
  { x: -6, y: 34, at: 44 },
];

const swell = move(0.42, [LENGTH / 2, 0.54, 'quadInOut'], [LENGTH, 0.42, 'quadInOut']);
const halo: Record<string, Keyframe[]> = {
  scaleX: swell,
  scaleY: swell,
  alpha: move(0.2, [LENGTH / 2, 0.5, 'quadInOut'], [LENGTH, 0.2, 'quadInOut']),
};

function glint(at: number): Record<string, Keyframe[]> {
  const [middle, end] = [at + 10, at + 26];
  const size = move(0.1, [at, 0.1], [middle, 0.9, 'quadOut'], [end, 0.1, 'quadIn']);
  return { scaleX: size, scaleY: size, alpha: move(0, [at, 0], [middle, 1], [end, 0]) };
}

/** A looping glow on a claimable gift. */
export default {
  type: 'View',
  child: [
    { ...image('game/effect/glow.png', { ...middle, blendMode: 'lighter' }), compId: 1 },
    ...GLINTS.map(({ x, y }, index) => ({
      ...image('game/effect/sparkle.png', { ...middle, x, y, alpha: 0 }),
      compId: index + 2,
    })),
  ],
  animations: [
    timeline('ani1', {
      1: halo,
      ...Object.fromEntries(GLINTS.map(({ at }, index) => [index + 2, glint(at)])),
    }),
  ],
} as Layout;
