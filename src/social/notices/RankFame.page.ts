/*
 * Lays out a notice over a night mask: rays and a laurel behind a trophy, a framed player head on
 * the trophy's spot, then a ribbon, a line of text and one button.
 */
import { box, button, colors, image, label, move, moved, nightMask, page, playerHead, ribbon, timeline } from '#ui/kit';

export const path = 'game/RankFame';
export const bundle = 'PeekRankFame';
export const assets = ['game/frame.atlas'];

/**
 * Ties the rays to their entry in the timeline, so both must use this same number.
 */
const RAYS = 10;
/**
 * The head has no anchor of its own here and meets this centre by its corner: 272 + 176 / 2 = 360,
 * and 312 + 176 / 2 = 400.
 */
const middle = { x: 360, y: 400, anchorX: 0.5, anchorY: 0.5 };
const line = { left: 70, right: 70, top: 660, align: 'center', wrap: true, fontSize: 32, leading: 10, color: colors.cream } as const;

const notice = box(
  { var: 'boxSuccess', width: 720, height: 940, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
  moved(RAYS, image('game/effect/rays.png', { width: 760, height: 760, ...middle })),
  image('game/chat/laurel.png', middle),
  image('game/icons/trophy.png', { var: 'imgTrophy', width: 230, height: 230, ...middle }),
  box(
    { var: 'boxFifty' },
    playerHead({ var: 'box_head', size: 176, x: 272, y: 312, mouseEnabled: false }),
    image('game/frame/fra_head01_4.png', { var: 'HeadFrame', width: 260, height: 260, ...middle }),
  ),
  ribbon({ var: 'text02' }, { skin: 'game/common/ribbon_gold.png', width: 600, centerX: 0, top: 50 }),
  label('number', '', { var: 'text01', ...line }),
  button('primary', { cn: '太好了', en: 'Great!' }, { var: 'btnDone', width: 320, centerX: 0, bottom: 30 }),
);

/** A place in the hall of fame, or the avatar frame won there. */
export default page(nightMask(), notice, timeline('success_Loop', { [RAYS]: { rotation: move(0, [900, 360]) } }));
