/*
 * Describes the invitation page as data: a closed envelope and the letter that takes its place,
 * both centred over a night mask. One timeline drops the envelope in, and the other sends it off
 * while the letter grows into view. Labels without text and nodes with a `var` are left for the
 * view to fill and control.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, image, label, move, moved, nightMask, timeline } from '#ui/kit';

export const path = 'game/home/invitation';
export const bundle = 'MansionInvitation';
export const assets = ['game/ani/lihuaLeft.ani', 'game/ani/lihuaRight.ani'];

/**
 * These ids tie the two `moved` nodes to their tracks in the timelines, so both sides must use the
 * same constant.
 */
const [ENVELOPE, LETTER] = [10, 11];
/**
 * The centre of the 720 by 1280 page. The envelope's drop ends at this y of 640 and its exit
 * starts there, so a change here must be made in both timelines too.
 */
const middle = { x: 360, y: 640, anchorX: 0.5, anchorY: 0.5 };
const line = { left: 20, right: 20, align: 'center' } as const;
const action = { width: 420, centerX: 0, bottom: 62 };

/**
 * The glow comes first, to lie behind the envelope. Being 900 wide in a box of 520, it reaches 190
 * beyond each side. The hint at 390 sits below the box, whose height is 340.
 */
const envelope = box(
  { var: 'boxletter', width: 520, height: 340, ...middle },
  image('game/effect/glow.png', { width: 900, height: 760, centerX: 0, centerY: 0 }),
  image('game/housePages/envelope.png', { width: 520, height: 340 }),
  label('number', { cn: '一封给你的信，点击拆开', en: 'A letter for you. Tap to open it' }, { ...line, top: 390, fontSize: 30 }),
);

/**
 * Shares its place with `btnOk`. Its top edge is at 900 - 62 - 112 = 726 in the letter, and its
 * caption starts 36 higher, at 690. The body text ends at 566 + 116 = 682, which leaves 8 units
 * between them.
 */
const wait = button('secondary', '', { var: 'btnTime', ...action, height: 112 });
wait.child = [
  label('number', '', { var: 'labTime', ...line, top: 14, fontSize: 34 }),
  label('number', '', { var: 'labStars', ...line, top: 58, fontSize: 22, stroke: 5 }),
  label('body', { cn: '开放倒计时', en: 'It opens in' }, { ...line, top: -36, fontSize: 24 }),
];

/**
 * Starts hidden, and the timelines animate only its scale and alpha, so `visible` must be set
 * before `letterClick` can show it.
 */
const letter = box(
  { var: 'boxResult', width: 600, height: 900, ...middle, visible: false },
  image('game/housePages/letter.png', { var: 'imgLetter0', width: 600, height: 900 }),
  label('heading', { cn: '邀 请 函', en: 'Invitation' }, { ...line, top: 56, fontSize: 46, color: '#b8650c' }),
  image('game/home/houses/house4.png', { width: 400, height: 400, centerX: 0, top: 112 }),
  label('heading', '', { var: 'PlayerName', left: 72, right: 72, top: 520, fontSize: 30 }),
  label(
    'body',
    {
      cn: '你的手艺传遍了小镇。山上的豪华别墅空了很久，诚邀你和狗狗们来做它的新主人。',
      en: 'The whole town talks about your handiwork. Will you and your dogs move into the mansion on the hill?',
    },
    { left: 72, right: 72, top: 566, height: 116, wrap: true, overflow: 'shrink' },
  ),
  wait,
  button('primary', { cn: '立即开启', en: 'Open it now' }, { var: 'btnOk', ...action }),
);

/**
 * Used for both axes, to keep the letter's proportions. The scale holds at 0.3 up to the key at 8,
 * where the alpha is still 0, so growing and fading in begin together.
 */
const unfold = move(0.3, [8, 0.3], [30, 1, 'backOut']);

/** The invitation to the mansion, in its envelope. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [nightMask(), moved(ENVELOPE, envelope), moved(LETTER, letter)],
  animations: [
    timeline('letterOpen', { [ENVELOPE]: { y: move(-200, [30, 640, 'backOut']), rotation: move(-24, [30, 5], [40, -3]) } }),
    timeline('letterClick', {
      [ENVELOPE]: { y: move(640, [18, 1000, 'quadIn']), alpha: move(1, [18, 0]) },
      [LETTER]: { scaleX: unfold, scaleY: unfold, alpha: move(0, [8, 0], [16, 1]) },
    }),
  ],
} satisfies PageLayout<Words>;
