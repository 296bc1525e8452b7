/*
 * One function builds both shop bags, hidden and at the same spot, while three timelines address
 * them by Id: an idle bob for either bag and a flight for the free one.
 */
import { swing } from '#content/ani/kit/swing';
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import { box, label, move, moved, type Piece, timeline } from '#ui/kit';
import { Id } from './ids';

const [X, Y] = [484, 104];

function bag(member: string, compId: Id, skin: PicturePath, caption: Words): Piece {
  const text = label('number', caption, { left: -10, right: -10, bottom: -16, fontSize: 22, stroke: 6, align: 'center' });
  const button: Piece = {
    type: 'uibehavior.GuideButton',
    props: { name: 'btnDogShop', skin, nodeName: 'yard_dog_shop', width: 120, height: 170 },
    child: [text],
  };
  return moved(compId, box({ var: member, x: X, y: Y, visible: false }, button));
}

/** The dog shop's two bags, which float in on balloons. */
export const bags = [
  bag('boxDogShop01', Id.AdvancedBag, 'game/yard/bag_advanced.png', { cn: '高级狗袋', en: 'Deluxe Bag' }),
  bag('boxDogShop02', Id.FreeBag, 'game/yard/bag_free.png', { cn: '免费狗袋', en: 'Free Bag' }),
];

/**
 * The flight ends at X and Y, and Y = 104 is also one end of the bob to 118, so the bag can pass
 * from one to the other without a jump.
 */
export const bagTimelines = [
  timeline('dogBagIdle1', { [Id.AdvancedBag]: { y: swing(Y, Y + 14, 1, 160) } }),
  timeline('dogBagIdle2', { [Id.FreeBag]: { y: swing(Y, Y + 14, 2, 240) } }),
  timeline('dogBagFlyIn', { [Id.FreeBag]: { x: move(120, [80, X, 'quadOut']), y: move(-320, [80, Y, 'backOut']) } }),
];
