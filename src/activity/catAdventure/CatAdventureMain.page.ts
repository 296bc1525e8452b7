/*
 * Describes the page of the cat's flight as plain data: pieces nested by position, and timelines
 * that move some of them. Two screens lie on top of each other in `main`, `boxBefore` for the
 * ground and `boxMain` for the air. Both start hidden, so the code behind the page has to show
 * one. A piece that the code reaches directly has a `var`; repeated parts, such as those of the
 * balloons, have a `name` and are looked up within their parent. `moved` gives a piece the number
 * by which a timeline finds it.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import {
  bar,
  box,
  button,
  chip,
  closeTimeline,
  FRAME,
  image,
  label,
  list,
  middle,
  move,
  moved,
  openTimeline,
  type Piece,
  type Props,
  panel,
  ribbon,
  slot,
  sway,
  timeline,
} from '#ui/kit';

/**
 * The type `ui.game.operatingActivities.CatAdventure.CatAdventureMainUI`, which `Balloons` uses,
 * follows this path, so the two change together.
 */
export const path = 'game/operatingActivities/CatAdventure/CatAdventureMain';
export const bundle = 'CatAdventure';
export const assets = ['game/catAdventure.atlas', 'game/getprops.atlas', 'game/sceneBg/img_main_bg01.jpg'];

/**
 * Links pieces to timelines: the number given to `moved` is the key in `timeline`. They must
 * differ from each other, or one animation would move another's piece.
 */
const [READY, FLYING, CLOUDS, TARGET] = [10, 11, 12, 13];
/**
 * Spans the parent's width and centres the text, so a label needs just its height and font.
 */
const line = { left: 0, right: 0, align: 'center' } as const;

/**
 * Wraps a piece so that a guide can refer to it by `nodeName`. The position belongs in `props`,
 * and the child is placed relative to the wrapper, which is why the take-off button has no x or y
 * of its own.
 */
const guided = (nodeName: string, props: Props<'uibehavior.GuideBox'>, child: Piece): Piece => ({
  type: 'uibehavior.GuideBox',
  props: { nodeName, ...props },
  child: [child],
});

/** What the cat says. */
const callout = (text: string, props: Props<'Image'>): Piece =>
  image(
    'game/common/panel_white.png',
    { width: 250, height: 104, ...props },
    label('body', '', { var: text, left: 16, right: 16, top: 10, height: 80, wrap: true, align: 'center', valign: 'middle' }),
  );

/** A large button with an item and its amount below the caption. */
const withItem = (text: Words, icon: PicturePath, amount: string, props: Props<'Button'>): Piece =>
  ({
    ...button('primary', '', { width: 300, height: 116, ...props }),
    child: [
      label('number', text, { ...line, top: 10, fontSize: 36 }),
      image(icon, { x: 88, y: 54, width: 48, height: 48 }),
      label('number', '', { var: amount, x: 142, y: 60, width: 110, fontSize: 30, stroke: 6 }),
    ],
  }) as Piece;

/**
 * The target is placed by its centre, so that `get_targeting` swells it evenly on all sides. With
 * x = 534 and a width of 100 it begins at 484, just past the bar's end at 98 + 376 = 474. The tick
 * overlaps it and ignores the mouse, which leaves taps to the target.
 */
const energy = panel(
  { var: 'dayCostProgress', x: 60, y: 176, width: 600, height: 128 },
  image('game/icons/strength.png', { x: 18, y: 26, width: 72, height: 72 }),
  label('caption', { cn: '今天消耗体力，领取竹蜻蜓', en: 'Energy spent today earns copters' }, { x: 100, y: 16, width: 380 }),
  bar('yellow', { x: 98, y: 56, width: 376 }, { var: 'costProgress', value: 0 }, { var: 'costNum' }),
  moved(TARGET, slot({ var: 'targetimg', x: 534, y: 64, width: 100, height: 100, ...middle }, { side: 64 }, { fontSize: 22 })),
  image('game/icons/tick.png', { var: 'imgAllClaimed', x: 506, y: 34, width: 60, height: 60, mouseEnabled: false }),
);

/**
 * The waiting cat is anchored at its lower edge, so `before_loop` rocks it about its feet instead
 * of its middle.
 */
const before = box(
  { var: 'boxBefore', width: 720, height: 1280, visible: false },
  ribbon({ cn: '猫咪飞天记', en: 'Cat in the Clouds' }, { width: 520, centerX: 0, top: 16 }),
  energy,
  callout('dialogReady', { x: 400, y: 470 }),
  moved(READY, image('game/catAdventure/ready.png', { x: 330, y: 900, width: 300, height: 365, anchorX: 0.45, anchorY: 1 })),
  guided(
    'cat_start',
    { x: 210, y: 960, width: 300, height: 116 },
    withItem({ cn: '起飞', en: 'Take off' }, 'game/getprops/icon_fly.png', 'textNun', { var: 'btnStartAdventure' }),
  ),
  button('secondary', { cn: '一键飞', en: 'Auto' }, { var: 'btnAutoFly', size: 'medium', x: 530, y: 980, width: 160 }),
);

/**
 * The upper left corners of the balloons, from left to right; this order becomes the index that
 * `Balloons` reports. They are 142 apart and 150 wide, so neighbours overlap by 8, and the last
 * ends at 556 + 150 = 706 of the page's 720. The outer two hang 50 lower.
 */
const BALLOONS = [
  [130, 330],
  [272, 280],
  [414, 280],
  [556, 330],
] as const;

/** A balloon, and what it holds. */
const balloon = ([x, y]: readonly [number, number], i: number): Piece =>
  guided(
    `cat_balloon_${i + 1}`,
    { x, y, width: 150, height: 210 },
    box(
      { name: 'box', width: 150, height: 210 },
      image('game/catAdventure/balloon.png', { name: 'imgBalloon', x: 75, y: 105, width: 150, height: 210, ...middle }),
      image('game/catAdventure/burst.png', { name: 'imgBurst', x: 75, y: 90, width: 170, height: 170, ...middle, visible: false }),
      box(
        { name: 'boxGoods', width: 150, height: 210, visible: false },
        { type: 'ItemIcon', props: { name: 'goodImg', side: 96, centerX: 0, centerY: -24 } },
        label('number', '', { name: 'goodsNum', ...line, top: 126 }),
      ),
      image('game/catAdventure/eagle.png', { name: 'boxEagle', x: 75, y: 90, width: 166, height: 130, ...middle, visible: false }),
    ),
  );

/** A plate that names a height. */
const heightPlate = (x: number, y: number, text: Props<'Label'>): Piece[] => [
  image('game/common/plate_gold.png', { x, y, width: 76, height: 36 }),
  label('heading', '', { x: x + 4, y, width: 68, height: 36, fontSize: 20, align: 'center', valign: 'middle', ...text }),
];

/**
 * The plate is 36 high and starts at -18, so the y of `degreeMark` is the middle of the plate and
 * can be set straight to the height it marks.
 */
const mark = box({ var: 'degreeMark', visible: false }, ...heightPlate(20, -18, { name: 'degreeText' }));

/** The height on a bar at the left edge, which scrolls as the cat rises. The top's reward lies above it. */
const height: Piece = {
  type: 'uibehavior.HeadMoveProgressBox',
  props: { var: 'heightProgressBar', x: 22, y: 330, width: 40, height: 480, rot: -90 },
  child: [
    image('game/common/bar.png', { x: 0, y: 480, width: 480, rotation: -90 }),
    {
      type: 'ProgressBar',
      props: {
        name: 'rewardProgress',
        skin: 'game/common/bar_green.png',
        sizeGrid: '0,18,0,18',
        x: 6,
        y: 474,
        width: 468,
        height: 28,
        rotation: -90,
      },
    },
    box({ name: 'firstPos', x: 20, y: 434 }),
  ],
};

/**
 * `btnStop` and `btnRun` share one place: the first covers 370 to 580, the second 366 to 580. One
 * of them has to be hidden at any time, and at the start that is `btnStop`. The list ends at 16 +
 * 330 = 346, clear of both.
 */
const collected = panel(
  { var: 'mainSelectBox', x: 60, y: 930, width: 600, height: 150 },
  label('caption', { cn: '一路收获', en: 'Collected' }, { x: 20, y: 12, width: 300 }),
  list(
    { var: 'select_reward_list', x: 16, y: 42, width: 330, height: 96, rows: 1, gapX: 8, scrollDirection: 'horizontal' },
    slot({ width: 96, height: 96 }, { side: 60 }, { fontSize: 22 }),
  ),
  button('secondary', { cn: '停下', en: 'Stop' }, { var: 'btnStop', size: 'medium', right: 20, y: 42, width: 210, visible: false }),
  button('calm', { cn: '带着回家', en: 'Fly home' }, { var: 'btnRun', size: 'medium', x: 366, y: 42, width: 214 }),
);

/**
 * `mainBallonBox` may hold nothing but the balloons, because `Balloons` takes every child for one
 * and looks for a `box` in it. The flying cat has its anchor at the lower edge, so its y of 860 is
 * where the picture ends, above the panel that starts at 930.
 */
const flight = box(
  { var: 'boxMain', width: 720, height: 1280, visible: false },
  image(
    'game/common/plate_gold.png',
    { x: 250, y: 150, width: 220, height: 72 },
    label('heading', '', { var: 'labHeight', ...line, top: 10, fontSize: 42 }),
  ),
  height,
  slot({ var: 'boxFinalAward', x: 6, y: 238, width: 88, height: 88 }, { side: 58 }, { fontSize: 19, right: 12, bottom: 12 }),
  ...heightPlate(96, 264, { var: 'labTop' }),
  mark,
  moved(FLYING, image('game/catAdventure/fly.png', { var: 'main_cat', x: 345, y: 860, width: 300, height: 365, anchorX: 0.45, anchorY: 1 })),
  callout('dialogTxt', { x: 452, y: 560, width: 236 }),
  box({ var: 'mainBallonBox', width: 720, height: 600 }, ...BALLOONS.map(balloon)),
  collected,
);

/**
 * Moves a piece down at constant speed. For `cloud_up` it runs from -1500 to 1700: the clouds are
 * 1200 high, so at first their lower edge is at -300, above the page, and at last their upper edge
 * is below the page's 1280. They sweep across the whole height and are out of sight at both ends,
 * which makes the cat seem to rise. A taller cloud box needs a start further up.
 */
const rise = (from: number, to: number) => ({ y: move(from, [50, to, 'linearNone']) });

/** The cat on the ground, and in the air between four balloons. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    image('game/sceneBg/img_main_bg01.jpg', { var: 'imgSky', width: 1760, height: 1760, centerX: 0, centerY: 0 }),
    moved(
      FRAME,
      box(
        { var: 'main', width: 720, height: 1280, centerX: 0, centerY: 0, ...middle },
        before,
        flight,
        chip('game/icons/clock.png', { width: 410, centerX: 0, top: 108, scaleX: 0.8, scaleY: 0.8 }, { var: 'activityTime' }),
      ),
    ),
    moved(
      CLOUDS,
      box(
        { var: 'clouds', x: -100, y: -1400, width: 920, height: 1200, mouseEnabled: false },
        ...[0, 1, 2, 3].map((i) => image('game/bg/clouds.png', { x: i % 2 ? -60 : 40, y: i * 260, width: 980, height: 410 })),
      ),
    ),
  ],
  animations: [
    openTimeline(),
    closeTimeline(),
    timeline('get_targeting', { [TARGET]: { scaleX: sway(1, 1.14), scaleY: sway(1, 1.14) } }),
    timeline('before_loop', { [READY]: { rotation: sway(-2, 2) } }),
    timeline('fly_loop', { [FLYING]: { y: sway(880, 862), rotation: sway(2, -2) } }),
    timeline('cloud_up', { [CLOUDS]: rise(-1500, 1700) }),
  ],
} satisfies PageLayout<Words>;
