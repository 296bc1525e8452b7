/*
 * Lays out the free energy panel with two buttons side by side: one for the ad, one for more
 * gifts.
 */
import { button, image } from '#ui/kit';
import { buttonPlace, prizePanel } from './prize';

export const path = 'game/GeneralReward3';
export const bundle = 'OfflineReward';
export const assets = ['game/commonColorful.atlas'];

const text = { cn: '看视频', en: 'Watch' };
/**
 * Centred at 136 and 260 wide, this button starts 6 right of the middle; `more` ends 11 left of
 * it, which leaves a gap of 17.
 */
const watch = button('secondary', text, {
  ...buttonPlace,
  var: 'bntWatchAd',
  width: 260,
  centerX: 136,
  labelStyle: { left: 96 },
});
const more = button(
  'calm',
  { cn: '更多福利', en: 'More gifts' },
  {
    ...buttonPlace,
    var: 'btnMore',
    width: 250,
    centerX: -136,
  },
);
watch.child = [image('game/icons/video.png', { var: 'iconWatch', x: 28, y: 10, width: 66, height: 66 })];

export default prizePanel({
  title: { cn: '免费体力', en: 'Free Energy' },
  icon: 'game/icons/strength.png',
  amount: 'strengthLabel',
  content: 'tipsLabel',
  buttons: [more, watch],
});
