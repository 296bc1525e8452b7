/*
 * Lays out the settlement box and its two timelines. CrownChallengeView reaches the box through
 * its var, and the parts inside it by name, so a renamed part must be renamed there too. The box
 * starts hidden; endGame fills it, shows it and then plays both timelines.
 */
import { box, button, colors, image, label, middle, move, moved, nightMask, playerHead, ribbon, scaled, timeline } from '#ui/kit';

/**
 * Each number ties a piece wrapped in moved to the track with the same key in a timeline. A piece
 * and its track must use the same constant, or the track has nothing to move.
 */
const [RESULT, RAYS, DOG, LEVEL, RECORD] = [20, 21, 22, 23, 24];

const beaten = box(
  { name: 'box_surpass', x: 170, y: 878, width: 380, height: 96 },
  image('game/common/panel_dark.png', { left: 0, right: 0, top: 0, bottom: 0 }),
  playerHead({ name: 'img_head', size: 68, x: 22, y: 14, mouseEnabled: false }),
  label('caption', { cn: '你超越了', en: 'You beat' }, { x: 112, y: 14, width: 240, color: colors.cream }),
  label('number', '', { name: 'name', x: 112, y: 44, width: 240 }),
);

/** The end of a challenge. It blocks the board, but leaves the buttons at the top usable. */
export const result = moved(
  RESULT,
  box(
    { var: 'box_settlement', centerX: 0, centerY: 0, width: 720, height: 1280, visible: false },
    nightMask(),
    moved(RAYS, image('game/effect/rays.png', { ...middle, x: 360, y: 420, scaleX: 1.7, scaleY: 1.7, alpha: 0.55, blendMode: 'lighter' })),
    moved(DOG, image('game/challenge/king.png', { anchorX: 0.5, anchorY: 1, x: 360, y: 620 })),
    ribbon({ cn: '本次到达关卡', en: 'Level Reached' }, { skin: 'game/common/ribbon_purple.png', centerX: 0, y: 586, width: 560 }),
    moved(LEVEL, { type: 'Label', props: { name: 'level', font: 'font_crown_2', ...middle, x: 360, y: 762 } }),
    moved(
      RECORD,
      label(
        'title',
        { cn: '新纪录！', en: 'New record!' },
        { name: 'new', ...middle, x: 566, y: 742, width: 220, fontSize: 38, color: '#ffe784', rotation: -10, align: 'center' },
      ),
    ),
    label('number', '', { name: 'missed', ...middle, x: 360, y: 848, width: 500, fontSize: 30, color: colors.cream, align: 'center' }),
    beaten,
    button('secondary', { cn: '炫耀一下', en: 'Share' }, { name: 'share', x: 70, y: 996, width: 280 }),
    button('primary', { cn: '再来一次', en: 'Play again' }, { name: 'next', x: 370, y: 996, width: 280 }),
  ),
);

/**
 * The entrance brings the level in late: it stays at scale 0 until 12, then grows to 1.8 at 30. In
 * jiesuan2 the record label swells to 1.12 at 30, is back at 1 at 60, and so on. Its 40 steps end
 * at 1200 with scale 1, just as the rays complete 360 degrees, so a repeat starts without a jump.
 */
export const resultAnimations = [
  timeline('jiesuan', {
    [RESULT]: { alpha: move(0, [10, 1]) },
    [DOG]: scaled(move(0.3, [18, 1, 'backOut'])),
    [LEVEL]: scaled(move(0, [12, 0], [30, 1.8, 'backOut'])),
  }),
  timeline('jiesuan2', {
    [RAYS]: { rotation: move(0, [1200, 360]) },
    [RECORD]: scaled(move(1, ...Array.from({ length: 40 }, (_, i): [number, number, string] => [30 * (i + 1), i % 2 ? 1 : 1.12, 'quadInOut']))),
  }),
];
