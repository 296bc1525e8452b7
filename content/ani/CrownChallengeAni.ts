/*
 * A single glow whose alpha rises from 0.25 to 0.55 and sinks back.
 */
import type { Layout } from '#engine';
import { image, move, timeline } from '#ui/kit';

/**
 * Frames per breath. It ends on its starting alpha, so a repeat shows no jump.
 */
const BREATH = 200;

/** A soft glow that pulses behind the wheel. */
export default {
  type: 'View',
  child: [
    { ...image('game/effect/glow.png', { anchorX: 0.5, anchorY: 0.5, scaleX: 2.1, scaleY: 2.1 }), compId: 1 },
  ],
  animations: [
    timeline('ani1', {
      1: { alpha: move(0.25, [BREATH / 2, 0.55, 'quadInOut'], [BREATH, 0.25, 'quadInOut']) },
    }),
  ],
} satisfies Layout;
