import type { Layout } from '#engine';
import { image, sway, timeline } from '#ui/kit';

/** The light on a dog in fine clothes. It is added to what lies below. */
export default {
  type: 'View',
  child: [
    { ...image('game/effect/glow.png', { width: 300, height: 300, anchorX: 0.5, anchorY: 0.5 }), compId: 1 },
  ],
  animations: [timeline('sparkle', { 1: { alpha: sway(0, 0.18) } })],
} satisfies Layout;
