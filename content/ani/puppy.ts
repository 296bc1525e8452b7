/*
 * Animates one named, empty box in two ways. The tilt returns to 0 at frame 156 and rests until
 * 190, so it can repeat without a jump. The birth overshoots more in height than in width (1.4
 * against 1.3), squashes, and settles at 1.
 */
import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

const HEAD = 1;

/** A puppy's head: tilting from side to side (`ani1`), and popping up at its birth (`ani2`). */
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
    timeline('ani2', {
      [HEAD]: {
        scaleX: move(0.1, [16, 1.3, 'quadOut'], [28, 0.92, 'quadInOut'], [40, 1, 'quadInOut']),
        scaleY: move(0.1, [16, 1.4, 'quadOut'], [28, 0.88, 'quadInOut'], [40, 1, 'quadInOut']),
      },
    }),
  ],
} satisfies Layout;
