/*
 * Describes the search page as a tree of pieces: sixteen places in a ring, the stage, dog and boss
 * inside it, two search buttons below, and a panel with three treasure boxes. Code elsewhere
 * reaches the parts by their `var` and `name`, so those are as binding as the layout itself. Texts
 * and pictures that depend on the game's state start out empty here. Three timelines at the end
 * move the parts that carry a number from `moved`.
 */
import {
  adButton,
  badge,
  bar,
  box,
  button,
  chatEntry,
  chip,
  image,
  label,
  middle,
  moved,
  type Piece,
  page,
  panel,
  price,
  ribbon,
  sway,
  timeline,
} from '#ui/kit';

export const path = 'game/operatingActivities/DogAdventure/DogAdventureMain';
export const bundle = 'DogAdventure';
export const assets = ['game/operatingActivities/dogAdventure.atlas', 'game/dogs.atlas', 'game/icons.atlas'];

/**
 * These numbers tie a piece wrapped in `moved` to its entry in the timelines. A timeline sets
 * values of its own: the dog's y of 618 stands in the piece and again in LoopRun, so both have to
 * change together.
 */
const [DOG, BOSS, CLEAR] = [10, 11, 12];
/**
 * Places are 106 wide and high, which leaves gaps of 24 between columns and 6 between rows.
 */
const [STEP_X, STEP_Y, SIZE] = [130, 112, 106];
const line = { left: 0, right: 0, align: 'center' } as const;

/** The ring's places in the order in which the search runs: clockwise from the top left. */
const RING = [
  ...[0, 1, 2, 3, 4].map((column) => [column, 0] as const),
  ...[1, 2, 3].map((row) => [4, row] as const),
  ...[4, 3, 2, 1, 0].map((column) => [column, 4] as const),
  ...[3, 2, 1].map((row) => [0, row] as const),
];

/**
 * Names count from 01, as does the index of a find, from which the mediator takes 1 before it
 * spins the ring. The sixth place, for example, has i = 5 and lies at column 4, row 1: it is
 * boxGoods06 at x = 64 + 4 * 130 = 584 and y = 54 + 112 = 166. The glow comes last, so it lies
 * over the goods, and it starts hidden.
 */
const place = ([column, row]: (typeof RING)[number], i: number): Piece =>
  box(
    {
      name: `boxGoods${String(i + 1).padStart(2, '0')}`,
      x: 64 + column * STEP_X,
      y: 54 + row * STEP_Y,
      width: SIZE,
      height: SIZE,
      ...middle,
    },
    image('game/common/slot.png', { name: 'bg', width: SIZE, height: SIZE }),
    { type: 'Image', props: { name: 'goods', x: SIZE / 2, y: 42, width: 58, height: 58, ...middle } },
    { type: 'Image', props: { name: 'Treasure', x: SIZE / 2, y: 42, width: 62, height: 62, ...middle } },
    label('number', '', { name: 'labNum', ...line, top: 68, fontSize: 24 }),
    label('number', '', { name: 'textGift', left: -6, right: -6, align: 'center', top: 71, fontSize: 20 }),
    image('game/effect/glow.png', { name: 'light', x: SIZE / 2, y: SIZE / 2, width: 190, height: 190, tint: '#ffb000', ...middle, visible: false }),
  );

/**
 * Kept apart so that the boss's head can be added behind the bar's own children; setting `child`
 * alone would drop them. The head starts at 226 of 260, so it sticks out by 42 on the right.
 */
const wayToBoss = bar('yellow', { x: 220, y: 626, width: 260 }, { var: 'progress', value: 0 }, { var: 'labCount' });

/**
 * All of this has to fit into the hole of the ring, which on the page runs from x = 153 to 567 and
 * from y = 337 to 679. The boss's box takes up the dog's place and starts hidden.
 */
const inside: Piece[] = [
  moved(
    CLEAR,
    label('heading', '', {
      var: 'labStage',
      x: 360,
      y: 378,
      width: 360,
      height: 46,
      fontSize: 40,
      align: 'center',
      color: '#ffffff',
      stroke: 7,
      strokeColor: '#55301f',
      ...middle,
    }),
  ),
  label('number', '', { var: 'marbleScore', x: 180, y: 402, width: 360, align: 'center', fontSize: 26 }),
  moved(DOG, image('game/dogs/1003_adult_sit.png', { var: 'imgDog', x: 360, y: 618, width: 150, height: 170, anchorX: 0.5, anchorY: 1 })),
  {
    ...wayToBoss,
    child: [...wayToBoss.child!, image('game/operatingActivities/dogAdventure/img_boss_dog_head.png', { x: 226, y: -20, width: 76, height: 76 })],
  } as Piece,
  moved(
    BOSS,
    box(
      { var: 'boxPK', x: 360, y: 548, width: 260, height: 240, ...middle, visible: false },
      image('game/operatingActivities/dogAdventure/img_boss_dog.png', { x: 58, y: 14, width: 144, height: 164 }),
      button('danger', { cn: '挑战', en: 'Fight!' }, { var: 'btnPK', size: 'medium', x: 30, y: 168, width: 200 }),
    ),
  ),
];

/**
 * The new `child` list replaces the button's own, which makes room for two lines: the word and the
 * price.
 */
const explore: Piece = {
  ...button('primary', '', { var: 'buyBtn1', x: 60, y: 826, width: 290, height: 104 }),
  child: [
    label('number', { cn: '探索', en: 'Search' }, { ...line, top: 8, fontSize: 34 }),
    price('game/icons/food.png', { centerX: 0, top: 50 }, { var: 'labCost', fontSize: 28 }),
  ],
} as Piece;

/**
 * The mediator writes the label, either the offer or the progress of a run such as 3/10, and looks
 * up a child named iconWatch, which it expects to exist.
 */
const automatic = adButton('secondary', '', { var: 'buyBtn2', x: 370, y: 826, width: 290, height: 104 });

/**
 * Three boxes of 204 start at 14, 228 and 442, so the last ends at 646 and leaves 14 on both sides
 * of the panel. The glow comes before the treasure here and so lies behind it. The progress bar
 * and TimeSum share the same height and would overlap if both were shown.
 */
const treasure = (i: number): Piece =>
  box(
    { name: `Treasure${i + 1}`, x: 14 + i * 214, y: 8, width: 204, height: 164 },
    image('game/common/slot.png', { x: 42, width: 120, height: 112 }),
    image('game/effect/glow.png', { name: 'light', x: 102, y: 56, width: 190, height: 190, tint: '#ffb000', ...middle }),
    { type: 'Image', props: { name: 'Treasure', x: 102, y: 56, width: 92, height: 92, ...middle } },
    bar('green', { name: 'boxProgress', x: 12, y: 118, width: 180 }, { name: 'progress' }, { name: 'scoreTips', fontSize: 22 }),
    label('heading', '', { name: 'TimeSum', ...line, top: 118, fontSize: 26 }),
    badge({ name: 'imgRed', x: 146, y: -4 }),
  );

/** The ring that the dogs search, the boss, and the treasure boxes that they have found. */
export default page(
  image('game/trail/forest.jpg', { width: 1760, height: 1760, centerX: 0, centerY: 0 }),
  box(
    { var: 'main', width: 720, height: 1280, centerX: 0, centerY: 0, ...middle },
    ribbon({ cn: '狗狗大冒险', en: 'Treasure Trail' }, { width: 520, centerX: 0, top: 16 }),
    chip('game/icons/clock.png', { width: 380, centerX: 0, top: 108, scaleX: 0.8, scaleY: 0.8 }, { var: 'seasonTime' }),
    chip('game/icons/food.png', { x: 40, y: 164, width: 210 }, { var: 'labFood' }),
    label('number', { cn: '累计收获', en: 'Found so far' }, { x: 500, y: 136, width: 180, align: 'center', fontSize: 20 }),
    chip('game/icons/food_bag.png', { var: 'boxIncome', x: 470, y: 164, width: 210 }, { var: 'labIncome' }),
    box({ var: 'boxGoods', x: 36, y: 230, width: 648, height: 560 }, ...RING.map(place)),
    ...inside,
    explore,
    automatic,
    panel(
      { x: 30, y: 950, width: 660, height: 184 },
      label('caption', { cn: '找到的宝箱会放在这里', en: 'The boxes you find wait here' }, { var: 'labNoBoxes', ...line, top: 74, fontSize: 26 }),
      box({ var: 'boxTreasures', width: 660, height: 184 }, ...[0, 1, 2].map(treasure)),
    ),
    chatEntry({ var: 'btnChat', x: 8, y: 34 }),
  ),
  timeline('LoopRun', { [DOG]: { y: sway(618, 604), rotation: sway(-3, 3) } }),
  timeline('PKbtn', { [BOSS]: { scaleX: sway(1, 1.06), scaleY: sway(1, 1.06) } }),
  timeline('StageClear', { [CLEAR]: { scaleX: sway(1, 1.5), scaleY: sway(1, 1.5) } }),
);
