import { button, image, type Piece } from '#ui/kit';
import { buttonPlace, prizePanel } from './prize';

export const path = 'game/GeneralReward3';
export const bundle = 'OfflineReward';
export const assets = ['game/commonColorful.atlas'];

const watch = button(
  'secondary',
  { cn: '再看一个', en: 'One more' },
  {
    ...{ ...buttonPlace, var: 'bntWatchAd', labelStyle: { left: 96 } },
  },
);
const film = image('game/icons/video.png', { var: 'iconWatch', x: 28, y: 10, width: 66, height: 66 });

export default prizePanel({
  title: { cn: '体力到账', en: 'Strength for you' },
  icon: 'game/icons/strength.png',
  amount: { var: 'strengthLabel' },
  content: { var: 'tipsLabel' },
  buttons: [{ ...watch, child: [film] } as Piece],
});
