/*
 * Plays a tap as a ring that widens and fades while six sparkles fly outward and shrink. The child
 * list and the timeline take their ids from the same indices, with the ring at 1 and the sparks
 * from 2, so both must change together.
 */
import type { Keyframe, Layout } from '#engine';
import { image, middle, move, timeline } from '#ui/kit';

const RAYS = 6;

const ring: Record<string, Keyframe[]> = {
  scaleX: move(0.12, [16, 0.5, 'quartOut']),
  scaleY: move(0.12, [16, 0.5, 'quartOut']),
  alpha: move(0.8, [4, 0.8], [16, 0, 'quadIn']),
};

/** A spark that leaves the finger in its own direction. */
function spark(index: number): Record<string, Keyframe[]> {
  // The half step turns the fan: index 0 leaves at 30 degrees and index 1 at 90, instead of 0 and
  // 60.
  const angle = ((index + 0.5) / RAYS) * 2 * Math.PI;
  const size = move(0.5, [6, 0.62], [20, 0.1, 'quadIn']);
  return {
    x: move(12 * Math.cos(angle), [20, 52 * Math.cos(angle), 'quartOut']),
    y: move(12 * Math.sin(angle), [20, 52 * Math.sin(angle), 'quartOut']),
    scaleX: size,
    scaleY: size,
    alpha: move(1, [10, 1], [20, 0]),
  };
}

const sparks = Array.from({ length: RAYS }, (_, index) => index);

/** The effect for a tap anywhere on the screen. */
export default {
  type: 'View',
  child: [
    { ...image('game/effect/ring.png', middle), compId: 1 },
    ...sparks.map((index) => ({ ...image('game/effect/sparkle.png', middle), compId: index + 2 })),
  ],
  animations: [
    timeline('ani1', { 1: ring, ...Object.fromEntries(sparks.map((index) => [index + 2, spark(index)])) }),
  ],
} as Layout;
