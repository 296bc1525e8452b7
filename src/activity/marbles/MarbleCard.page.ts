/*
 * Lays out one card that serves for looking, selling and announcing. `boxRewards` and `boxMsg`
 * take up the same place, top 300 and height 190, and the view shows one of them at a time. The
 * title and the button have no text here, since it depends on the case. The glow turns and swells
 * through the `loop` animation, which the view starts.
 */
import { bar, box, button, chip, colors, image, label, list, middle, moved, panel, popup, slot, sway, timeline } from '#ui/kit';
import { capsule } from './layout';

export const path = 'game/operatingActivities/MarblesHandbook/MarbleCard';
export const bundle = 'MarblesHandbook';
export const assets = ['game/marbles.atlas', 'game/getprops.atlas'];

/**
 * Links the glow to its track in `timeline`, so both places must use the same number. The glow's
 * position 264, 116 is the middle of the 528 by 232 picture, and the capsule of 180 at 174, 26
 * shares it: 174 + 90 = 264 and 26 + 90 = 116.
 */
const GLOW = 10;
/**
 * Insets on both sides instead of a width let a label follow its parent, whether that is the popup
 * or a box in it.
 */
const line = { left: 20, right: 20, align: 'center' } as const;

/** A capsule from the shop or the bag, or one that the player has never had before. */
export default popup({
  width: 600,
  height: 760,
  colour: 'orange',
  title: { var: 'labTitle' },
  child: [
    image(
      'game/market/stage/red.png',
      { width: 528, height: 232, centerX: 0, top: 6 },
      moved(GLOW, image('game/effect/glow.png', { x: 264, y: 116, width: 300, height: 300, ...middle })),
      capsule(180, { x: 174, y: 26 }),
      chip('game/icons/star.png', { x: 392, y: 166, width: 120 }, { var: 'starNum' }),
    ),
    label('heading', '', { var: 'marbleName', ...line, top: 250, fontSize: 32 }),
    box(
      { var: 'boxRewards', left: 0, right: 0, top: 300, height: 190 },
      label('caption', { cn: '合成奖励', en: 'Rewards for merging' }, { ...line, top: 0, fontSize: 24, color: colors.text }),
      panel(
        { left: 16, right: 16, top: 36, height: 148 },
        list(
          { var: 'listGoods', centerX: 0, y: 12, width: 480, height: 124, rows: 1, gapX: 12, scrollDirection: 'horizontal' },
          box(
            { width: 111, height: 124 },
            slot({ name: 'boxItem1', x: 10, width: 92, height: 92 }, { side: 58 }, { fontSize: 24 }),
            label('caption', '', { name: 'reward_title', left: 0, right: 0, align: 'center', top: 96 }),
          ),
        ),
      ),
    ),
    box(
      { var: 'boxMsg', left: 0, right: 0, top: 300, height: 190 },
      label('caption', { cn: '下一种甜甜圈', en: 'Until the next donut' }, { ...line, top: 6, fontSize: 24, color: colors.text }),
      image('game/marbles/back_1.png', { x: 60, y: 46, width: 56, height: 56 }),
      image('game/marbles/front_1.png', { x: 60, y: 46, width: 56, height: 56 }),
      bar('green', { x: 126, y: 52, width: 340 }, { var: 'proMarble' }, { var: 'labelMarble' }),
      image('game/icons/star.png', { x: 60, y: 114, width: 56, height: 56 }),
      bar('yellow', { x: 126, y: 120, width: 340 }, { var: 'proStar' }, { var: 'labelStar' }),
    ),
    button('primary', '', { var: 'btnSure', width: 400, centerX: 0, bottom: 14 }),
  ],
  animations: [timeline('loop', { [GLOW]: { rotation: sway(0, 60), scaleX: sway(1, 1.15), scaleY: sway(1, 1.15) } })],
});
