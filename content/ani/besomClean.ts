/*
 * Sweeps a broom one way and back while each stroke throws up a puff of dust. The two puffs share
 * one image description and differ in id, side and start time.
 */
import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { image } from '#ui/kit/pieces';
import { swing } from './kit/swing';

const FRAMES = 40;
const puff = image('game/effect/puff.png', { anchorX: 0.5, anchorY: 0.5, alpha: 0 });

/** Dust that a stroke throws to one side (1 right, -1 left). */
function dust(side: number, start: number) {
  // With starts of 2 and 22, the puffs run from 2 to 20 and from 22 to 40, so the second ends with
  // the broom's last frame.
  const end = start + 18;
  const size = move(0.3, [start, 0.3], [end, 0.8, 'quadOut']);
  return {
    x: move(side * 30, [start, side * 30], [end, side * 150, 'quadOut']),
    y: move(10, [start, 10], [end, -24, 'quadOut']),
    alpha: move(0, [start, 0], [start + 5, 0.9], [end, 0]),
    scaleX: size,
    scaleY: size,
  };
}

/** A broom that sweeps there and back once. */
export default {
  type: 'View',
  child: [
    { ...puff, compId: 1 },
    { ...puff, compId: 2 },
    { ...image('game/furnishing/broom.png', { anchorX: 0.5, anchorY: 0.2, y: -150 }), compId: 3 },
  ],
  animations: [
    timeline('ani1', {
      1: dust(1, 2),
      2: dust(-1, 22),
      3: { rotation: swing(22, -22, 1, FRAMES), x: swing(-20, 20, 1, FRAMES) },
    }),
  ],
} as Layout;
