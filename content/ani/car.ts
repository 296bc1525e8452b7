import type { Keyframe, Layout } from '#engine';
import { image, middle, move, type Piece, timeline } from '#ui/kit';
import { swing } from './kit/swing';

const LENGTH = 60;
const [SHADE, VAN, REAR, FRONT, PUFF] = [1, 2, 3, 4, 5];
const PUFFS = 3;
/** The middle of the van. */
const [X, Y] = [145, 107];
const GROUND = Y + 120;
const wheel = (x: number) => image('game/delivery/wheel.png', { ...middle, x, y: Y + 92 });
const numbered = (piece: Piece, compId: number) => ({ ...piece, compId });

const rolls = { rotation: move(0, [LENGTH, 720]) };

/** A puff of dust behind the van. */
function puff(index: number): Record<string, Keyframe[]> {
  const start = index * 12;
  const end = start + 34;
  const size = move(0.2, [start, 0.2], [end, 0.8, 'quadOut']);
  return {
    x: move(X - 128, [start, X - 128], [end, X - 216, 'quadOut']),
    y: move(GROUND - 16, [start, GROUND - 16], [end, GROUND - 36]),
    scaleX: size,
    scaleY: size,
    alpha: move(0, [start, 0], [start + 3, 0.9], [end, 0]),
  };
}

/** A looping delivery van, shown while an order is in progress. */
export default {
  type: 'View',
  child: [
    numbered(image('game/delivery/shade.png', { ...middle, x: X, y: GROUND }), SHADE),
    ...Array.from({ length: PUFFS }, (_, i) =>
      numbered(image('game/effect/puff.png', { ...middle, alpha: 0 }), PUFF + i),
    ),
    numbered(image('game/delivery/van.png', { ...middle, x: X, y: Y }), VAN),
    numbered(wheel(X - 82), REAR),
    numbered(wheel(X + 78), FRONT),
  ],
  animations: [
    timeline('ani1', {
      // A bumpy road shakes it: up and down, and a little forward and back.
      [VAN]: { y: swing(Y, Y - 6, 3, LENGTH), rotation: swing(0.8, -1, 2, LENGTH) },
      [REAR]: rolls,
      [FRONT]: rolls,
      ...Object.fromEntries(Array.from({ length: PUFFS }, (_, i) => [PUFF + i, puff(i)])),
    }),
  ],
} as Layout;
