import type { Keyframe, Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

const TIPS = 1;

/** Makes keyframes relative to the node's position. */
const fromThere = (keyframes: Keyframe[]): Keyframe[] =>
  keyframes.map((frame) => ({ ...frame, label: 'rel' }));

/** A short message: it rises into place, stays to be read, and floats away. */
export default {
  type: 'View',
  child: [{ type: 'Box', compId: TIPS, props: { name: 'tips' } }],
  animations: [
    timeline('ani1', {
      [TIPS]: {
        y: fromThere(move(36, [14, 0, 'backOut'], [92, 0], [112, -64, 'quadIn'])),
        alpha: move(0, [8, 1], [96, 1], [112, 0]),
      },
    }),
  ],
} satisfies Layout;
