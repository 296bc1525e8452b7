import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { button, closeTimeline, FRAME, image, label, mask, openTimeline } from '#ui/kit';

export const path = 'game/shop/TestAd';

const line = { left: 30, right: 30, align: 'center' } as const;

const sheet = image(
  'game/common/panel_white.png',
  { width: 640, height: 560, centerX: 0, bottom: 40, anchorX: 0.5, anchorY: 0.5, mouseEnabled: true },
  image('game/common/btn_blue_s.png', { width: 300, centerX: 0, top: -26 }, label('number', { cn: '测试广告', en: 'Test ad' }, { ...line, top: 8 })),
  image('wxlocal/loginScene/shiba_head.png', { centerX: 0, centerY: -116 }),
  label('heading', '', { var: 'labSeconds', ...line, top: 290, fontSize: 64 }),
  label('caption', { cn: '仅供测试，看完即可获得奖励', en: 'This is only a test. Watch it for your reward.' }, { ...line, top: 378, fontSize: 24 }),
  button('calm', { cn: '放弃奖励', en: 'Skip the reward' }, { var: 'btnSkip', width: 340, centerX: 0, bottom: 32 }),
);

/** The sheet that takes the place of an ad on the local page. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [mask(), { ...sheet, compId: FRAME }],
  animations: [openTimeline(), closeTimeline()],
} satisfies PageLayout<Words>;
