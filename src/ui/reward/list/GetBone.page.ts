import { box, button, label, list, popup } from '#ui/kit';
import { gift } from '../layout/gifts';

export const path = 'game/GetBone';
export const assets = ['game/getprops.atlas'];

const line = { left: 20, right: 20, align: 'center' } as const;
/** The row extends to the window's rim, so that items scroll in from under it. */
const row = { x: 14, top: 34, width: 550, height: 150, rows: 1, gapX: 32 } as const;
const cell = box({ width: 130, height: 150 }, gift(126, { name: 'gift', x: 2, y: 2 }));

/** A row of rewards to scroll through. */
export default popup({
  width: 620,
  height: 490,
  title: { var: 'labTitle', text: { cn: '获得奖励', en: 'Rewards' } },
  close: false,
  props: { var: 'mainBox' },
  child: [
    label('caption', '', { ...line, var: 'time', top: 4 }),
    list({ ...row, var: 'list', scrollDirection: 'horizontal' }, cell),
    label('caption', '', { ...line, var: 'chuznhongdu', top: 206, fontSize: 24 }),
    button('primary', { cn: '知道了', en: 'Got it' }, { var: 'done', width: 260, centerX: 0, bottom: 22 }),
  ],
});
