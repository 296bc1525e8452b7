import { box, button, label, list, popup } from '#ui/kit';
import { gift } from '../layout/gifts';

export const path = 'game/GetBone';
export const assets = ['game/getprops.atlas'];

const cell = box({ width: 130, height: 150 }, gift(126, { name: 'gift', x: 2, y: 2 }));

/** A row of rewards to scroll through. */
export default popup({
  width: 620,
  height: 490,
  title: { var: 'labTitle', text: { cn: '获得奖励', en: 'Rewards' } },
  close: false,
  props: { var: 'mainBox' },
  child: [
    label('caption', '', { var: 'time', left: 20, right: 20, top: 4, align: 'center' }),
    list(
      {
        var: 'list',
        centerX: 0,
        top: 34,
        width: 556,
        height: 150,
        rows: 1,
        gapX: 14,
        scrollDirection: 'horizontal',
      },
      cell,
    ),
    label('caption', '', {
      var: 'chuznhongdu',
      left: 20,
      right: 20,
      top: 206,
      align: 'center',
      fontSize: 24,
    }),
    button('primary', { cn: '知道了', en: 'Great!' }, { var: 'done', width: 260, centerX: 0, bottom: 22 }),
  ],
});
