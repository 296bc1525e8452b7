import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

const size = move(2.6, [14, 0.9, 'quadIn'], [20, 1.08], [26, 1]);

/** The head of whoever has beaten a dog lands on it like a stamp. */
export default {
  type: 'View',
  child: [
    { type: 'Box', props: { name: 'boxFail' }, child: [{ type: 'Box', compId: 1, props: { name: 'head' } }] },
  ],
  animations: [timeline('ani1', { 1: { scaleX: size, scaleY: size, alpha: move(0, [6, 1], [40, 1]) } })],
} as Layout;
