import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

const size = move(0.3, [12, 1.2, 'quadOut'], [18, 1], [52, 1]);

/** The words over a dog that has reached a higher level. */
export default {
  type: 'View',
  child: [{ type: 'Box', compId: 1, props: { name: 'LvUp' } }],
  animations: [
    timeline('ani1', { 1: { scaleX: size, scaleY: size, alpha: move(0, [6, 1], [42, 1], [54, 0]) } }),
  ],
} as Layout;
