import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, middle } from '#ui/kit';

export const path = 'game/main/Game';
export const bundle = ['MainBase', 'NewCrownBase', 'CrownGameBase'] as const;
/** Wheel images are not listed: they are loaded one at a time. */
export const assets = ['game/board.atlas', 'game/effect.atlas', 'game/main.atlas', 'game/ani/donutRotateRule.ani'];

/** The playfield. Code adds the wheel and the knives to `field`, which shakes on hits. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    box(
      { var: 'field', width: 720, height: 1280 },
      // The parts that don't rotate: the highlight and the hub.
      box(
        { var: 'axis', x: 360, y: 400, zOrder: 30, visible: false },
        image('game/board/donut_light.png', middle),
        image('game/board/hub.png', middle),
      ),
    ),
  ],
} satisfies PageLayout<Words>;
