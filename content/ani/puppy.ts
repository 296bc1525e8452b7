import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

const HEAD = 1;

/** A puppy tilts its head from side to side. */
export default {
  type: 'View',
  child: [
    { type: 'Box', props: { name: 'box' }, child: [{ type: 'Box', compId: HEAD, props: { name: 'head' } }] },
  ],
  animations: [
    timeline('ani1', {
      [HEAD]: {
        rotation: move(
          0,
          [24, -7, 'quadInOut'],
          [60, -7],
          [96, 7, 'quadInOut'],
          [132, 7],
          [156, 0, 'quadInOut'],
          [190, 0],
        ),
      },
    }),
  ],
} satisfies Layout;
