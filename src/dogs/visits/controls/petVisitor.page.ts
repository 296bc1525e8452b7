/*
 * Lays out the controls over a visited yard, with the owner's plate on top, a row of round buttons
 * and the owner's thanks. Pieces with a `var` are the fields that the view works with. The view
 * itself lets touches through, so the yard below stays usable between the controls. The two
 * timelines don't touch the pieces directly but find them by the numbers given to `moved`.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { button, image, label, move, moved, playerHead, roundButton, timeline } from '#ui/kit';
import { ownerPlate } from '../layout';

export const path = 'game/petBreed/petVisitor';
export const bundle = 'PetVisitor';

/**
 * Each number has to be the same in `moved` and in the timeline, or the animation loses its piece.
 */
const [PLATE, THANKS] = [10, 11];
/**
 * Shared by both buttons, so that one takes the other's exact place when the view swaps them.
 */
const FOLLOW = { size: 'small', right: 20, y: 34, width: 150 } as const;

const owner = ownerPlate(
  { var: 'boxPetOwnerInfo', top: 112, mouseEnabled: true },
  button('primary', { cn: '关注', en: 'Follow' }, { var: 'btnConcern', ...FOLLOW }),
  button('off', { cn: '已关注', en: 'Following' }, { var: 'btnfollowed', ...FOLLOW, mouseEnabled: false }),
);

const thanks = image(
  'game/common/panel_white.png',
  { var: 'boxLike', width: 440, height: 104, centerX: 0, bottom: 280, anchorX: 0.5, anchorY: 1, alpha: 0 },
  playerHead({ var: 'likeHead', size: 68, x: 18, y: 16, mouseEnabled: false }),
  label('heading', '', { var: 'textLiked', x: 104, y: 34, width: 300, fontSize: 28 }),
  image('game/icons/heart.png', { right: -22, y: -26, width: 68, height: 68 }),
);

/**
 * The lamps stand at x 16, 52 and 88, the middle one 8 higher than its neighbours.
 */
const lamps = [1, 2, 3].map((i) =>
  image('game/petBreed/petVisitor/icon_small_alarm_lamp2.png', {
    name: `Alarm${i}`,
    x: 16 + (i - 1) * 36,
    y: i === 2 ? -26 : -18,
    width: 36,
    height: 36,
  }),
);

/**
 * Grows from 0.4 to full size, with `backOut` overshooting a little before it settles.
 */
const pop = move(0.4, [14, 1, 'backOut']);

/** Lies over a visited yard: its owner, the like, and the ways on to other yards and back to the own. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    moved(PLATE, owner),
    roundButton('game/homeBar/friends.png', { cn: '去谁家', en: 'Neighbours' }, 112, { var: 'btnAttention', left: 24 }),
    roundButton('game/petBreed/petVisitor/btn_dianzan.png', '', 112, { var: 'btnLike', left: 200 }),
    roundButton('game/yard/visit.png', { cn: '下一家', en: 'Next' }, 112, { var: 'btnNext', right: 214 }),
    roundButton('game/entries/yard.png', { cn: '回后院', en: 'My yard' }, 140, { var: 'btnReturn', right: 14 }, ...lamps),
    moved(THANKS, thanks),
  ],
  animations: [
    timeline('Nameplate', { [PLATE]: { top: move(40, [22, 112, 'backOut']), alpha: move(0, [10, 1]) } }),
    timeline('ThumbsUp', { [THANKS]: { scaleX: pop, scaleY: pop, alpha: move(0, [6, 1], [130, 1], [150, 0]) } }),
  ],
} satisfies PageLayout<Words>;
