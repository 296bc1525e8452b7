import { button, label, panel, popup } from '#ui/kit';

export const path = 'game/Announcement';
export const bundle = 'Annouce';
/** Atlases for the title bars between texts. */
export const assets = ['game/common.atlas', 'game/icons.atlas'];

/** An announcement: a heading, titled sections and a date. */
export default popup({
  width: 660,
  height: 980,
  mask: { var: 'imgBlack' },
  title: { cn: '公告', en: 'News' },
  close: false,
  child: [
    label('heading', '', { var: 'labelHeading', fontSize: 34, left: 30, right: 30, top: 6, height: 48, align: 'center' }),
    panel({ left: 18, right: 18, top: 62, bottom: 118 }, { type: 'Panel', props: { var: 'panel', left: 10, right: 10, top: 6, bottom: 14 } }),
    button('primary', { cn: '知道了', en: 'Got it' }, { var: 'btnDone', width: 270, centerX: 0, bottom: 10 }),
  ],
});
