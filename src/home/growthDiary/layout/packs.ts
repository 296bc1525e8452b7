/*
 * Describes the diary's pack tab and the two boxes that open over it, as pieces without any
 * behaviour. `slots` serves both the pack cards and the rows of sign-in days, in two sizes. A
 * `var` is how the view reaches a piece as its member, and a `name` is how code finds it inside a
 * list cell, so renaming either breaks the code that fills it.
 */
import { box, button, dimmer, image, label, list, middle, type Piece, row, slot, windowFrame } from '#ui/kit';

/** Four item slots in a row, each of which can show a tick. */
function slots(size: number, x: number, y: number): Piece {
  // Gives the names `pnl1` to `pnl4`, which `drawSlots` looks up. With a size of 70 the slots
  // start at 0, 70, 140 and 210.
  const one = (index: number) => {
    // The font grows with the slot: about 19 for the 70 of a pack card, and about 27 for the 98 of
    // a day's row.
    const amount = { fontSize: size / 3.6, stroke: 5, left: 0, right: 4, bottom: 3 };
    const piece = slot({ name: `pnl${index + 1}`, x: index * size, width: size, height: size }, { side: size * 0.66, centerY: -size / 12 }, amount);
    const tick = image('game/icons/tick.png', { name: 'img_get', width: size * 0.6, height: size * 0.6, centerX: 0, top: 6, visible: false });
    // The tick goes last among the children, so that it is drawn over the icon and the amount. It
    // stays hidden until `drawSlots` is told that the reward has been claimed.
    return { ...piece, child: [...piece.child!, tick] };
  };
  return box({ name: 'boxMes', x, y }, ...[0, 1, 2, 3].map(one));
}

function pack(): Piece {
  // Both price labels and the purchase limit share this column, whose edge and width match those
  // of `btnBuy`.
  const priceLine = { right: 16, width: 144, align: 'center', stroke: 5 } as const;
  return box(
    { width: 604, height: 208 },
    image('game/market/card_green.png', { name: 'imgCard', width: 604, height: 202 }),
    image('game/market/pack_strength.png', { name: 'imgPack', x: 4, y: 36, width: 160, height: 144 }),
    label('number', '', { name: 'labName', x: 166, y: 18, width: 270, fontSize: 32 }),
    slots(70, 160, 64),
    label(
      'number',
      { cn: '再送3天签到奖励 ›', en: 'Plus 3 daily gifts ›' },
      { x: 166, y: 146, width: 270, fontSize: 23, stroke: 5, color: '#ffe784' },
    ),
    label('number', '', { name: 'numOrigin', ...priceLine, top: 30, fontSize: 24 }),
    image('game/common/white.png', { name: 'line', right: 54, top: 43, width: 68, height: 4, tint: '#f4574c' }),
    button('secondary', '', { name: 'btnBuy', size: 'medium', width: 144, right: 16, top: 66 }),
    label('number', '', { name: 'NumLtd', ...priceLine, top: 148, fontSize: 21 }),
    image(
      'game/market/pill_red.png',
      { name: 'imgValue', x: 76, y: 28, width: 124, height: 38, ...middle, rotation: -6 },
      { type: 'ItemIcon', props: { name: 'Rewards', side: 42, x: 4, y: -4 } },
      label('number', '', { name: 'Num', left: 40, right: 10, top: 3, fontSize: 24, stroke: 5, align: 'center' }),
    ),
  );
}

/**
 * The list cannot be dragged, so its height has to hold all cards: 4 * 208 = 832. The same goes
 * for the days, with 3 * 132 = 396. A further pack or day would need a change here.
 */
export const packTab = (): Piece =>
  box(
    { var: 'boxGrowthGift', left: 0, right: 0, top: 76, bottom: 0 },
    image('game/housePages/diary.png', { x: 16, y: 0, width: 160, height: 120 }),
    label('heading', { cn: '买得越多，额外赠送越多！', en: 'Each pack raises your bonus!' }, { x: 188, y: 24, width: 420, fontSize: 30 }),
    label('caption', '', { var: 'textTime', x: 188, y: 68, width: 420, fontSize: 24 }),
    list({ var: 'listPacks', x: 10, top: 126, width: 604, height: 832, selectable: true, dragEnabled: false }, pack()),
  );

/**
 * Covers the whole 720 x 1280 page and starts hidden. The dimmer comes before the frame, so it
 * darkens the tab but not the box.
 */
const overPage = (member: string, frame: Piece): Piece => box({ var: member, width: 720, height: 1280, visible: false }, dimmer(), frame);
const onPage = { centerX: 0, centerY: 0 };

/** The sign-in days of one pack. */
export const detailsBox = (): Piece =>
  overPage(
    'boxDetails',
    windowFrame({
      width: 650,
      height: 574,
      colour: 'green',
      title: { var: 'labDetails' },
      close: { var: 'btnCloseDetails' },
      props: onPage,
      child: [
        list(
          { var: 'listDays', x: 6, top: 6, width: 582, height: 396, dragEnabled: false },
          row(
            'plain',
            { width: 582, height: 132 },
            slots(98, 12, 13),
            button('primary', '', { name: 'btn_buy', size: 'medium', width: 160, right: 14, top: 24 }),
          ),
        ),
        label('caption', '', { var: 'labNextDay', left: 10, right: 10, bottom: 14, fontSize: 24, align: 'center' }),
      ],
    }),
  );

/** The advice that is shown once, before a small pack is bought. */
export function tipsBox(): Piece {
  // Shared by both texts of the advice. At a height of 76, the first runs from 8 to 84 and leaves
  // 4 pixels before the second at 88.
  const text = { left: 24, right: 24, height: 76, wrap: true, align: 'center', valign: 'middle' } as const;
  return overPage(
    'boxTips',
    windowFrame({
      width: 600,
      height: 400,
      title: { cn: '温馨提示', en: 'Before You Buy' },
      close: { var: 'btnCloseTips' },
      props: onPage,
      child: [
        label('heading', '', { var: 'lab01', ...text, top: 8, fontSize: 28 }),
        label('body', '', { var: 'lab02', ...text, top: 88 }),
        button('primary', { cn: '确定购买', en: 'Buy it' }, { var: 'btnNo', width: 280, centerX: 0, bottom: 10 }),
      ],
    }),
  );
}
