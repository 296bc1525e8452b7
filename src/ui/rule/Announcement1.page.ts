/*
 * Lays out two independent parts, a title bar and a right-aligned foot line. `addTitle` builds the
 * bar alone, by this path and the name `boxAnnounceMain`, and then writes into its child `title`,
 * so these three names must match there.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label } from '#ui/kit';

export const path = 'game/Announcement1';

/** The parts of announcements and rules. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    box(
      // Top padding separates a title from the preceding text.
      { name: 'boxAnnounceMain', width: 548, height: 68 },
      image('game/common/plate_gold.png', { x: 4, y: 16, width: 540, height: 52 }),
      image('game/icons/paw.png', { x: 18, y: 22, width: 38, height: 38 }),
      label('heading', '', { name: 'title', fontSize: 28, x: 66, y: 16, width: 450, height: 48 }),
    ),
    box({ name: 'boxFoot', width: 300, height: 32 }, label('caption', '', { name: 'labelFootTime', width: 300, align: 'right' })),
  ],
} satisfies PageLayout<Words>;
