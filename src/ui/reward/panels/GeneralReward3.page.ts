import { button, image } from '#ui/kit';
import { buttonPlace, prizePanel } from './prize';

export const path = 'game/GeneralReward3';
export const bundle = 'OfflineReward';
export const assets = ['game/commonColorful.atlas'];

const text = { cn: '再看一个', en: 'One more' };
const watch = button('secondary', text, { ...buttonPlace, var: 'bntWatchAd', labelStyle: { left: 96 } });
watch.child = [image('game/icons/video.png', { var: 'iconWatch', x: 28, y: 10, width: 66, height: 66 })];

export default prizePanel({
  title: { cn: '体力到账', en: 'Strength for you' },
  icon: 'game/icons/strength.png',
  amount: 'strengthLabel',
  content: 'tipsLabel',
  buttons: [watch],
});
