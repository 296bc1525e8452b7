/*
 * Lays out the shop for family gifts: the price of one gift, a chooser for how many, and a button
 * with the total. `laNum` is the single price and `labPrice` the price times the count. The
 * button's own text is empty because an icon and that number take its place. The arrows sit on the
 * panel's edges, at 34 and 34 + 252 = 286.
 */
import { arrowButton, box, button, colors, image, label, panel, popup, price } from '#ui/kit';

/**
 * The view's base class, ui.game.union.UnionGiftShopUI, is named after this path.
 */
export const path = 'game/union/UnionGiftShop';

/** Gifts for the whole family, for diamonds. */
export default popup({
  width: 560,
  height: 640,
  colour: 'pink',
  title: { cn: '送小区礼物', en: 'Give Gifts' },
  child: [
    image('game/effect/glow.png', { centerX: 0, y: -30, width: 330, height: 330, tint: '#ffd257' }),
    image('game/icons/gift_purple.png', { centerX: 0, y: 26, width: 200, height: 200 }),
    label(
      'body',
      { cn: '每位家人都会收到一份，你也有哦！', en: 'Everyone in the family gets one, and so do you!' },
      { left: 16, right: 16, y: 234, align: 'center', fontSize: 24 },
    ),
    price('game/icons/diamond.png', { x: 206, y: 270, width: 100 }, { var: 'laNum', color: colors.text, stroke: 0 }),
    box(
      { var: 'boxFilter', x: 92, y: 326, width: 320, height: 76 },
      panel({ x: 34, y: 4, width: 252, height: 68 }),
      arrowButton('left', { name: 'btnLeft', x: 34, y: 38, size: 68 }),
      arrowButton('right', { name: 'btnRight', x: 286, y: 38, size: 68 }),
      label('heading', '1', { name: 'goodsNum', x: 80, y: 16, width: 160, align: 'center', fontSize: 36 }),
    ),
    {
      ...button('primary', '', { var: 'btnBuyGEMS', centerX: 0, y: 418, width: 280 }),
      child: [
        image('game/icons/diamond.png', { x: 62, y: 16, width: 56, height: 56 }),
        label('number', '', { name: 'labPrice', x: 124, y: 22, width: 120, fontSize: 36 }),
      ],
    },
  ],
});
