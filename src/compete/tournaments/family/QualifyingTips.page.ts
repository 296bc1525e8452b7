/*
 * Builds the dialog that asks whether to spend diamonds on finishing a task. The balance chip, the
 * price and the line below it have variables, because their values are known only when it opens.
 * The button names run against their labels: `btnAccept` reads "Not now" and `btnNo` reads
 * "Finish", so attach handlers by label.
 */
import { button, chip, image, label, popup, price } from '#ui/kit';

export const path = 'game/championship/QualifyingTips';
export const bundle = 'Tournament';

/** The offer to finish a family task at once. */
export default popup({
  width: 600,
  height: 500,
  title: { cn: '立即完成', en: 'Finish Now' },
  child: [
    chip('game/icons/diamond.png', { right: 16, y: 10, width: 170 }, { var: 'diamond' }),
    image('game/icons/clock.png', { centerX: 0, y: 64, width: 92, height: 92 }),
    label(
      'heading',
      { cn: '花费钻石，马上完成这个任务？', en: 'Finish this task at once for' },
      { left: 30, right: 30, y: 172, align: 'center', fontSize: 28 },
    ),
    price('game/icons/diamond.png', { x: 216, y: 212, width: 130 }, { var: 'diamondNum', width: 80, fontSize: 34 }),
    label('caption', '', { var: 'text02', left: 30, right: 30, y: 262, align: 'center' }),
    button('calm', { cn: '再想想', en: 'Not now' }, { var: 'btnAccept', size: 'medium', x: 36, y: 300, width: 226 }),
    button('primary', { cn: '完成', en: 'Finish' }, { var: 'btnNo', size: 'medium', x: 282, y: 300, width: 226 }),
  ],
});
