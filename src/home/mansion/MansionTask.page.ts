/*
 * Lays out the popup that MansionTaskView fills through the var names. Some parts are alternatives
 * that share a place: the view fills either boxPicture or imgHouse, and shows either the pair
 * btnNo and btnAccept or the single btnUnlock. The tick imgCarryout goes with btnUnlock, when the
 * condition is met.
 */
import { banner, box, button, image, label, panel, popup } from '#ui/kit';

export const path = 'game/home/MansionTask';
export const bundle = 'MansionTask';

/** The mansion's next area, and the condition that opens it. */
export default popup({
  width: 620,
  height: 790,
  colour: 'pink',
  title: { cn: '别墅新区域', en: 'Next in the Mansion' },
  child: [
    banner('game/banners/salon.png', { centerX: 0, top: 4 }),
    box({ var: 'boxPicture', width: 300, height: 270, centerX: 0, top: 24 }),
    { type: 'ItemIcon', props: { var: 'imgHouse', side: 280, centerX: 0, top: 26 } },
    label('heading', '', { var: 'context2Room', left: 20, right: 20, top: 336, fontSize: 42, align: 'center' }),
    panel(
      { left: 20, right: 20, top: 400, height: 130 },
      label('caption', { cn: '开启条件', en: 'To unlock' }, { left: 28, right: 100, top: 20, fontSize: 24 }),
      label('heading', '', { var: 'context4Task', left: 28, right: 100, top: 60, fontSize: 30 }),
      image('game/icons/tick.png', { var: 'imgCarryout', width: 72, height: 72, right: 22, centerY: 0 }),
    ),
    button('calm', { cn: '再等等', en: 'Later' }, { var: 'btnNo', width: 250, left: 20, bottom: 14 }),
    button('primary', { cn: '去完成', en: 'Go there' }, { var: 'btnAccept', width: 250, right: 20, bottom: 14 }),
    button('primary', { cn: '开启', en: 'Unlock' }, { var: 'btnUnlock', width: 320, centerX: 0, bottom: 14 }),
  ],
});
