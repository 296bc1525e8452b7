/*
 * Lays out the test payment's sheet: two empty labels, which the view's `showOrder` fills with the
 * product's name and price, above a cancel and a pay button that the view reaches by their `var`
 * names.
 */
import { button, label } from '#ui/kit';
import { line, testSheet } from '../testSheet';

export const path = 'game/shop/TestPayment';

/** The test payment's sheet, below the order animation. */
export default testSheet(
  { cn: '测试支付', en: 'Test payment' },
  380,
  label('heading', '', { var: 'labName', ...line, top: 56 }),
  label('heading', '', { var: 'labPrice', ...line, top: 104, fontSize: 64 }),
  label('caption', { cn: '仅供测试，不会扣除任何费用', en: 'This is only a test. No money is charged.' }, { ...line, top: 196, fontSize: 24 }),
  button('calm', { cn: '取消', en: 'Cancel' }, { var: 'btnCancel', width: 260, left: 40, bottom: 32 }),
  button('primary', { cn: '支付', en: 'Pay' }, { var: 'btnPay', width: 260, right: 40, bottom: 32 }),
);
