/*
 * Lays out a pink pop-up with three tabs above a scrolling list of player rows. Each row adds a
 * place and a give button to the shared player row, and the renderer finds these parts by their
 * `name`. The empty state and its caption lie over the list's area, for a tab without rows.
 */
import { button, emptyState, label, list, panel, popup, tabs } from '#ui/kit';
import { playerRow, scrolling } from '../kit';

export const path = 'game/Attention';
export const bundle = 'Attention';

/** The players that a gift can go to. */
export default popup({
  width: 672,
  height: 1000,
  colour: 'pink',
  title: { var: 'lab_title' },
  peeking: 'game/banners/giving.png',
  props: { centerY: 60 },
  child: [
    tabs(
      { width: 592, centerX: 0, top: 6 },
      { var: 'recommandTab', label: { cn: '推荐', en: 'Suggested' } },
      { var: 'followTab', label: { cn: '关注', en: 'Following' } },
      { var: 'unionTab', label: { cn: '小区', en: 'Family' } },
    ),
    panel({ left: 2, right: 2, top: 84, bottom: 4 }),
    list(
      { var: 'concernList', top: 94, height: 778, ...scrolling },
      playerRow(
        label('caption', '', { name: 'place', x: 236, y: 68, width: 174, fontSize: 20 }),
        button('primary', '', { name: 'btnDoTask', size: 'medium', right: 18, y: 20, width: 156 }),
      ),
    ),
    emptyState('', { var: 'box_nothing', centerX: 0, top: 300, visible: false }),
    label('caption', '', { var: 'palce', left: 20, right: 20, top: 496, align: 'center', fontSize: 26 }),
  ],
});
