import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

/** The glow behind dogs that share a trait with their rival. */
export default {
  type: 'View',
  child: [{ type: 'Box', compId: 1, props: { name: 'light' } }],
  animations: [timeline('ani1', { 1: { alpha: move(0.5, [30, 1, 'quadInOut'], [60, 0.5, 'quadInOut']) } })],
} as Layout;
