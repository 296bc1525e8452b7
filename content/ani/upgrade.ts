import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

const size = move(0.2, [16, 1, 'quadOut'], [50, 1.1]);

/** The light behind a dog that has reached a higher level. */
export default {
  type: 'View',
  child: [{ type: 'Box', compId: 1, props: { name: 'LvLight' } }],
  animations: [
    timeline('ani1', {
      1: {
        scaleX: size,
        scaleY: size,
        rotation: move(0, [50, 70]),
        alpha: move(0, [6, 1], [36, 1], [50, 0]),
      },
    }),
  ],
} as Layout;
