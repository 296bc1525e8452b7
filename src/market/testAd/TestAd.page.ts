import { button, image, label } from '#ui/kit';
import { line, testSheet } from '../testSheet';

export const path = 'game/shop/TestAd';

/** The sheet that takes the place of an ad on the local page. */
export default testSheet(
  { cn: '测试广告', en: 'Test ad' },
  560,
  image('wxlocal/loginScene/shiba_head.png', { centerX: 0, centerY: -116 }),
  label('heading', '', { var: 'labSeconds', ...line, top: 290, fontSize: 64 }),
  label('caption', { cn: '仅供测试，看完即可获得奖励', en: 'This is only a test. Watch it for your reward.' }, { ...line, top: 378, fontSize: 24 }),
  button('calm', { cn: '放弃奖励', en: 'Skip the reward' }, { var: 'btnSkip', width: 340, centerX: 0, bottom: 32 }),
);
