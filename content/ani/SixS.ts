/*
 * Lays a breathing glow under four sparkles that light up one after another. Each entry of the
 * glint table gives one child its place and, through the same index, one set of keyframes its
 * time.
 */
import type { Keyframe, Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image } from '#ui/kit/pieces';

/**
 * The halo's period. The glints have to fit in it: the last starts at 62 and ends at 86.
 */
const LENGTH = 96;
const centred = { anchorX: 0.5, anchorY: 0.5, alpha: 0 };
/** The positions and times of the glints on the badge's edge. */
const GLINTS = [
  { x: -26, y: -12, at: 0 },
  { x: 24, y: -14, at: 24 },
  { x: 8, y: 13, at: 44 },
  { x: -14, y: 10, at: 62 },
];

const halo: Record<string, Keyframe[]> = {
  alpha: move(0.25, [LENGTH / 2, 0.6, 'quadInOut'], [LENGTH, 0.25, 'quadInOut']),
};

function glint(at: number): Record<string, Keyframe[]> {
  const [middle, end] = [at + 10, at + 24];
  // The key at `at` repeats the first value, so the glint waits at that size instead of growing
  // from frame 0.
  const size = move(0.1, [at, 0.1], [middle, 0.85, 'quadOut'], [end, 0.1, 'quadIn']);
  return {
    scaleX: size,
    scaleY: size,
    alpha: move(0, [at, 0], [middle, 1], [end, 0]),
    rotation: move(0, [at, 0], [end, 70]),
  };
}

/** A looping shine around the badge of top-grade dogs. */
export default {
  type: 'View',
  child: [
    { ...image('game/effect/glow.png', { ...centred, scaleX: 0.42, scaleY: 0.26 }), compId: 1 },
    ...GLINTS.map(({ x, y }, index) => ({
      ...image('game/effect/sparkle.png', { ...centred, x, y }),
      compId: index + 2,
    })),
  ],
  animations: [
    timeline('ani6S', {
      1: halo,
      ...Object.fromEntries(GLINTS.map(({ at }, index) => [index + 2, glint(at)])),
    }),
  ],
} as Layout;
