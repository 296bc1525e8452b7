import type { Layout } from '#engine';
import { box, image, middle, move, type Piece, timeline } from '#ui/kit';
import { chance } from './kit/chance';

/** One full rotation of the light, in frames. */
const LENGTH = 60 * 48;
const RAYS = 1;
const GLINTS = 14;

const between = chance(5);

/** Motes that rise in the light over the meadow, each at its own time. */
const motes = Array.from({ length: GLINTS }, (_, i) => {
  const [x, y, size] = [between(-460, 460), between(140, 560), between(0.25, 0.55)];
  const [start, lasts] = [Math.round(between(0, LENGTH - 700)), Math.round(between(420, 680))];
  const picture: Piece = image('game/effect/sparkle.png', {
    ...middle,
    scaleX: size,
    scaleY: size,
    alpha: 0,
  });
  return {
    piece: { ...picture, compId: RAYS + 1 + i },
    motion: {
      x: move(x, [start, x], [start + lasts, x + between(-90, 90), 'quadInOut']),
      y: move(y, [start, y], [start + lasts, y - between(160, 320), 'quadInOut']),
      alpha: move(0, [start, 0], [start + 90, 0.85], [start + lasts - 120, 0.7], [start + lasts, 0]),
    },
  };
});

/** Light that rotates behind the wheel and over the park, middle on the board. */
export default {
  type: 'View',
  child: [
    {
      ...image('game/effect/rays.png', { ...middle, y: -240, scaleX: 2.6, scaleY: 2.6, alpha: 0.1 }),
      compId: RAYS,
    },
    box({}, ...motes.map(({ piece }) => piece)),
  ],
  animations: [
    timeline('ani1', {
      [RAYS]: { rotation: move(0, [LENGTH, 360]) },
      ...Object.fromEntries(motes.map(({ motion }, i) => [RAYS + 1 + i, motion])),
    }),
  ],
} satisfies Layout;
