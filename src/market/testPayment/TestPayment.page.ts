import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { button, closeTimeline, FRAME, image, label, mask, openTimeline } from '#ui/kit';

export const path = 'game/shop/TestPayment';

const line = { left: 30, right: 30, align: 'center' } as const;

const sheet = image(
  'game/common/panel_white.png',
  { width: 640, height: 380, centerX: 0, bottom: 40, anchorX: 0.5, anchorY: 0.5, mouseEnabled: true },
  image(
    'game/common/btn_blue_s.png',
    { width: 300, centerX: 0, top: -26 },
    label('number', { cn: '测试支付', en: 'Test payment' }, { ...line, top: 8 }),
  ),
  label('heading', '', { var: 'labName', ...line, top: 56 }),
  label('heading', '', { var: 'labPrice', ...line, top: 104, fontSize: 64 }),
  label('caption', { cn: '仅供测试，不会扣除任何费用', en: 'This is only a test. No money is charged.' }, { ...line, top: 196, fontSize: 24 }),
  button('calm', { cn: '取消', en: 'Cancel' }, { var: 'btnCancel', width: 260, left: 40, bottom: 32 }),
  button('primary', { cn: '支付', en: 'Pay' }, { var: 'btnPay', width: 260, right: 40, bottom: 32 }),
);

/** The test payment's sheet, below the order animation. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [mask(), { ...sheet, compId: FRAME }],
  animations: [openTimeline(), closeTimeline()],
} satisfies PageLayout<Words>;
