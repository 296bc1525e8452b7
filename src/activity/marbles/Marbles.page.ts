/*
 * Lays out the shop page from pieces built as constants: the progress to a free marble, the cat,
 * five shop slots, the refresh button and a bag of thirty cells. Other code reaches the parts
 * through their `var` and `name`, and counts on how they nest. What is seen in front of the
 * background sits in `main`, where flying marbles are added too, so positions are converted to its
 * coordinates.
 */
import { bar, box, button, chip, image, label, middle, moved, type Piece, page, panel, price, ribbon, sway, timeline } from '#ui/kit';
import { capsule } from './layout';

export const path = 'game/operatingActivities/MarblesHandbook/MarblesHandbook';
export const bundle = 'MarblesHandbook';
export const assets = ['game/marbles.atlas', 'game/getprops.atlas', 'game/icons.atlas'];

/**
 * Keys that tie the gift and the cat to their tracks in `get_target` and `cat_loop`. They must
 * differ, as both belong to one page.
 */
const [GIFT, CAT] = [10, 11];
/**
 * `CELL` is the step between columns, while rows are 96 apart. The last cell, 29, is in column 5
 * and row 4, so it starts at 18 + 520 = 538 and 54 + 384 = 438, and ends at 638 and 530, within
 * the panel of 660 by 546.
 */
const [COLUMNS, ROWS, CELL] = [6, 5, 104];
const line = { left: 0, right: 0, align: 'center' } as const;

const progress = panel(
  { x: 30, y: 152, width: 330, height: 116 },
  label('caption', { cn: '刷新商店，赢取扭蛋', en: 'Refresh for a capsule' }, { x: 20, y: 16, width: 200, height: 34, wrap: false }),
  bar('yellow', { x: 16, y: 58, width: 200 }, { var: 'marbleScoreProgress', value: 0 }, { var: 'marbleScore' }),
  moved(GIFT, box({ var: 'boxFreeDonut', x: 276, y: 58, width: 96, height: 96, ...middle }, image('game/icons/gift.png', { width: 96, height: 96 }))),
);

const cat: Piece[] = [
  moved(CAT, image('game/cats/ginger_sit.png', { x: 620, y: 304, width: 136, height: 154, anchorX: 0.5, anchorY: 1 })),
  image(
    'game/common/panel_white.png',
    { var: 'boxTell', x: 374, y: 166, width: 190, height: 92 },
    label('body', '', { name: 'text', left: 12, right: 12, top: 8, height: 74, fontSize: 20, wrap: true, align: 'center', valign: 'middle' }),
  ),
];

/**
 * Slots are named from 1, as `box1` to `box5`, to match the keys of `shop_marbles`. The `child`
 * written after the spread replaces whatever `button` has put there.
 */
const slot = (i: number): Piece =>
  box(
    { name: `box${i + 1}`, x: 12 + i * 128, y: 12, width: 124, height: 186 },
    image('game/effect/glow.png', { name: 'imgLight', tint: '#ff9d00', x: 62, y: 60, width: 170, height: 170, ...middle }),
    capsule(112, { x: 6, y: 4 }),
    {
      ...button('primary', '', { name: 'btnBuy', size: 'small', x: 2, y: 124, width: 120, height: 56 }),
      child: [price('game/icons/coin.png', { centerX: 0, centerY: -2, scaleX: 0.84, scaleY: 0.84 }, { name: 'buyNum', fontSize: 26 })],
    } as Piece,
  );

/**
 * Hidden until the shop's data has come, so that no empty slots appear before.
 */
const shop = panel(
  { x: 30, y: 296, width: 660, height: 212 },
  box({ var: 'boxShopItem', width: 660, height: 212, visible: false }, ...[0, 1, 2, 3, 4].map(slot)),
);

/**
 * The ways of paying lie on top of each other, and `Shop` shows the one that applies.
 */
const paid = (name: string, ...child: Piece[]): Piece => box({ var: name, x: 164, width: 112, height: 60 }, ...child);

/**
 * The label stops 126 short of the right edge, which leaves free the part from 290 - 126 = 164 on,
 * where the price boxes begin.
 */
const refresh = {
  ...button(
    'secondary',
    { cn: '刷新', en: 'Refresh' },
    { var: 'btnRefreshShop', size: 'medium', x: 400, y: 516, width: 290, labelStyle: { left: 20, right: 126 } },
  ),
  child: [
    paid('boxAd', label('number', { cn: '免费', en: 'Free' }, { ...line, top: 16, fontSize: 26 })),
    paid('boxQuan', image('game/getprops/icon_refresh.png', { x: 30, y: 6, width: 52, height: 52 })),
    paid('boxGold', price('game/icons/coin.png', { centerX: 0, y: 12 }, { var: 'textNum', fontSize: 24 })),
  ],
} as Piece;

/**
 * The lock is there from the start. `Landing` takes the last child of a cell for its marble, so
 * nothing else may be added after the marble.
 */
const cell = (_: unknown, i: number): Piece =>
  image(
    'game/common/slot.png',
    { name: `box${String(i).padStart(2, '0')}`, x: 18 + (i % COLUMNS) * CELL, y: 54 + Math.floor(i / COLUMNS) * 96, width: 100, height: 92 },
    image('game/icons/lock.png', { name: 'imgLock', x: 50, y: 46, width: 44, height: 44, ...middle, alpha: 0.7 }),
  );

const template = box(
  { var: 'marbleBagItem', width: 92, height: 92, visible: false },
  image('game/effect/glow.png', { name: 'imgLight', tint: '#ff9d00', x: 46, y: 46, width: 130, height: 130, ...middle, visible: false }),
  capsule(88, { x: 2, y: 2 }),
);

/**
 * `bagPanel` covers the whole panel: merging marbles gather at its centre, and it is among the
 * controls that are held while a purchase lands.
 */
const bag = panel(
  { var: 'boxMarbleBag', x: 30, y: 590, width: 660, height: 546 },
  label('heading', '', { var: 'myMarbleInfo', x: 24, y: 14, width: 330, fontSize: 26 }),
  image(
    'game/common/plate_gold.png',
    { x: 440, y: 6, width: 200, height: 46 },
    image('game/icons/star.png', { x: -6, y: -5, width: 56, height: 56 }),
    label('heading', '', { var: 'textScore', ...line, top: 7, fontSize: 26 }),
  ),
  box({ var: 'bagPanel', width: 660, height: 546 }, ...Array.from({ length: COLUMNS * ROWS }, cell)),
);

/** A shop for donuts in capsules, and the player's bag. */
export default page(
  image('game/marbleShop/parlour.jpg', { width: 1760, height: 1760, centerX: 0, centerY: 0 }),
  box(
    { var: 'main', width: 720, height: 1280, centerX: 0, centerY: 0, ...middle },
    ribbon({ cn: '甜甜圈扭蛋', en: 'Donut Capsules' }, { width: 520, centerX: 0, top: 16 }),
    chip('game/icons/clock.png', { width: 410, x: 144, top: 108, scaleX: 0.8, scaleY: 0.8 }, { var: 'seasonTime' }),
    chip('game/icons/coin.png', { width: 220, x: 506, top: 108, scaleX: 0.8, scaleY: 0.8 }, { var: 'coinNum' }),
    progress,
    ...cat,
    shop,
    chip('game/icons/refresh.png', { x: 40, y: 524, width: 230 }, { var: 'refreshTime' }),
    refresh,
    bag,
    template,
  ),
  timeline('get_target', { [GIFT]: { scaleX: sway(1, 1.16), scaleY: sway(1, 1.16), rotation: sway(-6, 6) } }),
  timeline('cat_loop', { [CAT]: { rotation: sway(-2, 2) } }),
);
