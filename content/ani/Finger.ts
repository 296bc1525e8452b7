/*
 * Loops a tap in 56 frames: the hand closes in, presses, and withdraws while a ripple spreads.
 */
import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image } from '#ui/kit/pieces';

const [RIPPLE, HAND] = [1, 2];
/**
 * Stays small until frame 20, the moment the hand arrives.
 */
const spread = move(0.2, [20, 0.2], [50, 1.2, 'quadOut']);
/**
 * Used for both x and y, so the hand comes in diagonally, rests from frame 20 to 30 and ends where
 * it began.
 */
const approach = move(26, [20, 0, 'quadIn'], [30, 0], [56, 26, 'quadInOut']);
const squeeze = move(1, [20, 0.88, 'quadIn'], [30, 0.88], [56, 1, 'quadInOut']);

/** A hand that taps the origin. Its images are in `game/ani.atlas`. */
export default {
  type: 'View',
  child: [
    { ...image('game/ani/ripple.png', { anchorX: 0.5, anchorY: 0.5, alpha: 0 }), compId: RIPPLE },
    { ...image('game/ani/hand.png', { pivotX: 22, pivotY: 16 }), compId: HAND },
  ],
  animations: [
    timeline('ani1', {
      [RIPPLE]: { scaleX: spread, scaleY: spread, alpha: move(0, [19, 0], [21, 1], [50, 0, 'quadIn']) },
      [HAND]: { x: approach, y: approach, scaleX: squeeze, scaleY: squeeze },
    }),
  ],
} as Layout;
