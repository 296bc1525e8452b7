/*
 * Lays out three gift boxes on top of one another, transparent at first, with one opening timeline
 * for each. Playing `ani1`, `ani2` or `ani3` fades in just the box of that size, and the other two
 * stay unseen.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, move, moved, timeline } from '#ui/kit';

export const path = 'game/home/lihe';
export const bundle = 'HomeBase';

const SIZES = [0, 1, 2] as const;
/**
 * Box and lid ids are these bases plus the size, so size 2 uses 12 and 22.
 */
const [BOX, LID] = [10, 20];

const gift = (size: (typeof SIZES)[number]) =>
  moved(
    BOX + size,
    box(
      { x: 140, y: 320, width: 280, height: 320, anchorX: 0.5, anchorY: 1, alpha: 0 },
      image(`game/furnishing/gift_${size}.png`, { x: 10, y: 120 }),
      moved(LID + size, image(`game/furnishing/lid_${size}.png`, { x: 140, y: 80, anchorX: 0.5, anchorY: 0.5 })),
    ),
  );

/** The box drops, bounces and shakes, and its lid flies off. */
function opening(size: number) {
  // Larger gifts are drawn larger: 1, 1.12 and 1.24. The squash is relative to that, so size 2
  // widens to about 1.46 while its height drops to about 0.97.
  const full = 1 + size * 0.12;
  const squash = (by: number) => move(full, [16, full], [20, full * (1 + by)], [27, full], [52, full], [58, full * (1 + by)], [64, full, 'backOut']);
  return timeline(`ani${size + 1}`, {
    [BOX + size]: {
      y: move(-420, [16, 320, 'quadIn']),
      scaleX: squash(0.18),
      scaleY: squash(-0.22),
      rotation: move(0, [30, 0], [35, -7], [41, 7], [47, -5], [52, 0]),
      alpha: move(0, [6, 1], [72, 1], [88, 0]),
    },
    [LID + size]: { y: move(80, [58, 80], [80, -260, 'quadOut']), x: move(140, [58, 140], [80, 230]), rotation: move(0, [58, 0], [80, 38]) },
  });
}

/** The gift boxes of a task, an area and a house, each with its own opening. */
export default {
  type: 'View',
  props: { width: 280, height: 320, centerX: 0, centerY: 40, mouseEnabled: false },
  child: SIZES.map(gift),
  animations: SIZES.map(opening),
} satisfies PageLayout<Words>;
