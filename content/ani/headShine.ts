import type { Keyframe, Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image } from '#ui/kit/pieces';

/** The ring of an avatar frame, relative to the frame's centre. */
const RING = { y: 15, radius: 68 };
const LENGTH = 110;
/** The glints' angles, in degrees from the top, and their times. */
const GLINTS = [
  [-58, 0],
  [72, 18],
  [150, 40],
  [-135, 58],
  [18, 78],
] as const;

function glint(at: number): Record<string, Keyframe[]> {
  const size = move(0.1, [at, 0.1], [at + 10, 1.1, 'quadOut'], [at + 28, 0.1, 'quadIn']);
  const turn = move(0, [at, 0], [at + 28, 80]);
  return {
    scaleX: size,
    scaleY: size,
    rotation: turn,
    alpha: move(0, [at, 0], [at + 8, 1], [at + 28, 0], [LENGTH, 0]),
  };
}

/** A looping shine on a rare avatar frame. */
export default {
  type: 'View',
  child: GLINTS.map(([angle], index) => {
    const turn = (angle * Math.PI) / 180;
    const place = { x: RING.radius * Math.sin(turn), y: RING.y - RING.radius * Math.cos(turn) };
    return {
      ...image('game/effect/sparkle.png', { ...place, anchorX: 0.5, anchorY: 0.5, alpha: 0 }),
      compId: index + 1,
    };
  }),
  animations: [timeline('ani1', Object.fromEntries(GLINTS.map(([, at], index) => [index + 1, glint(at)])))],
} as Layout;
