/*
 * Lays out the fruit order popup from kit pieces. The running order has a grid of six goods above
 * a panel with the full reward, the total progress and the time left, and the message for a
 * completed order lies in the same window. The failure notice and the reward panel are added after
 * the window's own children, as they cover the whole of it. Nodes get a `var` or a name for code
 * to reach them by, and many texts start empty to be filled in later.
 */
import {
  bar,
  box,
  button,
  centredAt,
  chip,
  colors,
  image,
  label,
  move,
  moved,
  type Piece,
  panel,
  popup,
  price,
  row,
  timeline,
  windowFrame,
} from '#ui/kit';
import { around, confirm, GOLD, grow, layer, standing } from '../events/layout/pieces';
import { rewardPanel } from './layout/rewardPanel';

export const path = 'game/main/Order';
export const bundle = 'Order';
export const assets = ['game/main/order.atlas', 'game/commonColorful.atlas'];

/**
 * Ids that tie a `moved` piece to its track in a timeline. They must differ from each other, or
 * one animation would drive the wrong piece.
 */
const [NOTICE, COMPLETE] = [10, 11];

function goods(index: number): Piece {
  // Three cells to a row: index 4 lands in the second column of the second row, at x 200 and y
  // 244, and is named `goods05`. The last cell ends at 400 + 194 = 594 across and 244 + 240 = 484
  // down, which is exactly the size of boxGoods.
  const place = { x: (index % 3) * 200, y: Math.floor(index / 3) * 244, width: 194, height: 240 };
  return row(
    'plain',
    { name: `goods0${index + 1}`, ...place },
    image('game/board/fruit_apple.png', { name: 'img_icon', ...around(97, 66, 100, 100) }),
    label('heading', '', { name: 'num', left: 14, right: 14, top: 116, fontSize: 30, align: 'center' }),
    button('primary', '', { name: 'btn_dont', size: 'small', ...around(97, 187, 150, 58) }),
    image('game/icons/tick.png', { name: 'carry', ...around(97, 186, 68, 68) }),
  );
}

/**
 * The parent of everything that a running order needs, so that it can be switched as one against
 * the completion message, which takes up the same area.
 */
const running = box(
  { var: 'boxRunning', x: 33, y: 322, width: 594, height: 730 },
  box({ var: 'boxGoods', width: 594, height: 484 }, ...[0, 1, 2, 3, 4, 5].map(goods)),
  panel(
    { y: 494, width: 594, height: 180 },
    label('body', { cn: '全部交齐可得', en: 'Full order pays' }, { x: 26, y: 32, width: 176 }),
    price('game/icons/coin.png', { x: 212, y: 26, width: 170 }, { var: 'gold_num', color: GOLD }),
    price('game/icons/strength.png', { x: 400, y: 26, width: 170 }, { var: 'dount_num' }),
    bar('green', { x: 24, y: 104, width: 340 }, { var: 'pr_total' }, { var: 'labTotal' }),
    chip('game/icons/clock.png', { x: 390, y: 100, width: 184 }, { var: 'lab_timestr', fontSize: 26 }),
  ),
  label(
    'caption',
    { cn: '用飞刀击中转盘上的水果，就能收集到它们', en: 'Hit the fruit on the wheel to collect it' },
    { x: 0, y: 686, width: 594, align: 'center' },
  ),
);

const complete = box(
  { var: 'complete_msg', ...around(330, 660, 594, 600) },
  standing('game/event/dog_right.png', 297, 360),
  label(
    'heading',
    { cn: '订单全部完成啦！', en: 'Order complete!' },
    { left: 20, right: 20, top: 390, fontSize: 44, color: colors.good, align: 'center' },
  ),
  label('body', { cn: '下一个订单还有', en: 'The next order comes in' }, { left: 20, right: 20, top: 470, align: 'center' }),
  chip('game/icons/clock.png', { centerX: 0, top: 520, width: 210 }, { var: 'time_str' }),
);

/**
 * The dark image is far larger than the page and takes mouse input, so taps beside the notice
 * don't reach the order beneath. Only the notice itself is wrapped in `moved`, so the backdrop
 * doesn't grow with it.
 */
const failure = layer(
  { var: 'box_order_fail' },
  image('game/common/black.png', { ...around(360, 640, 4000, 4000), alpha: 0.5, mouseEnabled: true }),
  moved(
    NOTICE,
    windowFrame({
      width: 520,
      height: 560,
      colour: 'blue',
      close: false,
      props: centredAt(360, 640),
      child: [
        standing('game/event/dog_wrong.png', 232, 250, { scaleX: 0.75, scaleY: 0.75 }),
        label(
          'body',
          { cn: '上一个订单没来得及完成，\n这次加油哦！', en: 'The last order ran out of time.\nBetter luck with this one!' },
          { left: 10, right: 10, top: 276, fontSize: 28, wrap: true, align: 'center' },
        ),
        confirm({ var: 'btnFailOk', bottom: 16, width: 260 }),
      ],
    }),
  ),
);

/**
 * Comes in two parts that are both needed: its animations join the page's list, and its node
 * becomes the last child, above the failure notice.
 */
const success = rewardPanel({ cn: '订单完成', en: 'Order complete!' });

const page = popup({
  width: 660,
  height: 1084,
  colour: 'green',
  title: { cn: '水果订单', en: 'Fruit Order' },
  close: { var: 'back' },
  props: { var: 'box_center', centerY: 20 },
  child: [image('game/orders/stall.png', { centerX: 0, top: 0 })],
  over: [
    running,
    moved(COMPLETE, complete),
    label('number', '', { var: 'img_gold_anim', ...around(0, 0, 200, 50), fontSize: 40, color: GOLD, align: 'center', alpha: 0 }),
  ],
  animations: [
    timeline('qipao', { [NOTICE]: { ...grow(0, 16), alpha: move(0, [6, 1]) } }),
    timeline('change', { [COMPLETE]: grow(0, 18) }),
    ...success.animations,
  ],
});

/** A fruit stall with the six sub-orders, and the results of an order over it. */
export default { ...page, child: [...page.child!, failure, success.node] };
