import { button, image } from '#ui/kit';
import { buttonPlace, prizePanel } from './prize';

export const path = 'game/GeneralReward3';
export const bundle = 'OfflineReward';
export const assets = ['game/commonColorful.atlas'];

const text = { cn: '看视频', en: 'Watch' };
const watch = button('secondary', text, { ...buttonPlace, var: 'bntWatchAd', labelStyle: { left: 96 } });
watch.child = [image('game/icons/video.png', { var: 'iconWatch', x: 28, y: 10, width: 66, height: 66 })];

export default prizePanel({
  title: { cn: '免费体力', en: 'Free Energy' },
  icon: 'game/icons/strength.png',
  amount: 'strengthLabel',
  content: 'tipsLabel',
  buttons: [watch],
});
