/*
 * Declares the layout of the ad market popup: a banner, a line of explanation and three equal
 * reward boxes. `AdBox` finds the parts of a box by name and fills in the icon, amount and
 * countdown, so those names must stay in step with it.
 */
import { adButton, banner, box, image, label, type Piece, popup, row } from '#ui/kit';

export const path = 'game/GeneralReward4';
export const bundle = 'OfflineReward';
export const assets = ['game/common.atlas', 'game/icons.atlas', 'game/getprops.atlas'];

const WIDTH = 184;
const GAP = 10;

/** One box: the next ad's reward, and the button that plays the ad. */
function reward(index: number): Piece {
  const center = { left: 10, right: 10, align: 'center' } as const;
  const claim = { cn: '领取', en: 'Claim' };
  const watch = adButton('primary', claim, { name: 'btnDone', size: 'medium', left: 14, right: 14, bottom: 24 });
  // The countdown lies inside the button, where it takes the place of the caption and the watch
  // icon during a cooldown. It is hidden until `AdBox.refresh` shows it.
  watch.child!.push(label('number', '', { name: 'labTime', ...center, top: 17, visible: false }));
  // The boxes start at x 0, 194 and 388. The last one ends at 572, which is exactly the width of
  // `boxQiandao`.
  return row(
    'plain',
    { name: `boxReward${index + 1}`, x: index * (WIDTH + GAP), width: WIDTH, height: 320 },
    image('game/common/slot.png', { width: 142, height: 142, centerX: 0, top: 20 }),
    { type: 'ItemIcon', props: { name: 'imgGoods', side: 100, centerX: 0, top: 39 } },
    label('heading', '', { name: 'labelNum', ...center, top: 170 }),
    watch,
    label('caption', { cn: '今天领完啦', en: 'All claimed' }, { name: 'labelCanGet', ...center, bottom: 46, fontSize: 24, visible: false }),
  );
}

/** Rewards for watching ads. */
export default popup({
  width: 660,
  height: 770,
  title: { cn: '看视频领奖励', en: 'Watch and Win' },
  mask: { var: 'black01' },
  close: { var: 'btnBack' },
  props: { var: 'boxMain' },
  child: [
    banner('game/banners/cinema.png', { centerX: 0, top: 6 }),
    label('body', { cn: '每看一段视频，就能打开一个盒子', en: 'Each video opens one box' }, { left: 10, right: 10, top: 270, align: 'center' }),
    box({ var: 'boxQiandao', width: 3 * WIDTH + 2 * GAP, height: 320, centerX: 0, top: 318 }, reward(0), reward(1), reward(2)),
  ],
});
