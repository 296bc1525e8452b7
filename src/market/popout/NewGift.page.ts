/*
 * Lays out the gift popup: a card with the dog, a text and a countdown, three gift rows below it,
 * arrows at the sides and a list of tabs under the window. Texts, prices and items are left blank
 * here and filled in by the view, which finds the nodes by their `var` and `name`. These names are
 * therefore a contract with the view's code.
 */
import { box, button, image, label, list, move, moved, type Piece, popup, row, sway, timeline } from '#ui/kit';
import { arrow, itemRow, marketAssets, timeLeft } from '../kit';

export const path = 'game/shop/NewGift';
export const bundle = 'PopoutMarket';
export const assets = marketAssets;

/**
 * Numbers that join a piece to its animation: `moved` marks the piece, and the timelines at the
 * end use the same number as key.
 */
const [GIFTS, DOG] = [10, 11];

function gift(i: number): Piece {
  const buy = button('primary', '', { name: 'btnBuy', size: 'medium', width: 184, right: 22, top: 32, labelStyle: { left: 62, fontSize: 34 } });
  buy.child = [image('game/icons/diamond.png', { x: 18, y: 10, width: 50, height: 50 })];
  // Rows are 148 high and 154 apart, so they start at 0, 154 and 308, and the last ends at 456,
  // within the 460 of `mainBox`. Names count from 1 while `i` counts from 0.
  return row(
    i === 2 ? 'gold' : 'plain',
    { name: `gift${i + 1}`, width: 584, height: 148, y: i * 154 },
    itemRow(108, { x: 16, y: 16, width: 352 }),
    buy,
  );
}

const icon = { width: 104, height: 104 };

/** Gift bags that celebrate the player's progress. */
export default popup({
  width: 660,
  height: 880,
  colour: 'green',
  props: { centerY: -30 },
  title: { cn: '成长贺礼', en: 'Milestone Gifts' },
  child: [
    image(
      'game/market/card_pink.png',
      { centerX: 0, top: 8, width: 584, height: 250 },
      moved(DOG, image('game/market/corgi.png', { x: 112, y: 238, scaleX: 0.7, scaleY: 0.7, anchorX: 0.5, anchorY: 1 })),
      label('title', '', {
        var: 'text01',
        x: 216,
        y: 24,
        width: 340,
        height: 150,
        fontSize: 30,
        stroke: 7,
        wrap: true,
        align: 'center',
        valign: 'middle',
      }),
      timeLeft({ var: 'boxCountdown', x: 300, y: 186 }),
    ),
    moved(GIFTS, box({ var: 'mainBox', width: 584, height: 460, centerX: 0, top: 280 }, gift(0), gift(1), gift(2))),
    arrow('left', { var: 'btnLeft', x: -14, y: 134 }),
    arrow('right', { var: 'btnRight', x: 618, y: 134 }),
  ],
  over: [
    list(
      { var: 'gifLlist', width: 560, height: 110, centerX: 0, top: 886, scrollDirection: 'horizontal', elasticDistance: 0 },
      box(
        { width: 112, height: 110 },
        image('game/market/icon_shop_dog2.png', { name: 'bg', ...icon }),
        image('game/market/icon_shop_dog1.png', { name: 'iconSelect', ...icon }),
      ),
    ),
  ],
  animations: [timeline('loop', { [DOG]: { rotation: sway(-3, 3) } }), timeline('pagedown', { [GIFTS]: { alpha: move(1, [10, 0], [20, 1]) } })],
});
