/*
 * Lays out a single bubble with an item on a rosette to the left of its text. One timeline pops
 * the bubble up and the other turns the rosette and rocks the item; they move different nodes, so
 * both can run at once.
 */
import { swing } from '#content/ani/kit/swing';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, move, moved, timeline } from '#ui/kit';
import { backdrop, bubble, content, paw, tapLabel } from './layout/bubble';

export const path = 'game/DialogNovice';
export const bundle = 'ItemNoviceDialog';

const [BUBBLE, RAYS, ITEM] = [10, 11, 12];
/**
 * Shared by rosette and item, so both turn about the same point, their own centre.
 */
const middle = { x: 130, y: 140, anchorX: 0.5, anchorY: 0.5 };
/**
 * Used for both scales, so the bubble keeps its proportions as it grows.
 */
const grow = move(0.6, [14, 1, 'backOut']);

/** Presents an item that the player has obtained for the first time. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    backdrop(),
    box(
      { var: 'boxMain', width: 720, height: 1280 },
      moved(
        BUBBLE,
        bubble(
          { var: 'Box_dialogue', x: 360, y: 900, height: 300, anchorX: 0.5, anchorY: 0.5 },
          moved(RAYS, image('game/dialog/rosette.png', middle)),
          moved(ITEM, image('game/getprops/icon_giftticket.png', { var: 'rewards', ...middle, width: 132, height: 132 })),
          content({ var: 'labelContent', x: 244, y: 48, width: 408, fontSize: 28 }),
          tapLabel({ var: 'labelClick' }),
          paw(),
        ),
      ),
    ),
  ],
  animations: [
    timeline('boxtext', { [BUBBLE]: { scaleX: grow, scaleY: grow, alpha: move(0, [6, 1]) } }),
    timeline('shine', { [RAYS]: { rotation: move(0, [240, 90]) }, [ITEM]: { rotation: swing(-6, 6, 2, 240) } }),
  ],
} satisfies PageLayout<Words>;
