/*
 * Lays out the popup for peak bets, with one tab for the current match and one for the player's
 * earlier bets. The match tab stacks the match itself, a notice for the time between matches, and
 * a deadline that both share. `QuizMatch` fills the two cards by their child names and plays
 * `good_L` or `good_R` once a bet is placed. In a card, the share of the bets and the support
 * button take up the same spot, so only one of them can be visible at a time.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import {
  box,
  button,
  colors,
  emptyState,
  image,
  label,
  list,
  move,
  moved,
  type Piece,
  panel,
  playerHead,
  popup,
  price,
  row,
  tabs,
  timeline,
} from '#ui/kit';

export const path = 'game/dogBattle/RankQuizPeak';
export const bundle = 'PeakArenaQuiz';

/**
 * Ids that link each card to its own timeline, so that one card can jump while the other stays
 * still.
 */
const [LEFT, RIGHT] = [11, 12];
/**
 * The cards are anchored at their middle so that they scale around it, and half of this size is
 * added to their position to make up for that. The left card is placed at 14 + 140 = 154 across
 * and 284 + 212 = 496 down, which puts its top left corner at 14, 284.
 */
const CARD = { width: 280, height: 424 };
const CENTRED = { left: 12, right: 12, align: 'center' } as const;

/** One of the two players, with their share of the bets once the player has bet. */
const card = (name: string, id: number, x: number): Piece =>
  moved(
    id,
    row(
      'plain',
      { var: name, x: x + CARD.width / 2, y: 284 + CARD.height / 2, anchorX: 0.5, anchorY: 0.5, ...CARD },
      playerHead({ name: 'boxHead', size: 130, x: 75, y: 34 }),
      label('heading', '', { name: 'labelName', ...CENTRED, top: 184, fontSize: 28 }),
      label('caption', '', { name: 'labUnion', ...CENTRED, top: 222 }),
      image('game/icons/star.png', { x: 92, y: 250, width: 36, height: 36 }),
      label('heading', '', { name: 'star', x: 134, y: 252, width: 100, fontSize: 26, color: colors.gold }),
      price('game/icons/coin.png', { name: 'imgGold', x: 90, y: 292 }, { name: 'gold', fontSize: 26 }),
      label('title', '', { name: 'supportRate', ...CENTRED, top: 334, fontSize: 44 }),
      button('primary', { cn: '支持TA', en: 'Support' }, { name: 'btnDone', size: 'medium', width: 220, centerX: 0, y: 336 }),
      image('game/icons/tick.png', { name: 'iconCai', x: 196, y: -14, width: 76, height: 76 }),
    ),
  );

/**
 * Built as a plain node because its face is an icon skin without a label. The `var` name is what
 * `QuizMatch` attaches its handlers to.
 */
const stepper = (name: string, skin: 'btn_plus' | 'btn_minus', x: number): Piece => ({
  type: 'Button',
  props: { var: name, skin: `game/common/${skin}.png`, x, y: 42, width: 64, height: 64 },
});

/**
 * The cards span 14 to 294 and 330 to 610, so the gap between them is centred on 312, the middle
 * of the box, and so is the VS label, from 272 to 352.
 */
const quiz = box(
  { var: 'quizMain', width: 624, height: 940 },
  card('player01', LEFT, 14),
  card('player02', RIGHT, 330),
  label('title', 'VS', { x: 272, y: 450, width: 80, align: 'center' }),
  panel(
    { x: 14, y: 722, width: 596, height: 124 },
    label('caption', '', { var: 'quizGoldTips', ...CENTRED, top: 14, fontSize: 24 }),
    stepper('quizMinusBtn', 'btn_minus', 100),
    stepper('quizAddBtn', 'btn_plus', 432),
    image('game/icons/coin.png', { x: 196, y: 46, width: 56, height: 56 }),
    label('heading', '', { var: 'quizGoldLabel', x: 258, y: 54, width: 160, fontSize: 36, color: colors.gold }),
  ),
);

/** The match's stage, and how long bets are taken or how soon it begins. */
const deadline = box(
  { var: 'boxDeadline', y: 854, width: 624, height: 80 },
  label('heading', '', { var: 'labStage', ...CENTRED, top: 0, fontSize: 28 }),
  image('game/icons/clock.png', { x: 176, y: 38, width: 40, height: 40 }),
  label('body', '', { var: 'labDeadline', x: 222, y: 42, width: 150, align: 'right' }),
  label('heading', '', { var: 'LeftTimeLabel', x: 386, y: 40, width: 220, fontSize: 28, color: colors.gold, overflow: 'shrink' }),
);

/**
 * Has the same size and origin as `quizMain`, so the two would overlap if both were visible.
 */
const between = box(
  { var: 'quizNothing', width: 624, height: 940 },
  emptyState('', { centerX: 0, y: 390 }),
  label('body', '', { var: 'nothingStr', ...CENTRED, top: 600, wrap: true, leading: 8 }),
);

/**
 * Uses `name` rather than `var`, because the piece occurs twice in a row and the row is repeated
 * by the list; `drawPastBet` looks its parts up from the row.
 */
const past = (name: string, x: number): Piece =>
  box(
    { name, x, y: 12, width: 130, height: 122 },
    playerHead({ name: 'boxHead', size: 72, x: 29, y: 8 }),
    label('body', '', { name: 'labelName', left: 0, right: 0, top: 92, fontSize: 22, align: 'center' }),
  );

/**
 * The cell of `historyList`, as wide as the list. At a height of 160, five rows fit into its 818,
 * with a little of the sixth.
 */
const pastBet = row(
  'plain',
  { width: 576, height: 160 },
  past('boxPlayer01', 8),
  label('heading', 'VS', { x: 136, y: 44, width: 50, fontSize: 26, align: 'center' }),
  past('boxPlayer02', 184),
  label('caption', '', { name: 'battleName', x: 324, y: 18, width: 236 }),
  label('heading', '', { name: 'labQuizRes', x: 324, y: 50, width: 236, fontSize: 26 }),
  price('game/icons/coin.png', { name: 'boxGold', x: 322, y: 95, scaleX: 0.8, scaleY: 0.8 }, { name: 'goldResult' }),
  button('calm', { cn: '观战', en: 'Watch' }, { name: 'btnWatch', size: 'small', width: 110, x: 450, y: 84 }),
);

/**
 * Both axes share the same steps, so the card keeps its proportions. At 1.12 a card of 280 grows
 * by about 17 on each side, which is less than the gap of 36 to the other card.
 */
const jump = { scaleX: move(1, [8, 1.12, 'quadOut'], [22, 1, 'backOut']), scaleY: move(1, [8, 1.12, 'quadOut'], [22, 1, 'backOut']) };

/** Bets on a match of the peak championship, and how the earlier ones went. */
export default popup({
  width: 680,
  height: 1074,
  colour: 'pink',
  closeOnMask: true,
  title: { cn: '巅峰竞猜', en: 'Peak Bets' },
  child: [
    tabs(
      { x: 10, width: 604 },
      { var: 'tab_quiz', label: { cn: '竞猜', en: 'Match' } },
      { var: 'tab_history', label: { cn: '历史', en: 'My bets' } },
    ),
    box({ var: 'boxQuiz', width: 624, height: 940 }, image('game/bets/ring.png', { x: 6, y: 78, width: 612, height: 200 }), quiz, between, deadline, {
      type: 'Button',
      props: { var: 'quizbtnInfo', skin: 'game/icons/question.png', x: 548, y: 96, width: 56, height: 56 },
    }),
    panel(
      { var: 'boxHistory', x: 10, y: 78, width: 604, height: 846 },
      list({ var: 'historyList', x: 14, y: 14, width: 576, height: 818, elasticDistance: 50, elasticBackTime: 150, extraCellOffset: 40 }, pastBet),
      emptyState(
        { cn: '比赛结束后，可以在这里查看你的押注', en: 'You’ll find your bets here after their matches' },
        { var: 'boxNothing', centerX: 0, centerY: 0 },
      ),
    ),
  ],
  animations: [timeline('good_L', { [LEFT]: jump }), timeline('good_R', { [RIGHT]: jump })],
}) satisfies PageLayout<Words>;
