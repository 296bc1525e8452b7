/*
 * Lays out the window that OtherFamilyView fills: a single list of families, with a message in its
 * place when there are none.
 */
import { button, emptyState, list, panel, popup } from '#ui/kit';
import { familyRow } from '../kit';

export const path = 'game/union/OtherUnion';
export const bundle = 'Family';

/**
 * The label comes from drawFamily, which finds the button by this name.
 */
const contact = button('secondary', '', { name: 'btnDone', size: 'small', width: 158, x: 412, y: 34 });

/** The other families, whose leaders the player can write to. */
export default popup({
  width: 660,
  height: 1000,
  colour: 'green',
  closeOnMask: true,
  title: { cn: '其他小区', en: 'Other Families' },
  child: [
    panel(
      { width: 604, height: 870 },
      list({ var: 'join', x: 10, y: 10, width: 584, height: 850, elasticBackTime: 150, elasticDistance: 50 }, familyRow(contact)),
      emptyState({ cn: '还没有别的小区', en: 'There are no other families yet' }, { var: 'nothing', centerX: 0, centerY: 0, visible: false }),
    ),
  ],
});
