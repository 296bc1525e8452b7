/*
 * Lays out the popup with the list of running activities and the template of one row. The list's
 * code finds the parts of a row by their names, such as boxTime and imgRed, so a name has to
 * change in both places.
 */
import { badge, box, image, label, list, panel, popup, row } from '#ui/kit';

export const path = 'game/operatingActivities/ActivitiesMain';
export const bundle = 'LittleActivityEntry';
export const assets = ['game/common.atlas', 'game/icons.atlas'];

/**
 * The height of a row includes 8 pixels of space below its card. The window's height is reckoned
 * from the same 242.
 */
const [WIDTH, HEIGHT] = [584, 242];

const entry = box(
  { width: WIDTH, height: HEIGHT },
  row('plain', { name: 'imgCard', width: WIDTH, height: HEIGHT - 8 }),
  { type: 'Image', props: { name: 'imgBanner', x: 10, y: 10, width: WIDTH - 20, height: 164 } },
  label('heading', '', { name: 'labName', x: 24, y: 180, width: 300, fontSize: 30 }),
  box(
    { name: 'boxTime', right: 20, y: 176, width: 210, height: 46 },
    image('game/icons/clock.png', { width: 46, height: 46 }),
    label('body', '', { name: 'labTime', x: 50, y: 7, width: 160 }),
  ),
  badge({ name: 'imgRed', right: 2, top: 0, scaleX: 0.8, scaleY: 0.8 }),
);

/** The activities that are running. */
export default popup({
  width: 660,
  height: 1180,
  colour: 'green',
  title: { cn: '精彩活动', en: 'Events' },
  close: { var: 'btnBack' },
  props: { centerY: 20 },
  child: [
    panel(
      { left: 0, right: 0, top: 0, bottom: 4 },
      list({ var: 'ExistActivityList', x: 10, width: WIDTH, top: 10, bottom: 10, elasticDistance: 50, elasticBackTime: 150 }, entry),
    ),
  ],
});
