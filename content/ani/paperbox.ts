import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';
import { box, image } from '#ui/kit/pieces';

const [WHOLE, LID] = [1, 2];
const LID_Y = 108;

/** The box in which the dog is found, in the frame of a map pet: it trembles, and then its lid flies off. */
export default {
  type: 'View',
  child: [
    {
      ...box({ x: 80, y: 184, pivotX: 80, pivotY: 184 }, image('game/paperbox/box.png', { y: 80 }), {
        ...image('game/paperbox/lid.png', { x: 80, y: LID_Y, anchorX: 0.5, anchorY: 0.5 }),
        compId: LID,
      }),
      compId: WHOLE,
    },
  ],
  animations: [
    timeline('ani1', {
      [WHOLE]: { rotation: move(0, [50, 0], [55, -6], [61, 6], [67, -4], [73, 3], [80, 0]) },
      [LID]: {
        y: move(LID_Y, [52, LID_Y], [62, LID_Y - 12, 'quadOut'], [74, LID_Y, 'quadIn']),
        rotation: move(0),
        alpha: move(1),
      },
    }),
    timeline('ani2', {
      [WHOLE]: { rotation: move(0), scaleY: move(1, [8, 0.85], [18, 1.1], [28, 1]) },
      [LID]: {
        y: move(LID_Y, [8, LID_Y], [40, -20, 'quadOut']),
        rotation: move(0, [8, 0], [40, 70]),
        alpha: move(1, [28, 1], [42, 0]),
      },
    }),
  ],
} as Layout;
