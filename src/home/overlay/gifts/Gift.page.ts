/*
 * Lays out the gift page and its animations for gifts of two or three items. Two hidden boxes hold
 * the slots, and the view that shows the gift makes one of them visible and plays the timeline of
 * the same size. The ids given to `moved` are what tie a node to its keyframes in a timeline.
 */
import type { Words } from '#content/Words';
import type { Keyframe, PageLayout } from '#engine';
import { box, image, label, move, moved, type Piece, ribbon, timeline } from '#ui/kit';

export const path = 'game/home/Gift';
export const bundle = 'HomeBase';
export const assets = ['game/ani/lihuaLeft.ani', 'game/ani/lihuaRight.ani'];

const [TITLE, HINT, SLOTS] = [10, 11, 20];
/**
 * The count is part of the id, so the two boxes never share one: two items get 40 and 41, three
 * get 50 to 52.
 */
const slotId = (count: number, index: number) => SLOTS + count * 10 + index;
/**
 * Centres the row on 360, half the page width: 258 and 462 for two items, 156, 360 and 564 for
 * three.
 */
const xOf = (count: number, index: number) => 360 + (index - (count - 1) / 2) * 204;
const indexes = (count: number) => Array.from({ length: count }, (_, index) => index);

function items(member: string, count: number): Piece {
  const slots = indexes(count).map((index) =>
    moved(
      slotId(count, index),
      image(
        'game/common/slot_4.png',
        { name: `item${index + 1}`, x: xOf(count, index), y: 620, width: 184, height: 184, anchorX: 0.5, anchorY: 0.5 },
        { type: 'ItemIcon', props: { name: 'imgItem2', side: 124, centerX: 0, centerY: -10 } },
        label('number', '', { name: 'labelNum', left: 0, right: 0, top: 186, fontSize: 42, stroke: 8, align: 'center' }),
      ),
    ),
  );
  return box({ var: member, visible: false }, ...slots);
}

/** The items jump out of the box one after another. */
function appear(name: string, count: number) {
  const title = move(0, [14, 1, 'backOut']);
  const nodes: Record<number, Record<string, Keyframe[]>> = {
    [TITLE]: { scaleX: title, scaleY: title },
    [HINT]: { alpha: move(0, [28, 0], [36, 1]) },
  };
  for (const index of indexes(count)) {
    // Holds the start value until the item's turn, five frames after its neighbour. The third item
    // leaves at frame 11 and lands at 32, while the hint is fading in.
    const jump = (from: number, to: number) => move(from, [1 + index * 5, from], [22 + index * 5, to, 'backOut']);
    nodes[slotId(count, index)] = { x: jump(360, xOf(count, index)), y: jump(740, 620), scaleX: jump(0, 1), scaleY: jump(0, 1) };
  }
  return timeline(name, nodes);
}

/**
 * Ends at scale 0. The timeline that uses it covers the slots of both sizes, so a gift of two can
 * play it too.
 */
const swell = move(1, [12, 1.5, 'backOut'], [30, 1.5], [40, 0, 'quadIn']);

/** What was in a task's gift box. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    moved(TITLE, ribbon({ cn: '装修礼物', en: 'Your Gift' }, { width: 480, x: 360, y: 400, anchorX: 0.5, anchorY: 0.5 })),
    items('boxMediumGift', 2),
    items('boxBigGift', 3),
    moved(HINT, label('number', { cn: '点击任意位置收下', en: 'Tap anywhere to collect' }, { left: 0, right: 0, top: 880, align: 'center' })),
  ],
  animations: [
    appear('mediumGiftAni', 2),
    appear('bigGiftAni', 3),
    timeline(
      'bigGiftAni2',
      Object.fromEntries([2, 3].flatMap((count) => indexes(count).map((i) => [slotId(count, i), { scaleX: swell, scaleY: swell }]))),
    ),
  ],
} satisfies PageLayout<Words>;
