/*
 * Lays out what can fill the task's place on the page: the task itself, the leader's words and the
 * notice that the cup is over. They share `PLACE` and would cover one another, and the last two
 * start hidden. Inside `boxTask`, `boxCurrentTask` and `emptyTask` take turns in the same way,
 * switched by `TaskBox`. The timelines move nodes by their `Id`.
 */
import { bar, box, button, colors, image, label, move, moved, type Piece, playerHead, price, row, timeline } from '#ui/kit';
import { Id } from './ids';

const PLACE = { x: 16, y: 356, width: 592, height: 160 };
/**
 * Both task buttons use this place, since one of them is visible at a time. The claim button is
 * anchored at its centre so that it pulses from the middle, which is why its x is 416 + 164 / 2 =
 * 498.
 */
const BUTTON = { size: 'medium', x: 416, y: 66, width: 164 } as const;
const text = { height: 28, fontSize: 21 };

/** The player's current task. */
export const boxTask = row(
  'gold',
  { var: 'boxTask', ...PLACE },
  box(
    { var: 'boxCurrentTask', left: 0, right: 0, top: 0, bottom: 0 },
    image('game/common/slot.png', { x: 14, y: 14, width: 88, height: 88 }),
    { type: 'ItemIcon', props: { var: 'taskIcon', side: 66, x: 25, y: 24 } },
    label('number', '', { var: 'star_num', x: 8, y: 98, width: 100, fontSize: 30, align: 'center', color: '#ffe14d' }),
    label('heading', '', { var: 'labName', x: 116, y: 8, width: 290, fontSize: 25 }),
    bar('green', { x: 114, y: 44, width: 290 }, { var: 'pr_progress', value: 0 }, { var: 'taskDescript', fontSize: 22 }),
    label('caption', '', { var: 'completeCnt', x: 118, y: 86, width: 136, ...text }),
    image('game/icons/clock.png', { x: 262, y: 85, width: 28, height: 28 }),
    label('caption', '', { var: 'remain_time', x: 294, y: 86, width: 112, ...text }),
    label('caption', '', { var: 'msgTips', x: 118, y: 112, width: 286, ...text, color: colors.gold }),
    price('game/icons/diamond.png', { var: 'labPrice', x: 456, y: 18, width: 90 }, { name: 'num', width: 60 }),
    button('secondary', '', { var: 'btnChangeTask', ...BUTTON }),
    moved(Id.Claim, button('primary', { cn: '领取', en: 'Claim' }, { var: 'btnDoTaskDone', ...BUTTON, x: 498, y: 104, anchorX: 0.5, anchorY: 0.5 })),
  ),
  label('heading', '', { var: 'emptyTask', left: 30, right: 30, top: 54, height: 44, align: 'center', fontSize: 26 }),
);

/**
 * Swells to 1.08 at 12 and is back at 24. The rest up to 60 holds still, which leaves a pause
 * between beats when the timeline is repeated.
 */
const beat = move(1, [12, 1.08, 'quadOut'], [24, 1, 'quadIn'], [60, 1]);
export const readyTimeline = timeline('lingqu', { [Id.Claim]: { scaleX: beat, scaleY: beat } });

/** What the family's leader says before the first task of the day. */
export const boxBegin: Piece = moved(
  Id.Hint,
  row(
    'gold',
    { var: 'boxBegin', ...PLACE, visible: false },
    playerHead({ var: 'leaderHead', x: 20, y: 18, size: 92, mouseEnabled: false }),
    image('game/icons/star.png', { x: 22, y: 112, width: 32, height: 32 }),
    label('heading', '', { var: 'leaderStars', x: 56, y: 114, width: 64, fontSize: 23, color: colors.gold }),
    image(
      'game/common/panel_white.png',
      { x: 134, y: 12, width: 308, height: 126 },
      label('body', '', { var: 'textMsg', left: 18, right: 18, top: 8, height: 108, fontSize: 23, wrap: true, valign: 'middle' }),
    ),
    button('primary', { cn: '好嘞', en: 'On it!' }, { var: 'btnKnow', size: 'medium', x: 454, y: 38, width: 126 }),
  ),
);
/**
 * Slides up from 380 to 356 while fading in. The end value repeats the `y` of `PLACE`; change both
 * together, or the box comes to rest beside the place of the others.
 */
export const hintTimeline = timeline('xiaoquzhang1', { [Id.Hint]: { alpha: move(0, [12, 1]), y: move(380, [18, 356, 'backOut']) } });

export const boxEnd = row(
  'gold',
  { var: 'boxEnd', ...PLACE, visible: false },
  image('game/icons/trophy.png', { x: 30, y: 24, width: 100, height: 100 }),
  label('heading', { cn: '这届比赛结束啦！', en: 'This cup is over!' }, { x: 154, y: 34, width: 410, fontSize: 30 }),
  label('body', { cn: '快看看我们的最终名次吧。', en: 'See how your family has done.' }, { x: 154, y: 82, width: 410, fontSize: 24 }),
);
