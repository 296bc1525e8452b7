/*
 * Lays out the ticket popup as data: the item's picture over turning rays, the price of one, a
 * count between a minus and a plus button, and a buy button that carries the total. Pieces with a
 * `var` are the ones the view class reaches as fields; the title, unit price, count and total
 * start empty and get their text there. The `loop` timeline turns the rays, and the view starts
 * and stops it.
 */
import { box, button, image, label, middle, move, moved, type Piece, panel, popup, timeline } from '#ui/kit';
import { centred } from '../kit';

export const path = 'game/petBreed/AccTicketShop';
export const bundle = 'DogAccessory';

/**
 * Ties the rays image to its track in `loop`. Both places must use the same key, or the timeline
 * has nothing to turn.
 */
const RAYS = 10;

/**
 * A square button for one end of the count row. The row is 380 wide, so the right one at x 304
 * ends flush with its edge: 304 + 76 = 380.
 */
const stepper = (name: string, skin: string, x: number): Piece => ({ type: 'Button', props: { var: name, skin, x, width: 76, height: 76 } });

/** Sells draw tickets for diamonds. */
export default popup({
  width: 580,
  height: 680,
  colour: 'blue',
  title: { var: 'labtitle' },
  child: [
    image('game/market/stage/blue.png', { centerX: 0, y: 4, width: 484, height: 290 }),
    moved(RAYS, image('game/effect/rays.png', { x: 262, y: 134, width: 250, height: 250, ...middle })),
    image('game/getprops/icon_acc_ticket1.png', { var: 'imgTcikets', x: 262, y: 130, width: 190, height: 190, ...middle }),
    image(
      'game/common/chip.png',
      { centerX: 0, y: 228, width: 220 },
      label('number', { cn: '单价', en: 'Each' }, { x: 18, y: 9, width: 70, fontSize: 24, stroke: 0 }),
      image('game/icons/diamond.png', { x: 88, y: 2, width: 44, height: 44 }),
      label('number', '', { var: 'laNum', x: 134, y: 7, width: 74, stroke: 0 }),
    ),
    box(
      { centerX: 0, y: 326, width: 380, height: 76 },
      stepper('btnLeft', 'game/common/btn_minus.png', 0),
      panel({ x: 94, y: 2, width: 192, height: 72 }, label('heading', '', { var: 'goodsNum', ...centred, top: 10, fontSize: 42 })),
      stepper('btnRight', 'game/common/btn_plus.png', 304),
    ),
    {
      ...button('primary', '', { var: 'btnBuyGEMS', width: 300, centerX: 0, bottom: 24 }),
      child: [
        image('game/icons/diamond.png', { x: 56, y: 14, width: 58, height: 58 }),
        label('number', '', { var: 'labPrice', left: 112, right: 50, top: 20, fontSize: 36, align: 'center' }),
      ],
    } as Piece,
  ],
  animations: [timeline('loop', { [RAYS]: { rotation: move(0, [180, 30]) } })],
});
