/*
 * Describes the layout of the bonus centre as data: a popup with three tabs, a badge for each, and
 * a box of contents for each tab, with two boxes for the sign-in. The tab classes fill these
 * pieces and find them in two ways: `var` makes a piece a member of the page, while `name` marks
 * one that is looked up within its row or card. The boxes lie on top of each other and start
 * hidden, so code has to show the right one. The big reward is placed over the whole window and
 * also starts hidden.
 */
import {
  adButton,
  arrowButton,
  badge,
  banner,
  bar,
  box,
  button,
  colors,
  image,
  label,
  list,
  mask,
  type Piece,
  type Props,
  panel,
  playerHead,
  popup,
  row,
  slot,
  tabs,
  trackRow,
  trackStep,
  windowFrame,
} from '#ui/kit';

export const path = 'game/main/Present';
export const bundle = 'Present';
export const assets = ['game/getprops.atlas', 'game/icons.atlas'];

const WIDTH = 620;
/**
 * Shared by the tabs and their badges, which must stay in line. A badge sits 30 before the right
 * end of its third: for the last tab that is 64 + 506 - 30 = 540.
 */
const TABS = { x: 64, width: 506 };
/**
 * Spread into each tab's box, so that all of them take the same place and none is visible at
 * first.
 */
const tabBox = { x: 7, y: 86, width: WIDTH, height: 800, visible: false };
const across = { left: 16, right: 16, align: 'center' } as const;

/** A badge over the corner of a tab. */
const tabBadge = (name: string, tab: number): Piece =>
  badge({ var: name, x: TABS.x + (TABS.width * (tab + 1)) / 3 - 30, y: -8, scaleX: 0.8, scaleY: 0.8 });

/**
 * Puts the slots 132 apart, in a row or, with `along` set to `y`, in a column: three of them start
 * at 0, 132 and 264.
 */
const slots = (count: 2 | 3, props: Props<'Box'>, along: 'x' | 'y' = 'x'): Piece =>
  box(props, ...Array.from({ length: count }, (_, i) => slot({ [along]: i * 132 })));

/**
 * The gifts have no positions here, because `DialyTaskRender` places them from the bar's `x` and
 * `width`. Their box has no `x` of its own, so that both use the same coordinates; moving it
 * sideways would shift the gifts away from their scores. There are four steps, and a configured
 * reward beyond the fourth would not be shown.
 */
const tasks = box(
  { ...tabBox, var: 'boxTask' },
  panel(
    { width: WIDTH, height: 204 },
    image('game/icons/star.png', { x: 10, y: 92, width: 100, height: 100, zOrder: 1 }),
    label('number', '0', { var: 'liveness_tip', x: 22, y: 126, width: 76, fontSize: 32, align: 'center', zOrder: 2 }),
    bar('yellow', { var: 'barTask', x: 84, y: 148, width: 470 }, { var: 'pbTask', value: 0 }),
    box({ var: 'gifts', y: 8, width: WIDTH, height: 132 }, ...[0, 1, 2, 3].map(() => trackStep())),
  ),
  list(
    { var: 'listContent', x: 5, y: 206, width: 610, height: 596, gapY: 4, elasticDistance: 50, elasticBackTime: 150 },
    trackRow({ width: 610, rewards: 1 }),
  ),
);

/**
 * A function and not a constant, so that each of the two sign-in boxes gets pieces of its own.
 */
const mealtimes = (): Piece[] => [
  banner('game/banners/mealtimes.png', { centerX: 0 }),
  label('body', { cn: '每天三个时段，准时来领小礼物', en: 'Three times a day, there’s something for you' }, { ...across, top: 272 }),
];

/** The reward of one window. */
const card = (index: number): Piece =>
  row(
    'plain',
    { var: `boxReward${index}`, x: index * 208, y: 336, width: 204, height: 448, visible: false },
    label('heading', '', { name: 'labelReceiveTime', ...across, top: 20, fontSize: 26 }),
    slots(2, { name: 'boxGoods', x: 44, y: 70, scaleX: 0.92, scaleY: 0.92 }, 'y'),
    adButton('primary', { cn: '领取', en: 'Claim' }, { name: 'btnGet', centerX: 0, y: 340, size: 'medium', width: 164 }),
    image('game/icons/tick.png', { name: 'imgReceived', centerX: 0, y: 340, width: 76, height: 76 }),
    label('caption', '', { name: 'labelCanGet', ...across, top: 362, fontSize: 26 }),
  );

/**
 * The cards start at 0, 208 and 416, and the last one ends at 416 + 204 = 620, the full width. In
 * each card the button, the tick and the caption share the same spot, so only one of them may be
 * visible at a time. The button and the countdown of the box below overlap in the same way.
 */
const signIn = box({ ...tabBox, var: 'boxQiandao' }, ...mealtimes(), ...[0, 1, 2].map(card));

/** For players worldwide: the next reward, and the time until then. */
const globalSignIn = box(
  { ...tabBox, var: 'boxQiandaonew' },
  ...mealtimes(),
  panel(
    { y: 336, width: WIDTH, height: 440 },
    label('heading', '', { var: 'labelRemainTimes', ...across, top: 28 }),
    slots(2, { var: 'boxNext', x: 184, y: 100 }),
    adButton('primary', { cn: '领取', en: 'Claim' }, { var: 'btnReceive', centerX: 0, y: 270, width: 300 }),
    box(
      { var: 'boxCountdown', x: 0, y: 256, width: WIDTH, height: 120 },
      label('caption', { cn: '距离下一份礼物', en: 'Until the next gift' }, across),
      label('heading', '', { var: 'labelNumber', ...across, top: 36, fontSize: 48, color: colors.gold }),
    ),
  ),
);

/**
 * `InvitationRender` repeats some of these numbers. The panel of players ends at 216 + 120 = 336,
 * where the rewards begin, and the rewards end at 336 + 356 = 692, just above the button at 700. A
 * change to one of them has to be made in both places.
 */
const invitations = box(
  { ...tabBox, var: 'boxInvitation' },
  banner('game/banners/invitation.png', { centerX: 0 }),
  panel(
    { var: 'banner', y: 216, width: WIDTH, height: 120 },
    list(
      { var: 'listInviteFriend', x: 12, y: 10, width: 596, height: 100, rows: 1, scrollDirection: 'horizontal' },
      box({ width: 100, height: 100 }, playerHead({ name: 'box_head', size: 76, x: 12, y: 12 })),
    ),
  ),
  list(
    { var: 'listInviteReward', x: 5, y: 336, width: 610, height: 356, gapY: 4, elasticDistance: 50, elasticBackTime: 150 },
    trackRow({ width: 610, rewards: 2 }),
  ),
  button('primary', { cn: '邀请好友', en: 'Invite friends' }, { var: 'btnInvite', centerX: 0, y: 700, width: 360 }),
);

/** The reward for finishing all of the day's tasks. */
const bigReward = box(
  { var: 'boxLihe', left: 0, right: 0, top: 0, bottom: 0, zOrder: 1, visible: false },
  mask(),
  windowFrame({
    width: 560,
    height: 460,
    colour: 'pink',
    title: { cn: '全部完成！', en: 'All Done!' },
    close: false,
    props: { centerX: 0, centerY: 0 },
    child: [
      label('body', { cn: '今天的任务都做完啦，真棒！', en: 'That’s every task for today. Well done!' }, { ...across, top: 24 }),
      slots(3, { var: 'bigRewards', x: 64, y: 84 }),
      button('primary', { cn: '太好了', en: 'Great!' }, { var: 'btnBigReward', centerX: 0, bottom: 8, width: 260 }),
    ],
  }),
);

/** The bonus centre: daily tasks, sign-in rewards and invitations. */
export default popup({
  width: 690,
  height: 1010,
  props: { centerY: 60 },
  title: { cn: '福利中心', en: 'Bonus Centre' },
  peeking: 'game/banners/bonus.png',
  child: [
    arrowButton('left', { var: 'imgLeft', x: 32, y: 38, size: 56 }),
    tabs(
      { x: TABS.x, y: 6, width: TABS.width },
      { var: 'tab_star', label: { cn: '每日任务', en: 'Tasks' } },
      { var: 'tab_hongbao', label: { cn: '签到', en: 'Sign-in' } },
      { var: 'tab_guanzhu', label: { cn: '邀请', en: 'Invite' } },
    ),
    arrowButton('right', { var: 'imgRight', x: 602, y: 38, size: 56 }),
    tabBadge('redTask', 0),
    tabBadge('redSign', 1),
    tabBadge('redInvite', 2),
    tasks,
    signIn,
    globalSignIn,
    invitations,
  ],
  over: [bigReward],
});
