/*
 * Lays out the bank's page as data: a popup with the idle time, the two stores, the level and the
 * VIP panel, and a separate box over it for topping up. Pieces carry a `var` name by which the
 * view and mediator reach them, so a changed name must be changed there too. Pieces that move also
 * carry a number, which the timelines at the end use to address them. The timelines only describe
 * motion; the view decides when each one plays.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import { bar, box, button, colors, image, label, middle, move, moved, type Piece, panel, popup, price, row, timeline, windowFrame } from '#ui/kit';

export const path = 'game/petBreed/DogOffLine';
export const bundle = 'PetBank';

/**
 * These numbers tie a `moved` piece to its keyframes in the timelines, so each must stay distinct
 * within the page.
 */
const [LIGHT, UP, LEVEL, BURST, VIP, TIPS] = [10, 11, 12, 13, 14, 15];
const CENTRED = { left: 10, right: 10, align: 'center' } as const;

/**
 * Turns a button into a `GuideButton` and gives it the name by which a guide finds it. The order
 * of the spreads matters: `type` and `nodeName` come last and so replace what the piece had.
 */
const guided = (nodeName: string, { props, ...piece }: Piece) =>
  ({ ...piece, type: 'uibehavior.GuideButton', props: { ...props, nodeName } }) as Piece;

/**
 * The two numbers read as one text, such as a time followed by "/ " and the maximum. The first is
 * aligned right and ends at 132 + 104 = 236, and the second starts at 242, so the gap stays 6
 * however long the first is.
 */
const time = image(
  'game/common/chip.png',
  { centerX: 0, y: 232, width: 360 },
  image('game/icons/clock.png', { x: -10, y: -6, width: 60, height: 60 }),
  label('number', { cn: '已存', en: 'Saved' }, { x: 60, y: 6, width: 80, fontSize: 26, stroke: 0, color: '#ffe3b0' }),
  label('number', '', { var: 'Num_OffLine_time', x: 132, y: 6, width: 104, fontSize: 26, stroke: 0, align: 'right' }),
  label('number', '', { var: 'num_Max', x: 242, y: 6, width: 106, fontSize: 26, stroke: 0 }),
  image('game/petBreed/offline/img_vip_on.png', { var: 'img_vip', right: -60, y: -4 }),
);

/**
 * `member` becomes the name of the amount's label, which the view fills. At x 10 and 296 the two
 * cards, each 278 wide, stand 8 apart.
 */
const store = (icon: PicturePath, caption: Words, member: string, x: number): Piece =>
  row(
    'gold',
    { x, y: 292, width: 278, height: 136 },
    image(icon, { x: 16, y: 16 }),
    label('caption', caption, { x: 120, y: 22, width: 140, color: colors.gold }),
    label('heading', '', { var: member, x: 120, y: 52, width: 140, fontSize: 46 }),
  );

const levelUp = button('secondary', { cn: '升级', en: 'Level up' }, { var: 'btnUp', size: 'medium', x: 478, y: 66, width: 144, ...middle });

/**
 * The rays come before the level badge at nearly the same point, so they are drawn behind it. Rays
 * and sparkle start with alpha 0 and show only while their timelines run. The hint and the
 * level-up button share the right end of the panel, and the view shows at most one of them.
 */
const level = panel(
  { x: 10, y: 434, width: 564, height: 130 },
  moved(BURST, image('game/effect/rays.png', { x: 68, y: 64, width: 260, height: 260, alpha: 0, ...middle })),
  moved(
    LEVEL,
    image(
      'game/common/btn_round_blue.png',
      { x: 68, y: 66, ...middle },
      label('number', '', { var: 'Title_level', ...CENTRED, top: 28, fontSize: 30 }),
    ),
  ),
  label('body', { cn: '狗狗总身价', en: 'Your dogs’ worth' }, { x: 134, y: 22, width: 264, fontSize: 24 }),
  bar('blue', { x: 128, y: 60, width: 274 }, { var: 'level_progressbar' }, { var: 'text_Num' }),
  moved(LIGHT, image('game/effect/sparkle.png', { x: 150, y: 70, ...middle, alpha: 0 })),
  label(
    'caption',
    { cn: '存满进度\n即可升级', en: 'Fill the bar\nto level up' },
    { var: 'labLevelHint', x: 410, y: 38, width: 140, align: 'center', wrap: true },
  ),
  moved(UP, guided('bank_level_up', levelUp)),
);

/**
 * One name makes three members: `VipGold` gives `pnlVipGold`, `imgVipGold` and `labVipGold`. The
 * view uses all three, to change the plate, grey the icon and write the amount.
 */
const extra = (icon: PicturePath, name: string, x: number): Piece =>
  image(
    'game/petBreed/offline/img_number_01.png',
    { var: `pnl${name}`, x, y: 104, width: 160 },
    image(icon, { var: `img${name}`, x: -16, y: -8, width: 58, height: 58 }),
    label('heading', '', { var: `lab${name}`, left: 44, right: 12, top: 4, fontSize: 28, align: 'center' }),
  );

/**
 * The banner, badge and plates start with the pictures for a player without the card; `updateVip`
 * replaces them according to the card.
 */
const vip = panel(
  { x: 292, y: 682, width: 564, height: 176, ...middle },
  image(
    'game/petBreed/offline/img_leiji_02.png',
    { var: 'img_banner', x: 34, y: -14, width: 620, scaleX: 0.8, scaleY: 0.8 },
    label('title', '', { var: 'Title_total', left: 84, right: 84, top: 6, height: 84, fontSize: 34, stroke: 8, align: 'center' }),
  ),
  image('game/petBreed/offline/img_vip.png', { var: 'vipoff', x: -6, y: -14, rotation: -12 }),
  extra('game/icons/coin.png', 'VipGold', 34),
  extra('game/icons/food.png', 'VipFood', 226),
  button('danger', { cn: '繁育卡', en: 'Buy card' }, { var: 'btnBuy', size: 'medium', x: 406, y: 86, width: 144 }),
);

/**
 * The button has no caption of its own, since its child shows the price, which the view writes to
 * `labGoldNum`.
 */
const topUp = windowFrame({
  width: 540,
  height: 500,
  colour: 'blue',
  title: { cn: '立即存满', en: 'Top Up' },
  close: { var: 'btnTipsClose' },
  props: { x: 360, y: 620, ...middle },
  child: [
    image('game/icons/chest_open.png', { centerX: 0, y: 6, width: 130, height: 130 }),
    label('body', { cn: '不用等待，立刻存满金币！', en: 'Fill the coin store without waiting!' }, { ...CENTRED, top: 152 }),
    label('caption', '', { var: 'labBuyCnt', ...CENTRED, top: 200 }),
    {
      ...button('primary', '', { var: 'btnAccept', centerX: 0, y: 262 }),
      child: [price('game/icons/diamond.png', { x: 72, y: 20 }, { var: 'labGoldNum', fontSize: 36 })],
    },
  ],
});

/**
 * The dark picture takes the mouse, so taps beside the window do not reach the page below. At 4000
 * square it also covers screens larger than the 720 by 1280 box. The box stays hidden until
 * `openTips` shows it.
 */
const topUpBox = box(
  { var: 'Box_tips', width: 720, height: 1280, visible: false },
  image('game/common/black.png', { width: 4000, height: 4000, centerX: 0, centerY: 0, alpha: 0.5, mouseEnabled: true }),
  moved(TIPS, topUp),
);

/**
 * Uses the same keyframes for both axes, so a piece keeps its proportions while it grows or
 * shrinks.
 */
const sized = (keys: ReturnType<typeof move>) => ({ scaleX: keys, scaleY: keys });

/**
 * In `progress01` the sparkle moves from x 150 to 380 by step 70 and has faded out by then. The
 * keys at 160 change nothing but lengthen the timeline, which gives a pause of 90 steps between
 * sweeps when the view plays it in a loop.
 */
const page = popup({
  width: 640,
  height: 1010,
  title: { cn: '狗狗银行', en: 'Dog Bank' },
  child: [
    image('game/yard/pages/bank.png', { x: 10, y: 8, width: 564, height: 240 }),
    time,
    store('game/icons/coin.png', { cn: '金币', en: 'Coins' }, 'Gold_Total', 10),
    store('game/icons/food.png', { cn: '狗粮', en: 'Dog food' }, 'dogfood_Total', 296),
    level,
    moved(VIP, vip),
    button('calm', { cn: '立即存满', en: 'Top up' }, { var: 'btnTopUp', x: 20, y: 786, width: 230 }),
    guided('bank_claim', button('primary', { cn: '全部领取', en: 'Collect all' }, { var: 'btn_1', x: 268, y: 786, width: 296 })),
  ],
  animations: [
    timeline('progress01', { [LIGHT]: { x: move(150, [70, 380], [160, 380]), alpha: move(0, [20, 1], [70, 0], [160, 0]) } }),
    timeline('progress02', { [UP]: sized(move(1, [24, 1.08, 'sineInOut'], [48, 1, 'sineInOut'])) }),
    timeline('progress03', {
      [LEVEL]: sized(move(1, [14, 1.4, 'quadOut'], [40, 1, 'backOut'])),
      [BURST]: { alpha: move(0, [10, 1], [44, 0]), rotation: move(0, [44, 60]) },
    }),
    timeline('vip', { [VIP]: sized(move(1, [12, 1.08, 'quadOut'], [30, 1, 'backOut'])) }),
    timeline('open_tips', { [TIPS]: sized(move(0.7, [14, 1, 'backOut'])) }),
    timeline('close_tips', { [TIPS]: sized(move(1, [8, 0.7, 'quadIn'])) }),
  ],
});

/**
 * The box is added last and beside the popup's own children, not inside its window, so that it
 * lies over the whole page.
 */
export default { ...page, child: [...page.child!, topUpBox] };
