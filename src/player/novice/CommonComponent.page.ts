/*
 * Lays out a page whose one child is the template of a new player's task strip, with the
 * `lingjiang` animation for its gift. The numbers passed to `moved` tie the two together: each
 * marked piece is driven by the timeline entry under the same number. Gift, rays and gold
 * background start hidden.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, image, label, middle, move, moved, type Piece, timeline } from '#ui/kit';

export const path = 'game/CommonComponent';

const RAYS = 1;
const GIFT = 2;

/** A new player's task: a strip with the goal, and a glowing gift once it is done. */
const noviceTask: Piece = {
  type: 'uibehavior.NoviceTaskBox',
  props: { name: 'NoviceTask', width: 420, height: 88 },
  child: [
    image('game/common/row.png', { name: 'imgTitleBg', width: 420, height: 88 }),
    image('game/common/row_gold.png', { name: 'imgBg', width: 420, height: 88, visible: false }),
    box(
      { name: 'lightBox', x: 54, y: 40, visible: false },
      moved(RAYS, image('game/effect/rays.png', { name: 'rays', ...middle, scaleX: 0.34, scaleY: 0.34 })),
    ),
    image('game/icons/tasks.png', { x: 18, y: 8, width: 68, height: 68 }),
    moved(GIFT, image('game/icons/gift.png', { name: 'gift', x: 54, y: 40, ...middle, visible: false })),
    label('body', '', { name: 'labTask', left: 104, right: 22, top: 8, height: 66, valign: 'middle' }),
  ],
};

/**
 * Swings to -9, 8 and -5, is level again at 16 and then rests until 40, where the rays' turn ends
 * too.
 */
const nod = move(0, [4, -9, 'quadOut'], [9, 8, 'quadInOut'], [13, -5, 'quadInOut'], [16, 0], [40, 0]);

/** Nodes that components instantiate themselves, and their animations. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [noviceTask],
  animations: [timeline('lingjiang', { [RAYS]: { rotation: move(0, [40, 30]) }, [GIFT]: { rotation: nod } })],
} satisfies PageLayout<Words>;
