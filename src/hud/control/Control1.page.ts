/*
 * Lays out the throw controls, the entry buttons and the hint that lie over a knife board, and
 * defines their animations. A `var` gives a piece the name by which the view's code reaches it.
 * `CostSwitch` plays `beishu`; `AutoShootSwitch` loops `auto2` and returns to rest with `auto1`. A
 * piece wrapped in `moved` gets a numeric id and the timelines address it by that id, so both
 * places must use the same constant.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import {
  box,
  chatEntry,
  commonEntry,
  entryButton,
  entrySlots,
  giftEntries,
  image,
  label,
  move,
  moved,
  type Piece,
  type Props,
  timeline,
  tournamentEntries,
  yardEntry,
} from '#ui/kit';
import { worldChatTicker } from '../kit';

export const path = 'game/main/Control1';
export const bundle = ['MainBase', 'NewCrownBase'] as const;

/** Ids of the animated nodes. */
const [FACE, OLD_FACE, ARROWS, GLOW] = [10, 11, 12, 13];

/**
 * Shared by the home button's size and the yard button's offset. Home ends 8 + 124 = 132 from the
 * right edge and the yard button starts at 124 + 12 = 136, so the gap of 4 survives a change here.
 */
const BIG = 124;
/**
 * The middle of a throw control's width of 96. As the anchor is in the middle too, a face narrows
 * or turns about its own centre and not about a corner.
 */
const centre = { x: 48, y: 48, anchorX: 0.5, anchorY: 0.5 };

const cornerEntries = [
  ...giftEntries(),
  commonEntry('bonus', { var: 'boxPresent' }),
  commonEntry('family', { var: 'boxFamily' }),
  commonEntry('open_server', { var: 'box_open_server' }),
  commonEntry('little_activities', { var: 'boxActivities' }),
  commonEntry('activity', { var: 'boxActivity' }),
  ...tournamentEntries(),
  commonEntry('bot'),
  entryButton('video', 'game/entries/video.png', { cn: '免费体力', en: 'Energy' }, { var: 'boxWatch', button: 'btnWatch' }),
  entryButton('order', 'game/entries/order.png', { cn: '订单', en: 'Orders' }, { var: 'box_order' }),
  entryButton('puzzle', 'game/entries/puzzle.png', { cn: '拼图', en: 'Puzzle' }, { var: 'box_puzzle' }),
  entryButton('claw', 'game/entries/lucky_bag.png', { cn: '福袋', en: 'Lucky Bag' }, { var: 'box_fu' }),
  entryButton('skill', 'game/entries/skill.png', { cn: '技能', en: 'Skills' }, { var: 'boxSkill' }),
  entryButton('challenge', 'game/entries/challenge.png', { cn: '皇冠挑战', en: 'Challenge' }, { var: 'boxChallenge' }),
  entryButton('gold_tournament', 'game/entries/gold_tournament.png', { cn: '黄金赛', en: 'Gold Cup' }, { var: 'boxGoldChallenge' }),
];

/**
 * The donut entry continues the column of throw controls: the auto button starts at 254 and is 100
 * high, so it ends at 354, just below this entry's 360.
 */
const bottomEntries = [
  chatEntry({ var: 'btn_chat', left: 8, bottom: 4 }),
  yardEntry({ var: 'btn_breed', size: 104, right: BIG + 12, bottom: 8 }),
  commonEntry('home', { var: 'btn_home', size: BIG, right: 8, bottom: 8 }),
  entryButton(
    'mengwu',
    'game/entries/donut.png',
    { cn: '甜甜圈', en: 'Bakery' },
    { var: 'makingDonutBox', button: 'btnMakingDonut', right: 8, bottom: 360 },
  ),
  entryButton('wizard', 'game/icons/settings.png', '', { var: 'btnQA', size: 52, left: 116, top: 156 }),
];

/**
 * `props` is spread last, so a caller can override the size or `right`. The caption follows the
 * faces and is drawn over them; its negative margins make it 106 wide on a button of 96.
 */
function throwControl(props: Props<'uibehavior.GuideButton'>, caption: Words, ...faces: Piece[]): Piece {
  const text = label('number', caption, { fontSize: 21, stroke: 6, left: -5, right: -5, bottom: 0, align: 'center' });
  return { type: 'uibehavior.GuideButton', props: { width: 96, height: 100, right: 8, ...props }, child: [...faces, text] };
}

/**
 * The variable names cross the pictures: `img_double` is the face that stays visible, and it
 * starts with the single-cost picture. `img_one` is transparent at rest. In `beishu` it narrows to
 * nothing by frame 7 and is hidden from frame 8, while the other face opens between frames 7 and
 * 22.
 */
const cost = throwControl(
  { var: 'btn_cost_times', nodeName: 'btn_cost_times', bottom: 148 },
  { cn: '倍率', en: 'Boost' },
  moved(OLD_FACE, image('game/mainControl/img_double.png', { var: 'img_one', ...centre, alpha: 0 })),
  moved(FACE, image('game/mainControl/img_one.png', { var: 'img_double', ...centre })),
);

/**
 * Hidden until `AutoShootSwitch` finds the feature open. In `auto2` the arrows turn from 0 to 360
 * and the glow goes from 0.6 to 1 and back within 50 frames, so the loop repeats without a jump.
 */
const auto = throwControl(
  { var: 'btn_auto', nodeName: 'btn_auto', bottom: 254, visible: false },
  { cn: '自动', en: 'Auto' },
  moved(GLOW, image('game/effect/glow.png', { ...centre, width: 190, height: 190, alpha: 0, blendMode: 'lighter' })),
  image('game/mainControl/auto.png', centre),
  moved(ARROWS, image('game/mainControl/auto_arrows.png', centre)),
);

const addAppHint = image(
  'game/common/tip.png',
  { var: 'imgAddApp', left: 430, top: 90, width: 280, height: 84, visible: false },
  label('body', { cn: '添加到我的小程序 ↑', en: 'Add to My Apps ↑' }, { left: 20, right: 20, centerY: 0, align: 'center', color: '#fff6e3' }),
);

/** The control bar of both knife boards. Its buttons line the edges, and leave the wheel and the knife's path free. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    ...entrySlots(),
    ...cornerEntries,
    ...bottomEntries,
    worldChatTicker({ var: 'worldchatBox', left: 116, right: 250, bottom: 10 }),
    { type: 'uibehavior.GuideBox', props: { nodeName: 'guide_board_throw', width: 240, height: 240, centerX: 0, centerY: 290 } },
    cost,
    auto,
    addAppHint,
    box({ var: 'RecordVideo', right: 160, bottom: 200 }),
  ],
  animations: [
    timeline('beishu', {
      [OLD_FACE]: { scaleX: move(1, [7, 0, 'quadIn']), alpha: move(1, [7, 1], [8, 0]) },
      [FACE]: { scaleX: move(0, [7, 0], [22, 1, 'backOut']) },
    }),
    timeline('auto1', { [ARROWS]: { rotation: move(0) }, [GLOW]: { alpha: move(0) } }),
    timeline('auto2', { [ARROWS]: { rotation: move(0, [50, 360]) }, [GLOW]: { alpha: move(0.6, [25, 1], [50, 0.6]) } }),
  ],
} satisfies PageLayout<Words>;
