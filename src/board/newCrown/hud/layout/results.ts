/*
 * Lays out what the player sees at the end of a wheel: the success page with its rewards, and the
 * short failure notice, both hidden at first. The success page has timelines to open, loop and
 * close, while the failure notice fades in and out within a single one. The anchors matter to the
 * movement: the dog grows and sways from its feet, and the title and rewards grow from their
 * middle.
 */
import { box, button, colors, image, label, middle, move, moved, nightMask, type Piece, ribbon, scaled, slot, timeline } from '#ui/kit';

const [SUCCESS, SHADE, RAYS, DOG, TITLE, FIRST, SECOND, DONE, FAILURE] = [30, 31, 32, 33, 34, 35, 36, 37, 38];

/**
 * The x is the middle of the slot. The two slots stand at 278 and 442, which is 82 to either side
 * of the page's middle at 360. Their inner names are the same, so one piece of code can fill
 * either.
 */
const reward = (name: string, compId: number, x: number): Piece =>
  moved(compId, slot({ name, ...middle, x, y: 790, rarity: 4 }, { name: 'iconGoods' }, { name: 'goldNum' }));

const line = { left: 60, right: 60, align: 'center' } as const;

/** A dog jumps for joy above the passed level's rewards. */
export const success = moved(
  SUCCESS,
  box(
    { var: 'boxSuccess', centerX: 0, centerY: 0, width: 720, height: 1280, visible: false },
    moved(SHADE, nightMask({ name: 'blackBg' })),
    moved(RAYS, image('game/effect/rays.png', { ...middle, x: 360, y: 440, scaleX: 1.7, scaleY: 1.7, alpha: 0.55, blendMode: 'lighter' })),
    moved(DOG, image('game/levels/champion.png', { anchorX: 0.5, anchorY: 1, x: 360, y: 622 })),
    moved(TITLE, ribbon({ var: 'textTitle1' }, { ...middle, x: 360, y: 640, width: 600 })),
    reward('boxReward01', FIRST, 278),
    reward('boxReward02', SECOND, 442),
    moved(DONE, button('primary', { cn: '领取', en: 'Collect' }, { name: 'btnDone', x: 210, y: 900, width: 300 })),
    box(
      { name: 'boxChallenge', y: 1016, width: 720, height: 130, visible: false },
      label('body', { cn: '已超过的玩家', en: 'Players you have overtaken' }, { ...line, color: colors.cream }),
      label('number', '', { name: 'text04', ...line, y: 34, fontSize: 44, color: '#ffe784' }),
      label('caption', '', { name: 'labTime', ...line, y: 94, color: colors.cream }),
    ),
  ),
);

/** Says that the wheel wasn't cleared. It lets touches through, because the next wheel follows at once. */
export const failure = moved(
  FAILURE,
  box(
    { var: 'boxFailure', ...middle, x: 360, y: 700, width: 560, height: 108, visible: false, mouseEnabled: false },
    image('game/common/tip.png', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('number', { cn: '差一点！再来一次', en: 'So close! Try again' }, { left: 24, right: 24, y: 26, fontSize: 46, align: 'center' }),
  ),
);

/** Keyframes that pop a node in, starting at a frame. */
const popIn = (start: number) => scaled(move(0, [start, 0], [start + 14, 1, 'backOut']));

/**
 * The parts appear one after another: the title from frame 1, the dog from 4, the rewards from 12
 * and 17. In the loop, the dog's 20 steps of 60 frames last the 1200 frames of one full turn of
 * the rays. The last step has i = 19, which is odd, so the dog ends upright, as it began.
 */
export const resultAnimations = [
  timeline('success_Open_0', {
    [SUCCESS]: { alpha: move(0, [8, 1]) },
    [DOG]: popIn(4),
    [TITLE]: popIn(1),
    [FIRST]: popIn(12),
    [SECOND]: popIn(17),
    [DONE]: { alpha: move(0, [20, 0], [30, 1]) },
  }),
  timeline('success_Loop', {
    [RAYS]: { rotation: move(0, [1200, 360]) },
    [DOG]: { rotation: move(0, ...Array.from({ length: 20 }, (_, i): [number, number, string] => [60 * (i + 1), i % 2 ? 0 : 4, 'quadInOut'])) },
  }),
  timeline('success_close', { [SUCCESS]: { alpha: move(1, [10, 0]) } }),
  timeline('failure_0', {
    [FAILURE]: { ...scaled(move(0.5, [12, 1, 'backOut'])), alpha: move(0, [6, 1], [60, 1], [74, 0]) },
  }),
];
