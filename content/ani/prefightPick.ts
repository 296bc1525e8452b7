/*
 * Pulses a frame by 7 percent over 48 frames, ending at the size it started with, so that a repeat
 * shows no jump.
 */
import type { Layout } from '#engine';
import { move, timeline } from '#ui/kit/motion';

const size = move(1, [24, 1.07, 'quadInOut'], [48, 1, 'quadInOut']);

/** The frame around the dog that attacks next. */
export default {
  type: 'View',
  child: [
    {
      type: 'Box',
      props: { name: 'boxMine01' },
      child: [{ type: 'Box', compId: 1, props: { name: 'imgPick' } }],
    },
  ],
  animations: [timeline('ani1', { 1: { scaleX: size, scaleY: size } })],
} as Layout;
