/*
 * Lays out the perk news as three boxes on top of each other in one centred area: a gain, a loss
 * and the overview of tiers. They all start hidden and without texts, and `RankBuffView` fills and
 * shows the one it needs through the `var` names. Names inside the rows are looked up by its
 * render functions, so both sides must change together.
 */
import {
  box,
  button,
  colors,
  image,
  label,
  list,
  middle,
  move,
  moved,
  nightMask,
  type Piece,
  page,
  panel,
  playerHead,
  ribbon,
  row,
  timeline,
} from '#ui/kit';

export const path = 'game/main/RankBuff';
export const bundle = 'RankBuff';
export const assets = ['game/dress.atlas', 'game/rankBuff.atlas'];

/**
 * Ties the rays to their track in `success_Loop`; `moved` and `timeline` must use the same number.
 */
const RAYS = 10;
const CENTRED = { left: 60, right: 60, align: 'center' } as const;

/**
 * With the list's gap of 2, a row takes up 86, which `PERK_HEIGHT` in `RankBuffView` repeats. Four
 * rows need 4 * 84 + 3 * 2 = 342 of the list's 344.
 */
const perk = row(
  'plain',
  { width: 560, height: 84 },
  { type: 'ItemIcon', props: { name: 'imgItem', side: 56, x: 20, y: 10 } },
  label('body', '', { name: 'textMsg', x: 92, y: 22, width: 450 }),
);

const success = box(
  { var: 'boxSuccess', width: 720, height: 1060, visible: false },
  moved(RAYS, image('game/effect/rays.png', { x: 360, y: 290, width: 700, height: 700, ...middle })),
  ribbon({ var: 'text02' }, { skin: 'game/common/ribbon_gold.png', width: 520, centerX: 0, top: 20 }),
  playerHead({ var: 'box_head', size: 200, x: 260, y: 200, mouseEnabled: false }),
  label('title', '', { var: 'labNum', ...CENTRED, top: 430 }),
  list({ var: 'listBuff', x: 80, y: 520, width: 560, height: 344, gapY: 2 }, perk),
  button('primary', { cn: '太好了', en: 'Great!' }, { var: 'btnDone', x: 380, y: 900, width: 260 }),
  button('calm', { cn: '所有特权', en: 'All perks' }, { var: 'btnTisp', x: 80, y: 900, width: 260 }),
);

const lostHead = (name: string, x: number): Piece => playerHead({ var: name, size: 150, x, y: 300, mouseEnabled: false });

/**
 * Has no button of its own: `showLoss` makes a tap on the view close it, as the caption says.
 */
const lost = box(
  { var: 'boxLoseBuff', width: 720, height: 1060, visible: false },
  ribbon({ var: 'text03' }, { width: 520, centerX: 0, top: 20 }),
  lostHead('box_head01', 120),
  image('game/common/arrow.png', { x: 330, y: 340, width: 64, height: 72 }),
  lostHead('box_head02', 450),
  label('number', '', { var: 'labLost', ...CENTRED, top: 520, wrap: true, fontSize: 32, leading: 10, color: colors.cream }),
  label('caption', { cn: '点击任意处关闭', en: 'Tap anywhere to close' }, { ...CENTRED, top: 900, color: colors.cream }),
);

/**
 * Three tiers fit without scrolling: 3 * 236 + 2 * 4 = 716 of the list's 720.
 */
const tier = row(
  'plain',
  { width: 572, height: 236 },
  { type: 'ItemIcon', props: { name: 'frame', side: 130, x: 18, y: 34 } },
  label('heading', '', { name: 'title', x: 166, y: 16, width: 380, fontSize: 28 }),
  label('body', '', { name: 'perks', x: 166, y: 58, width: 390, wrap: true, fontSize: 23, leading: 6 }),
);

/** What all tiers of a leaderboard bring. */
const tips = panel(
  { var: 'tipsBox', x: 48, y: 130, width: 624, height: 830, visible: false },
  label('heading', '', { var: 'tipsTitle', left: 20, right: 20, top: 24, align: 'center' }),
  list({ var: 'listTips', x: 26, y: 84, width: 572, height: 720, gapY: 4 }, tier),
);

/** The news that the player's place on a leaderboard brings other perks than before. */
export default page(
  nightMask(),
  box({ width: 720, height: 1060, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }, success, lost, tips),
  timeline('success_Loop', { [RAYS]: { rotation: move(0, [900, 360]) } }),
);
