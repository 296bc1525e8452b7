/*
 * Lays out the meal popup, with the dog and the theme above and two panels that share one place
 * below. `boxFeed` holds the foods to choose from and `boxResult` the verdict, and both start
 * hidden until the code knows which one applies. The `eat` timeline leads from the first to the
 * second. It plays after a feeding, while a meal that was already eaten shows its result without
 * it.
 */
import { box, button, colors, image, label, list, middle, move, moved, type Piece, panel, popup, price, row, timeline } from '#ui/kit';

export const path = 'game/home/Petsystem/PetFeeding';
export const bundle = 'PetSystemEatOrSaveCat';

/**
 * Ids that tie the nodes below to their tracks in the `eat` timeline. Each must be unique and used
 * in both places.
 */
const [FEED, RESULT, DOG, STAMP] = [10, 11, 12, 13];
const centred = { left: 0, right: 0, align: 'center' } as const;
/**
 * Shared by the feeding and the result panel, so that one fades in exactly where the other faded
 * out.
 */
const PANEL = { y: 252, width: 604, height: 630 };

/**
 * `n` counts from 1, so the wishes stand at 72, 112 and 152, below the title. The view finds the
 * label by its name and hides this whole box, paw included, for a wish that the theme lacks.
 */
const wish = (n: number): Piece =>
  box(
    { name: `wish${n}`, x: 22, y: 32 + n * 40, width: 320, height: 36 },
    image('game/icons/paw.png', { width: 30, height: 30, y: 2 }),
    label('body', '', { name: `lab_yaoqiu0${n}`, left: 40, right: 0, y: 2 }),
  );

const theme = row(
  'plain',
  { var: 'boxTheme', x: 226, y: 20, width: 362, height: 212, visible: false },
  label('heading', '', { var: 'lab_zhuti', color: colors.gold, left: 20, right: 20, y: 20, align: 'center' }),
  ...[1, 2, 3].map(wish),
);

const stepper = (name: string, skin: 'btn_plus' | 'btn_minus', place: object): Piece => ({
  type: 'Button',
  props: { name, skin: `game/common/${skin}.png`, y: 152, ...place },
});

/**
 * Three foods to a row, with `n` from 1. Food 5 stands at x = 4 % 3 * 204 = 204 and y = 1 * 232 =
 * 232. The inner names repeat in every box, so `FoodChoice` looks them up within one box.
 */
const food = (n: number): Piece =>
  row(
    'plain',
    { var: `boxReward${n}`, x: ((n - 1) % 3) * 204, y: Math.floor((n - 1) / 3) * 232, width: 196, height: 226 },
    { type: 'Image', props: { name: 'imgGoods', centerX: 0, y: 14, width: 96, height: 96 } },
    image('game/icons/coin.png', { x: 54, y: 113, width: 32, height: 32 }),
    label('heading', '', { name: 'priceNum', fontSize: 26, color: colors.gold, x: 90, y: 113, width: 90 }),
    label('heading', '0', { name: 'labelNum', ...centred, y: 157 }),
    stepper('btnLess', 'btn_minus', { left: 14 }),
    stepper('btnAdd', 'btn_plus', { right: 14 }),
  );

const feed = box(
  { var: 'boxFeed', ...PANEL, visible: false },
  ...[1, 2, 3, 4, 5, 6].map(food),
  label(
    'caption',
    { cn: '满足它的心愿越多，奖励越丰厚', en: 'The more wishes you grant, the bigger the reward' },
    { var: 'labTips', ...centred, y: 470 },
  ),
  panel({ x: 10, y: 530, width: 250, height: 76 }, price('game/icons/coin.png', { x: 20, centerY: 0 }, { var: 'costNum', fontSize: 34, stroke: 0 })),
  button('primary', { cn: '开饭啦', en: 'Serve' }, { var: 'btnFeed', right: 10, y: 520, width: 310 }),
);

/**
 * The width of 100 is also what the view reckons with when it sizes the list to the number of
 * foods.
 */
const eaten = box(
  { width: 100, height: 100 },
  { type: 'Image', props: { name: 'imgGoods', x: 8, y: 6, width: 84, height: 84 } },
  label('number', '', { name: 'labelNum', left: 0, right: 6, bottom: 0, align: 'right' }),
);

const result = box(
  { var: 'boxResult', ...PANEL, visible: false },
  row(
    'gold',
    { width: 604, height: 216 },
    { type: 'Image', props: { var: 'result', x: 104, y: 104, width: 150, height: 150, ...middle, rotation: -10 }, compId: STAMP },
    label('body', '', { var: 'petLabel', left: 200, right: 24, y: 26, height: 80, wrap: true, valign: 'middle' }),
    image('game/icons/coin.png', { x: 198, y: 116, width: 64, height: 64 }),
    label('number', '', { var: 'rewardNum', fontSize: 48, x: 272, y: 118, width: 300 }),
  ),
  panel({ y: 224, width: 604, height: 124 }),
  list({ var: 'resultList', centerX: 0, y: 234, width: 610, height: 100, rows: 1, scrollDirection: 'horizontal' }, eaten),
  row(
    'plain',
    { y: 360, width: 604, height: 148 },
    image('game/home/petsystem/zh_zaocan.png', { var: 'nextImg', x: 24, y: 20 }),
    label('caption', { cn: '下一餐', en: 'Next meal' }, { x: 144, y: 18 }),
    label('heading', '', { var: 'nextTheme', left: 144, right: 20, y: 46 }),
    label('body', '', { var: 'nextTimeLabel', fontSize: 24, left: 144, right: 20, y: 90 }),
  ),
  button('primary', { cn: '好的', en: 'OK' }, { var: 'btnOK', centerX: 0, y: 520, width: 310 }),
);

/**
 * Pairs of frame and angle: the dog tilts to 7 at frame 5, to -3 at frame 10, and so on, until it
 * is level again at frame 35. The mediator waits for the same 35 frames, so a longer munch needs a
 * longer wait there.
 */
const munch = move(0, ...[1, 2, 3, 4, 5, 6, 7].map((i): [number, number] => [i * 5, i === 7 ? 0 : i % 2 ? 7 : -3]));
/**
 * The stamp has no size up to frame 36, jumps to 2.4 times its size at 37, and settles to its
 * normal size by frame 50, as if pressed onto the panel.
 */
const stamped = move(0, [36, 0], [37, 2.4], [50, 1, 'backOut']);

/** The dog's meal: its wishes over the foods to choose from, and afterwards its verdict. */
export default popup({
  width: 660,
  height: 1040,
  colour: 'green',
  title: { cn: '开饭时间', en: 'Mealtime' },
  close: { var: 'btn_close' },
  props: { centerY: 24 },
  closeOnMask: true,
  child: [
    image('game/home/petsystem/kitchen.png', { y: 4 }),
    moved(DOG, image('game/home/petsystem/face_2.png', { var: 'petImg', x: 116, y: 244, width: 240, height: 240, anchorX: 0.5, anchorY: 1 })),
    theme,
    moved(FEED, feed),
    moved(RESULT, result),
    label('caption', '', { var: 'lab_text01', ...centred, bottom: 8 }),
  ],
  animations: [
    timeline('eat', {
      [DOG]: { rotation: munch },
      [FEED]: { alpha: move(1, [24, 1], [35, 0]) },
      [RESULT]: { alpha: move(0, [36, 0], [42, 1]) },
      [STAMP]: { scaleX: stamped, scaleY: stamped },
    }),
  ],
});
