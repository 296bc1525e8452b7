/*
 * Lays out the feedback page: four windows of the same size stacked in one centred frame, all
 * hidden at first. Each is built by `card`, which adds an illustration to the content it is given.
 * The view finds the boxes by `var` and their parts by `name`, then fills in the texts left empty
 * here. A single looped timeline moves all four illustrations, whichever box is visible.
 */
import type { PicturePath } from '#content/art/paths';
import {
  box,
  button,
  colors,
  type FrameColour,
  image,
  label,
  mask,
  move,
  moved,
  type Piece,
  type Props,
  page,
  panel,
  playerHead,
  playerName,
  type Text,
  timeline,
  windowFrame,
} from '#ui/kit';

export const path = 'game/ShareFeedback';
export const bundle = 'ShareFeedBack';

const [WIDTH, HEIGHT] = [600, 700];
/**
 * Timeline ids of the illustrations, one for each box. `card` picks one by index and the timeline
 * at the end animates them all, so a further box needs an id here.
 */
const SCENES = [10, 11, 12, 13] as const;

/**
 * `props` comes last and wins over the defaults: `fruitOrderText` gets height 84 and font size 26
 * instead of 120 and 28.
 */
const message = (text: Text, props: Props<'Label'>) =>
  label('body', text, { fontSize: 28, left: 56, right: 56, height: 120, align: 'center', valign: 'middle', wrap: true, leading: 8, ...props });

/**
 * The text is empty by default because the view sets the label with each feedback. Only the button
 * of `petShareBox` has a fixed text.
 */
const ok = (props: Props<'Button'>, text: Text = '') => button('primary', text, { width: 320, centerX: 0, bottom: 56, ...props });

/** One kind of feedback: a window with an illustration that bobs above its content. */
function card(name: string, index: 0 | 1 | 2 | 3, colour: FrameColour, title: Text | Props<'Label'>, art: PicturePath, ...content: Piece[]): Piece {
  // The anchor is the middle of the bottom edge, at (300, 344). The picture therefore stretches
  // upwards when it bobs, and its foot stays put.
  const scene = moved(SCENES[index], image(art, { x: WIDTH / 2, y: 344, anchorX: 0.5, anchorY: 1 }));
  const props = { var: name, visible: false };
  return windowFrame({ width: WIDTH, height: HEIGHT, colour, title, close: false, props, child: [], over: [scene, ...content] });
}

const helpOtherBox = card(
  'helpOtherBox',
  0,
  'pink',
  { cn: '好友互助', en: 'Friends Help' },
  'game/share/friends.png',
  playerHead({ name: 'box_head', size: 104, centerX: 0, y: 236 }),
  playerName({ var: 'helpOtherName', left: 60, right: 60, y: 360, align: 'center', fontSize: 30 }),
  message('', { var: 'helpOtherText', y: 406 }),
  ok({ var: 'helpOtherBtn' }),
);

const saveBySelfBox = card(
  'saveBySelfBox',
  1,
  'green',
  { cn: '好消息', en: 'Good News' },
  'game/share/rescued.png',
  message('', { name: 'message', y: 380 }),
  ok({ name: 'btnOK' }),
);

/**
 * `reward_cnt` and `reward_limit` share the place to the right of the coin, which ends at 112 + 56
 * = 168. The view shows at most one of them.
 */
const fruitOrder = card(
  'fruitOrder',
  2,
  'orange',
  { var: 'labRewardTitle' },
  'game/share/harvest.png',
  playerHead({ name: 'box_head', size: 96, centerX: 0, y: 196 }),
  playerName({ name: 'say_name', left: 60, right: 60, y: 346, align: 'center', fontSize: 30 }),
  message('', { name: 'fruitOrderText', y: 384, height: 84, fontSize: 26 }),
  panel({ centerX: 0, y: 470, width: 400, height: 66 }),
  image('game/icons/coin.png', { name: 'reward_img', x: 112, y: 475, width: 56, height: 56 }),
  label('heading', '', { name: 'reward_cnt', color: colors.gold, fontSize: 36, x: 176, y: 481, width: 300, align: 'center' }),
  label(
    'caption',
    { cn: '今日奖励已达上限', en: 'Daily reward limit reached' },
    { name: 'reward_limit', x: 176, y: 490, width: 312, align: 'center' },
  ),
  ok({ name: 'btnOK' }),
);

const petShareBox = card(
  'petShareBox',
  3,
  'blue',
  { cn: '求助已发出', en: 'Help Is Coming' },
  'game/share/letters.png',
  message(
    { cn: '好友正在赶来的路上，\n小狗很快就会好起来的！', en: 'Your friends are on their way.\nThe puppy will be well in no time!' },
    { y: 380 },
  ),
  ok({ name: 'btnOK' }, { cn: '好的', en: 'OK' }),
);

const frame = box(
  { width: WIDTH, height: HEIGHT, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
  helpOtherBox,
  saveBySelfBox,
  fruitOrder,
  petShareBox,
);
/**
 * The height grows to 1.025 at 45 and is back to 1 at 90, where it began, so the loop repeats
 * without a jump.
 */
const bob = { scaleY: move(1, [45, 1.025, 'sineInOut'], [90, 1, 'sineInOut']) };

/** What a share did. One of its four boxes is visible at a time. */
export default page(mask(), frame, timeline('loop', Object.fromEntries(SCENES.map((id) => [id, bob]))));
