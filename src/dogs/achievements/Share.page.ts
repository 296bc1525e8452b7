/*
 * Lays out the goals page: a row of heads to choose from, the presenter with a speech bubble, a
 * podium with the wanted dog, and below them the task, its progress, the rewards and the buttons.
 * Everything except the title sits in `box01`, which starts hidden and is shown by the view once
 * goals have arrived, so the empty layout isn't seen during the query. Two timelines move the same
 * bubble, one for a change of goal and one for a finished goal.
 */
import type { Words } from '#content/Words';
import { dogAssets, gradeEmblem } from '#dogs/kit';
import {
  badge,
  bar,
  box,
  button,
  chip,
  genderBadge,
  image,
  label,
  list,
  middle,
  move,
  moved,
  type Piece,
  playerHead,
  playerName,
  popup,
  price,
  timeline,
} from '#ui/kit';

export const path = 'game/petBreed/Share';
export const assets = dogAssets;

/**
 * Links the bubble to its tracks in both timelines.
 */
const BUBBLE = 10;

/**
 * One head of `list_nature`. The list is 544 wide and a cell 136, so four heads fit and more have
 * to be scrolled to. `face` is placed by its middle, which lets the view scale it without shifting
 * it in the cell. The marks lie inside `face` and shrink along with the picture.
 */
const headCell = box(
  { width: 136, height: 140 },
  box(
    { name: 'face', x: 68, y: 62, width: 104, height: 104, ...middle },
    image('game/common/head_empty.png', { name: 'head', x: 6, y: 6, width: 92, height: 92 }),
    image('game/common/head.png', { x: -4, y: -4, width: 112, height: 112 }),
    image('game/common/head_gold.png', { name: 'imgGreen', x: -6, y: -6, width: 116, height: 116 }),
    image('game/common/arrow_up.png', { name: 'imgTan', x: 36, y: 102, width: 32, height: 32 }),
    image('game/icons/tick.png', { name: 'imgYes', x: 58, y: 58, width: 56, height: 56 }),
    badge({ name: 'imgRed', x: 72, y: -6, width: 38, height: 38 }),
  ),
);

/**
 * The anchor puts y 76 a quarter of the way down, so the top edge is at 76 - 28 = 48. The bubble
 * also grows from that point when its scale is animated.
 */
const bubble: Piece = image(
  'game/common/chat_other.png',
  { x: 128, y: 76, width: 436, height: 112, anchorY: 0.25 },
  label('body', '', { var: 'labTalk', left: 42, right: 20, top: 8, height: 90, fontSize: 24, wrap: true, valign: 'middle' }),
);

/** The player who brings the goal. */
const presenter = box(
  { x: 10, y: 146, width: 564, height: 160 },
  playerHead({ var: 'otherHead', size: 92, x: 16, y: 44 }),
  genderBadge({ var: 'otherGender', x: 104, y: 126 }),
  playerName({ var: 'otherName', x: 150, y: 8 }),
  price('game/icons/star.png', { x: 452, y: 0, scaleX: 0.85, scaleY: 0.85 }, { var: 'otherStar' }),
  moved(BUBBLE, bubble),
);

/** The dog that the goal asks for, on a podium. */
const stage = image(
  'game/yard/pages/stage.png',
  { var: 'boxMine', x: 10, y: 314, width: 564, height: 300 },
  image('game/petBreed/img_diban_10.png', { var: 'imgFrame', centerX: 0, y: 44 }),
  { type: 'Image', props: { var: 'imgDog', centerX: 0, y: 66, width: 128, height: 128 } },
  gradeEmblem(160, { var: 'imgGrade', x: 366, y: 84, rotation: 10 }),
  image(
    'game/commonDog/trait/icon_label_1.png',
    { var: 'imgTrait', centerX: 0, y: 238, width: 170, height: 44 },
    label('number', '', { var: 'labTrait', left: 10, right: 10, top: 0, height: 40, fontSize: 24, stroke: 6, align: 'center' }),
  ),
);

const reward = (caption: Words) => label('caption', caption, { x: 40, y: 744, width: 110, fontSize: 26 });

/**
 * Grows from 0.6 to full size; `backOut` overshoots a little before it settles. Both axes use the
 * same track, so the bubble keeps its shape.
 */
const popUp = move(0.6, [14, 1, 'backOut']);

/**
 * `btnDo`, `btnRunning` and `btnClaimed` share one place, and the view shows the one that fits the
 * state. The last two only inform, so they take no input. In `qipao1` the bubble also rocks and is
 * level again at 40; the further key at 100 holds it still and puts off the timeline's end, which
 * the mediator waits for before it asks for the next goal.
 */
export default popup({
  width: 640,
  height: 1040,
  colour: 'pink',
  title: { var: 'labTitle', text: { cn: '繁育成就', en: 'Breeding Goals' } },
  child: [
    box(
      { var: 'box01', width: 584, height: 920, visible: false },
      list({ var: 'list_nature', x: 20, width: 544, height: 140, rows: 1, scrollDirection: 'horizontal', selectable: true }, headCell),
      presenter,
      stage,
      label('heading', '', { var: 'labTask', left: 20, right: 20, top: 626, fontSize: 30, align: 'center' }),
      bar('green', { centerX: 0, y: 674, width: 500 }, { var: 'progress' }, { var: 'labProgress' }),
      reward({ cn: '奖励', en: 'Reward' }),
      chip('game/icons/star.png', { x: 170, y: 736, width: 160 }, { var: 'labStar' }),
      chip('game/icons/food.png', { x: 370, y: 736 }, { var: 'labFood' }),
      button('calm', { cn: '下一个', en: 'Next' }, { var: 'btnChange', x: 36, y: 814 }),
      button('primary', { cn: '领取', en: 'Claim' }, { var: 'btnDo', x: 308, y: 814 }),
      button('off', { cn: '未完成', en: 'Not yet' }, { var: 'btnRunning', x: 308, y: 814, mouseEnabled: false }),
      button('off', { cn: '已领取', en: 'Claimed' }, { var: 'btnClaimed', x: 308, y: 814, mouseEnabled: false }),
    ),
  ],
  animations: [
    timeline('qipao3', { [BUBBLE]: { scaleX: popUp, scaleY: popUp } }),
    timeline('qipao1', { [BUBBLE]: { scaleX: popUp, scaleY: popUp, rotation: move(0, [14, 0], [22, -2], [32, 2], [40, 0], [100, 0]) } }),
  ],
});
