/*
 * Lays out the toast that `ShowTips` fills and enlarges. The background is tied to all four edges
 * and the label to the centre, so both follow the box's new size.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, colors, image, label } from '#ui/kit';

export const path = 'game/Tips';

/** Only the "tips" node is ever built. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    box(
      { name: 'tips', width: 360, height: 88 },
      image('game/tips/img_tips.png', { left: 0, right: 0, top: 0, bottom: 0 }),
      label('body', '', { name: 'tipLabel', fontSize: 28, color: colors.cream, centerX: 0, centerY: 0, align: 'center', leading: 6 }),
    ),
  ],
} satisfies PageLayout<Words>;
