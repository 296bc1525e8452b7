/*
 * The bank panel joins a bowl of kibble, a progress bar, a collect button and three alarm lamps.
 * The heap is numbered from the bottom but reversed before it is drawn, so dogFood25 is painted
 * first, the lower rows lie in front of the upper ones, and the bowl covers them all.
 */
import { badge, bar, box, button, image, label, move, moved, type Piece, timeline } from '#ui/kit';
import { Id } from './ids';

/** A heap of 25 pieces, numbered from the bottom row up. */
const heap = [7, 6, 5, 4, 3]
  .flatMap((count, row) => Array.from({ length: count }, (_, i) => ({ x: 62 + (i - (count - 1) / 2) * 17, y: 40 - row * 12 })))
  .map((place, i) => image('game/yard/kibble.png', { name: `dogFood${String(i + 1).padStart(2, '0')}`, ...place }))
  .reverse();

const lamps = [1, 2, 3].map((n) =>
  image('game/petBreed/petVisitor/icon_small_alarm_lamp2.png', { name: `Alarm${n}`, x: (n - 1) * 34, width: 36, height: 36 }),
);

/**
 * Anchored at its centre, so the pulse swells it evenly around (412, 60).
 */
const collect = button(
  'primary',
  { cn: '领取', en: 'Collect' },
  { var: 'btnLingqu', size: 'medium', x: 412, y: 60, width: 124, anchorX: 0.5, anchorY: 0.5, labelStyle: { left: 12, right: 12 } },
);

/** The bank's dog food. A tap anywhere on it opens the bank. */
export const foodPanel: Piece = {
  type: 'uibehavior.GuideImage',
  props: { var: 'msg', nodeName: 'yard_bank', skin: 'game/yard/pantry.png', x: 112, y: 858, width: 496, height: 124 },
  child: [
    box({ var: 'dogFood', x: 8, y: -10, width: 150, height: 110 }, ...heap, image('game/yard/bowl.png', { y: 52 })),
    label('heading', { cn: '狗狗银行', en: 'Dog Bank' }, { x: 166, y: 20, width: 176, fontSize: 26 }),
    bar('yellow', { x: 160, y: 52, width: 186 }, { var: 'progressFantuan', value: 0 }, { var: 'labNum', left: 10, right: 10, fontSize: 22 }),
    moved(Id.Collect, collect),
    box({ var: 'boxAlarm', x: 360, y: -22 }, ...lamps),
    badge({ var: 'imgBankRed', x: 466, y: 2, width: 32, height: 32, visible: false }),
  ],
};

/**
 * Two beats up to 1.1 fill frames 0 to 48, then the button rests at 1 until frame 100. Start and
 * end are both 1, so a repeat joins smoothly.
 */
const beat = move(1, [12, 1.1, 'quadOut'], [24, 1, 'quadIn'], [36, 1.1, 'quadOut'], [48, 1, 'quadIn'], [100, 1]);
export const fullPanelTimeline = timeline('loop_msg', { [Id.Collect]: { scaleX: beat, scaleY: beat } });
