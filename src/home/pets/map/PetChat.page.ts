import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, move, moved, timeline } from '#ui/kit';

export const path = 'game/home/PetChat';
export const bundle = 'HomeBase';

const BUBBLE = 10;
const pop = move(0.4, [12, 1, 'backOut']);

/** What a pet on the map says. It stands on the origin, and fades after a while. */
export default {
  type: 'View',
  props: { mouseThrough: true },
  child: [
    moved(
      BUBBLE,
      box(
        {},
        image('game/common/row.png', { var: 'chatBg', y: -68, height: 68, anchorX: 0.5 }),
        label('body', '', { var: 'chatText', fontSize: 24, y: -38, anchorX: 0.5, anchorY: 0.5 }),
      ),
    ),
  ],
  animations: [timeline('say', { [BUBBLE]: { scaleX: pop, scaleY: pop, alpha: move(1, [144, 1], [180, 0]) } })],
} satisfies PageLayout<Words>;
