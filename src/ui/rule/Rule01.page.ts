import { button, label, panel, popup } from '#ui/kit';

export const path = 'game/operatingActivities/Rule01';
export const bundle = 'LittleActivityDesc';
/** This atlas contains the dividers between texts. */
export const assets = ['game/common.atlas'];

/** A rules page: a heading above scrolling titles and texts. */
export default popup({
  width: 660,
  height: 1040,
  title: { var: 'labelHeading' },
  close: false,
  child: [
    panel({ left: 18, right: 18, top: 8, bottom: 118 }, { type: 'Panel', props: { var: 'panel', left: 10, right: 10, top: 6, bottom: 14 } }),
    label('heading', '', { var: 'mailHead', x: 40, y: 20 }),
    label('body', '', { var: 'mailContent', x: 40, y: 20 }),
    label('caption', '', { var: 'mailFoot', x: 40, y: 20 }),
    button('primary', { cn: '知道了', en: 'Got it' }, { var: 'btnDone', width: 270, centerX: 0, bottom: 10 }),
  ],
});
