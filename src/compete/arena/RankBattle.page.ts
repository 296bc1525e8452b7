/*
 * Lays out the ladder page: the chest with its earnings on top, the list of players in the middle,
 * the player's own row below it and the buttons at the bottom. `ArenaMainRankView` fills the texts
 * and plays the two timelines. `Can_receive` makes the closed chest hop while food is waiting, and
 * `open_box` swaps it for the open one. List rows and the player's row come from the same helper
 * at the same width, so their columns line up.
 */
import { badge, banner, box, button, image, label, list, middle, move, moved, panel, popup, roundButton, timeline } from '#ui/kit';
import { competitorRow, SCORE } from './layout/competitor';

export const path = 'game/dogBattle/RankBattle';
export const bundle = 'ArenaMainRank';
export const assets = ['game/dogBattle.atlas', 'game/common.atlas'];

/**
 * The width of the earnings and of the panel behind the list. List and rows are 20 narrower and
 * start 10 further right, at 18 instead of 8, which leaves a margin of 10 on both sides.
 */
const WIDTH = 600;
/**
 * Keys that link the chest's three pictures to their tracks in the timelines. They must differ
 * from one another, and the same key has to be used in `moved` and in the timeline.
 */
const [CHEST, OPEN, LIGHT] = [10, 11, 12];

/**
 * Hidden until a ladder arrives, when `updateView` shows it if there are seeds to show. The star
 * in a list row has the same name, but it is looked up within its row, while the page reaches this
 * button through its `var`.
 */
const seeds = button(
  'secondary',
  { cn: '种子选手', en: 'Seeds' },
  { name: 'btnPlayer', var: 'btnPlayer', size: 'small', right: 14, top: 46, width: 132, visible: false },
);

/** Dog food that the player's place earns, in a chest. */
const earnings = box(
  { x: 8, y: 0, width: WIDTH, height: 180 },
  banner('game/dogBattle/pages/food.png', { width: WIDTH, height: 180 }),
  {
    type: 'Button',
    props: { var: 'boxReward', x: 184, y: 92, width: 140, height: 140, ...middle },
    child: [
      moved(LIGHT, image('game/effect/rays.png', { x: 70, y: 66, width: 210, height: 210, alpha: 0, ...middle })),
      moved(CHEST, image('game/dogBattle/chest_food.png', { x: 70, y: 70, ...middle })),
      moved(OPEN, image('game/dogBattle/chest_food_open.png', { x: 70, y: 70, alpha: 0, ...middle })),
      badge({ name: 'img_red', x: 104, y: 6, visible: false }),
    ],
  },
  image('game/icons/food.png', { x: 264, y: 18, width: 48, height: 48 }),
  label('number', '0', { var: 'textRank', x: 318, y: 22, fontSize: 34 }),
  label('number', '', { var: 'textRewardLimit', x: 394, y: 28, fontSize: 25 }),
  label('number', { cn: '每小时得', en: 'Per hour' }, { x: 266, y: 70, fontSize: 23, stroke: 5 }),
  label('number', '', { var: 'textRewardRate', x: 374, y: 70, fontSize: 23, stroke: 5, color: '#ffe784' }),
  image('game/icons/clock.png', { x: 262, y: 104, width: 32, height: 32 }),
  label('number', '', { var: 'textTime', x: 298, y: 106, width: 276, height: 28, fontSize: 21, stroke: 5, overflow: 'shrink' }),
  seeds,
);

/**
 * One hop of the closed chest, shared by both timelines. It rises from 70 to 58 by key 8, is back
 * at 70 by 16 and rests until 60, while it rocks between -5 and 5 degrees. When `Can_receive`
 * loops, that rest is the pause between hops. In `open_box` the closed chest fades out between 18
 * and 20, just after it lands, as the open one fades in. The keys at 60 therefore also set how
 * long that timeline lasts.
 */
const jump = {
  y: move(70, [8, 58, 'quadOut'], [16, 70, 'quadIn'], [60, 70]),
  rotation: move(0, [4, -5], [8, 5], [12, -4], [16, 0], [60, 0]),
};

/** The ladder, and what the player's place on it earns. */
export default popup({
  width: 672,
  height: 1190,
  title: { cn: '竞技场', en: 'Arena' },
  child: [
    earnings,
    panel({ x: 8, y: 188, width: WIDTH, height: 626 }),
    list(
      { var: 'rankList', x: 18, y: 198, width: WIDTH - 20, height: 606, elasticDistance: 40, elasticBackTime: 150 },
      competitorRow(
        { width: WIDTH - 20, score: SCORE },
        { type: 'Button', props: { name: 'btnPlayer', skin: 'game/icons/star.png', x: 146, y: 54, width: 40, height: 40 } },
      ),
    ),
    competitorRow({ var: 'boxMe', x: 18, y: 824, width: WIDTH - 20, score: SCORE }),
    roundButton(
      'game/icons/tasks.png',
      { cn: '战报', en: 'Fights' },
      96,
      { var: 'btnDeploy', x: 24, bottom: 16 },
      badge({ name: 'img_red', x: 66, y: -4, visible: false }),
    ),
    roundButton(
      'game/icons/shield.png',
      { cn: '防守', en: 'Defence' },
      96,
      { var: 'btnDefense', x: 142, bottom: 16 },
      badge({ name: 'img_red', x: 66, y: -4, visible: false }),
    ),
    button('primary', { cn: '挑战', en: 'Fight' }, { var: 'btnDone', x: 272, bottom: 18, width: 328 }),
  ],
  animations: [
    timeline('Can_receive', {
      [CHEST]: jump,
      [LIGHT]: { alpha: move(0.9, [60, 0.9]), rotation: move(0, [60, 30]) },
    }),
    timeline('open_box', {
      [CHEST]: { ...jump, alpha: move(1, [18, 1], [20, 0], [40, 0]) },
      [OPEN]: {
        alpha: move(0, [18, 0], [20, 1], [40, 1]),
        scaleX: move(1, [18, 0.8], [28, 1.1, 'backOut'], [40, 1]),
        scaleY: move(1, [18, 1.1], [28, 0.95, 'backOut'], [40, 1]),
      },
      [LIGHT]: { alpha: move(0, [18, 0], [24, 1], [40, 0.6]) },
    }),
  ],
});
