/*
 * Describes the pages of the funds and of the crown pass, which share one frame: a poster, a
 * scrolling list of steps in a panel, and a wide buy button below. The pieces hold no state. What
 * has a `var` is reached as a field of the page, while parts of a repeated row have only a `name`
 * and are looked up inside their cell.
 */
import { dressedDog } from '#dogs/kit';
import { box, button, chip, colors, image, label, list, type Piece, panel, row, slot, trackRow } from '#ui/kit';

const WIDTH = 648;
/**
 * Leaves 8 on both sides of the list, which starts at x 8 inside its panel.
 */
const ROW = WIDTH - 16;
/**
 * Holds no height, because the panels differ: 580 for a fund and 548 for the pass. Each list is 16
 * lower than its panel, which gives 564 and 532.
 */
const scrolls = { x: 8, y: 8, width: ROW, elasticDistance: 50, elasticBackTime: 150, extraCellOffset: 10 } as const;
/**
 * Both callers pass 830, since both panels end at 820 (240 + 580 and 272 + 548). Changing a
 * panel's height means moving its button too.
 */
const offer = (name: string, y: number): Piece =>
  button('secondary', '', { var: name, centerX: 0, y, width: 360, labelStyle: { left: 20, right: 20 } });

/** A fund: a dressed dog that changes, its steps, and the button that buys it. */
export const fund = (): Piece =>
  box(
    { var: 'boxGrowthFunds', width: WIDTH, height: 930 },
    image(
      'game/openingPosters/fund.png',
      {},
      dressedDog(176, { var: 'imgFundDog', x: 130, y: 212 }),
      label('title', '', { var: 'labFund', x: 226, y: 34, width: 300, fontSize: 40 }),
      label('number', '', { var: 'labFundRule', x: 226, y: 92, width: 270, height: 84, fontSize: 23, stroke: 5, wrap: true }),
    ),
    panel(
      { var: 'panelFund', y: 240, width: WIDTH, height: 580 },
      list({ var: 'listFund', ...scrolls, height: 564 }, trackRow({ width: ROW, rewards: 2 })),
    ),
    offer('btnFund', 830),
  );

/** A level of the pass, with its free and its paid reward. */
function passRow(): Piece {
  // Both rewards reuse the names `slot` and `img_get`, so a lookup has to go through `pnl1` or
  // `pnl2` first. The lock and the tick take nearly the same corner, and the tick comes last among
  // the children.
  const reward = (name: string, x: number, ...marks: Piece[]): Piece =>
    box(
      { name, x, y: 8, width: 96, height: 96 },
      slot({ name: 'slot', scaleX: 0.7, scaleY: 0.7 }, {}, { fontSize: 32 }),
      ...marks,
      image('game/icons/tick.png', { name: 'img_get', x: 44, y: -6, width: 52, height: 52 }),
    );
  // The columns follow each other without overlap: progress to 138, rewards from 178 to 274 and
  // 322 to 418, the button from 448 to 616 of 632.
  return row(
    'plain',
    { width: ROW, height: 116 },
    image('game/openEvent/icon_bar_green_box.png', { name: 'imgProgress', x: 16, y: 24, width: 122, height: 58 }),
    label('number', '', { name: 'textProgress', x: 22, y: 34, width: 110, fontSize: 26, align: 'center' }),
    reward('pnl1', 178),
    reward('pnl2', 322, image('game/icons/lock.png', { name: 'imgLock', x: 48, y: -6, width: 48, height: 48 })),
    button('primary', '', { name: 'btn_buy', x: 448, y: 26, width: 168, size: 'small' }),
  );
}

/** The crown pass: the round's level and time, and the steps on both tracks. */
export const pass = (): Piece =>
  box(
    { var: 'boxBattlePass', width: WIDTH, height: 930 },
    image(
      'game/openingPosters/pass.png',
      {},
      label('title', { cn: '皇冠通行证', en: 'Crown Pass' }, { x: 30, y: 20, width: 420, fontSize: 42 }),
      label('number', '', { var: 'text01Num', x: 34, y: 80, width: 420, fontSize: 26 }),
      chip('game/icons/clock.png', { x: 44, y: 118, width: 250 }, { var: 'text02Time' }),
      button('primary', { cn: '去闯关', en: 'Play' }, { var: 'btnCrown', x: 312, y: 112, width: 140, size: 'small' }),
      button('secondary', { cn: '领上轮奖励', en: 'Last round' }, { var: 'btnLastPass', x: 34, y: 170, width: 216, size: 'small' }),
    ),
    label('heading', { cn: '免费', en: 'Free' }, { x: 180, y: 238, width: 96, fontSize: 24, align: 'center' }),
    label('heading', { cn: '进阶', en: 'Premium' }, { x: 314, y: 238, width: 120, fontSize: 24, align: 'center', color: colors.gold }),
    panel({ y: 272, width: WIDTH, height: 548 }, list({ var: 'BattlePass', ...scrolls, height: 532 }, passRow())),
    offer('btnPass', 830),
  );
