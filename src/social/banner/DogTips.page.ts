import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { colors, image } from '#ui/kit';

export const path = 'game/DogTips';
export const bundle = 'RollScreen';

/** The strip of the scrolling banner, between the two columns of entries. It takes no touches. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseEnabled: false },
  child: [
    image(
      'game/chat/strip.png',
      { var: 'tips', x: 120, y: 98, width: 484, height: 44 },
      { type: 'uibehavior.RollScreenLabel', props: { var: 'tipLabel', x: 48, y: 8, width: 420, fontSize: 23, color: colors.cream, speed: 3 } },
      image('game/chat/horn.png', { x: -8, y: -8 }),
    ),
  ],
} satisfies PageLayout<Words>;
