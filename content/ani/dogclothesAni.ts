/*
 * Sets five sparkles around the origin, each twinkling by its index.
 */
import type { Layout } from '#engine';
import { sparkle, timeline, twinkle } from '#ui/kit';

/**
 * The x and y of each sparkle. A new pair adds both its image and its motion.
 */
const PLACES = [
  [-104, -96],
  [108, -40],
  [-96, 56],
  [84, -130],
  [100, 84],
] as const;

/** The sparkles around a dog in fine clothes. */
export default {
  type: 'View',
  child: PLACES.map(([x, y], i) => sparkle(i + 1, x, y)),
  animations: [timeline('sparkle', Object.fromEntries(PLACES.map((_, i) => [i + 1, twinkle(i)])))],
} satisfies Layout;
