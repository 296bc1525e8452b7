/*
 * Describes the battle tab as trees of pieces, with no behaviour of its own. Small builders make
 * the repeated parts, which are put together into two screens of the same size, preparation and
 * fighting; both start hidden, so the code that drives the tab must show the one it needs. Many
 * labels start blank and are filled later, found by name inside their parent or, for a piece with
 * a var, as a field of the view. The trees are built while the module loads, so a constant must
 * stand above the pieces that use it.
 */
import { dressedDog, gradeEmblem } from '#dogs/kit';
import {
  bar,
  box,
  button,
  colors,
  giftBar,
  image,
  label,
  levelBadge,
  list,
  type Piece,
  type Props,
  panel,
  playerHead,
  row,
  type Text,
} from '#ui/kit';

/**
 * Both screens take this size, and many rows and panels borrow its width. The positions inside
 * them are plain numbers worked out for 624 by 820, so a change here means moving those as well.
 */
export const ROOM = { width: 624, height: 820 };

/**
 * Puts the anchor in the middle of a piece, so that x and y name its centre. The versus picture at
 * x 312 with a width of 100 covers 262 to 362, the exact middle of a row 624 wide.
 */
const middle = { anchorX: 0.5, anchorY: 0.5 };
/**
 * Stretches a label from edge to edge of its parent and centres the text in it, so the label needs
 * no x or width. The const assertion keeps align as the literal 'center' and not just any string.
 */
const centred = { left: 0, right: 0, align: 'center' } as const;

/** The player's own family, above what the day has to offer. */
export const ownFamily: Piece = row(
  'gold',
  { var: 'boxMine', width: ROOM.width, height: 132 },
  levelBadge({ name: 'imgLevel', x: 18, y: 12, size: 100 }),
  label('heading', '', { name: 'imgName', x: 134, y: 18, width: 310, fontSize: 32 }),
  image('game/icons/home.png', { x: 132, y: 64, width: 44, height: 44 }),
  label('heading', '', { name: 'num', x: 182, y: 70, width: 90, fontSize: 27, color: colors.gold }),
  image('game/icons/trophy.png', { x: 280, y: 64, width: 44, height: 44 }),
  label('heading', '', { name: 'num2', x: 330, y: 70, width: 116, fontSize: 27, color: colors.gold }),
  button(
    'secondary',
    { cn: '排行', en: 'Ranking' },
    { name: 'btnRankDetail', x: 456, y: 26, width: 150, size: 'medium' },
  ),
);

/**
 * Places count from 1 and step by 36, a little less than the picture's width of 38, so neighbours
 * overlap by 2. Place 1 lands at x 128 and place 5 at 272, ending at 310, clear of the button at
 * 418. The 0 in the name is fixed, so places past 9 would break the two-digit pattern.
 */
const star = (place: number): Piece =>
  image('game/union/icon_star.png', {
    name: `imgStar0${place}`,
    x: 128 + (place - 1) * 36,
    y: 98,
    width: 38,
    height: 38,
  });

/**
 * The template for a row of pkList. Its parts carry a name and not a var, because the list repeats
 * the row and a single field on the view could not stand for several copies. The family's name
 * ends at x 400, which leaves the right side free for the coin, the award and the button below
 * them.
 */
const candidate = row(
  'plain',
  { width: ROOM.width, height: 158 },
  levelBadge({ name: 'imgLevel', x: 16, y: 24, size: 98 }),
  label('heading', '', { name: 'imgName', x: 130, y: 16, width: 270, fontSize: 29 }),
  image('game/icons/home.png', { x: 126, y: 54, width: 40, height: 40 }),
  label('heading', '', { name: 'num', x: 172, y: 59, width: 90, fontSize: 25, color: colors.gold }),
  ...[1, 2, 3, 4, 5].map(star),
  image('game/icons/coin.png', { x: 424, y: 16, width: 52, height: 52 }),
  label('heading', '', { name: 'award', x: 482, y: 26, width: 130, fontSize: 28, color: colors.gold }),
  button(
    'primary',
    { cn: '选它', en: 'Choose' },
    { name: 'btnChal', x: 418, y: 72, width: 188, size: 'medium' },
  ),
);

/**
 * Where the content under the player's own family begins. That row is 132 high, so 140 leaves a
 * gap of 8, and a box of 680 placed here ends at 820, the full height of the room. Change one of
 * these numbers and the others must follow.
 */
const BELOW = 140;

/** What a day without a fight shows: a picture, what it is about, and a countdown. */
function notice(
  name: string,
  skin: 'game/bigColorful/img_union_battle.png' | 'game/bigColorful/img_pic_dianfeng1.png',
  text: Text,
  ...more: Piece[]
): Piece {
  // The name becomes a var, so it must be unique in the view and match the field that other code
  // reads. The text ends at 308 + 84 = 392 and the panel at 672, so extra pieces belong between
  // those heights. They come last and are therefore drawn over the panel. The box starts hidden,
  // as the notices and the choice of a rival lie in the same place.
  return box(
    { var: name, y: BELOW, width: ROOM.width, height: 680, visible: false },
    panel({ width: ROOM.width, height: 672 }),
    image(skin, { x: 30, y: 24, width: 564, height: 270 }),
    label('body', text, {
      name: 'text',
      x: 40,
      y: 308,
      width: 544,
      height: 84,
      wrap: true,
      align: 'center',
      valign: 'middle',
    }),
    ...more,
  );
}

/**
 * The plate has 92 free on either side of its 440, which centres it in 624; just the height is
 * left to the caller. The time label is a child of the banner, so code that fills it has to go
 * through the banner first.
 */
const countdown = (y: number): Piece =>
  image(
    'game/common/plate_gold.png',
    { name: 'banner', x: 92, y, width: 440, height: 72 },
    label('heading', '', { name: 'time', ...centred, top: 16, fontSize: 30 }),
  );

/**
 * The row with the rival runs from 402 to 538, just under the text, and the countdown from 560 to
 * 632, still inside the panel's 672. The rival's parts sit in boxTarget, so their names don't
 * clash with the same names in boxMine.
 */
const chosen = notice(
  'boxGet',
  'game/bigColorful/img_union_battle.png',
  {
    cn: '对手已经选好，开战后一起冲进他们家吧！',
    en: 'Your rival is chosen. Once the fight begins, storm their house together!',
  },
  row(
    'plain',
    { name: 'boxTarget', x: 20, y: 402, width: 584, height: 136 },
    levelBadge({ name: 'imgLevel', x: 18, y: 14, size: 98 }),
    label('heading', '', { name: 'imgName', x: 130, y: 20, width: 250, fontSize: 30 }),
    image('game/icons/home.png', { x: 126, y: 66, width: 40, height: 40 }),
    label('heading', '', { name: 'num', x: 172, y: 71, width: 120, fontSize: 26, color: colors.gold }),
    label(
      'caption',
      { cn: '完胜奖励', en: 'For a full win' },
      { x: 390, y: 22, width: 180, align: 'center' },
    ),
    image('game/icons/coin.png', { x: 404, y: 54, width: 54, height: 54 }),
    label('heading', '', { name: 'golgnum', x: 464, y: 66, width: 110, fontSize: 30, color: colors.gold }),
  ),
  countdown(560),
);

/**
 * The list runs from 50 to 546 and the panel under it from 556 to 668, inside the box's 680. A
 * candidate is 158 high with a gap of 8, so three rows take 3 × 158 + 2 × 8 = 490 of the list's
 * 496 and fit without scrolling; a fourth has to be scrolled to.
 */
const choice = box(
  { var: 'boxChoosetarget', y: BELOW, width: ROOM.width, height: 680, visible: false },
  label('heading', '', {
    name: 'target',
    ...centred,
    top: 4,
    fontSize: 30,
    color: colors.cream,
    stroke: 6,
    strokeColor: colors.ink,
  }),
  list(
    {
      var: 'pkList',
      y: 50,
      width: ROOM.width,
      height: 496,
      gapY: 8,
      elasticDistance: 150,
      elasticBackTime: 50,
    },
    candidate,
  ),
  panel({ y: 556, width: ROOM.width, height: 112 }),
  image('game/icons/clock.png', { x: 22, y: 582, width: 60, height: 60 }),
  label('body', '', { name: 'choose', x: 96, y: 572, width: 510, fontSize: 25 }),
  label('body', '', { name: 'gongda', x: 96, y: 612, width: 510, fontSize: 25 }),
);

/** Before the fight, and for families that take no part in it. */
export const preparation = box(
  { var: 'prepareBattleBox', ...ROOM, visible: false },
  ownFamily,
  choice,
  chosen,
  notice(
    'boxNotget',
    'game/bigColorful/img_union_battle.png',
    {
      cn: '今天的对决已经开始了，下一轮再大显身手吧！',
      en: 'Today’s battle began without your family. You’ll be in the next one!',
    },
    countdown(420),
  ),
  notice(
    'boxPeak',
    'game/bigColorful/img_pic_dianfeng1.png',
    '',
    playerHead({ name: 'imgHead', x: 200, y: 416, size: 92 }),
    label('caption', { cn: '小区长', en: 'Leader' }, { x: 312, y: 420, width: 250 }),
    image('game/icons/star.png', { x: 308, y: 452, width: 44, height: 44 }),
    label('heading', '', { name: 'title', x: 358, y: 458, width: 200, color: colors.gold }),
    countdown(540),
  ),
);

/**
 * The normal and the peak header share this height and the same place at the top, so the list of
 * floors can start at 214 + 4 = 218 under either. The normal one starts visible and the peak one
 * hidden; code that shows one must hide the other, or they overlap.
 */
const HEADER = 214;

/**
 * Here x also decides which way the side faces: exactly 10 means the left one. At 10 the badge
 * sits at 0 and the text starts at 86, aligned left. At 368 it is mirrored, with the badge at 166
 * and the text from 0 to 160, aligned right. Moving the left side to another x without changing
 * the tests against 10 would turn it round.
 */
const side = (name: string, x: number, textX: number): Piece =>
  box(
    { name, x, y: 6, width: 246, height: 92 },
    levelBadge({ name: 'imgLevel', x: x === 10 ? 0 : 166, size: 80 }),
    label('heading', '', {
      name: 'title',
      x: textX,
      y: 8,
      width: 160,
      fontSize: 25,
      align: x === 10 ? 'left' : 'right',
    }),
    label('caption', '', { name: 'rank', x: textX, y: 44, width: 160, align: x === 10 ? 'left' : 'right' }),
  );

/** Both families, the time left and what the family has reached together. */
const header = row(
  'plain',
  { var: 'mainProgressBox', width: ROOM.width, height: HEADER },
  side('boxMine', 10, 86),
  side('boxOpposite', 368, 0),
  image('game/familyBattle/versus.png', { x: 312, y: 46, width: 100, height: 100, ...middle }),
  label('caption', '', {
    name: 'time',
    x: 150,
    y: 94,
    width: 324,
    height: 30,
    align: 'center',
    fontSize: 23,
    color: colors.bad,
  }),
  giftBar({ var: 'boxProgress', x: 36, y: 150, width: 450 }),
  image('game/icons/coin.png', { x: 556, y: 120, width: 40, height: 40 }),
  label('heading', '', {
    name: 'num',
    x: 536,
    y: 160,
    width: 80,
    fontSize: 22,
    align: 'center',
    color: colors.gold,
  }),
);

/**
 * Both marks of a rival take the same spot at the right edge of the badge, which ends at x 38, so
 * they start hidden and are meant to be shown one at a time. The ladder mark's box has no size:
 * its parts are laid out around its origin, with the badge from -38 to 38, so placing the box
 * places the badge's middle.
 */
const mark = (name: string, skin: Parameters<typeof image>[0]): Piece =>
  image(skin, { name, x: 38, y: -6, width: 46, height: 46, visible: false });

/** A rival on the ladder of a peak battle, copied for each that shows. */
export const ladderMark: Piece = box(
  { var: 'degreeBox', width: 0, height: 0, visible: false },
  levelBadge({ name: 'imgLevel', x: -38, y: -40, size: 76 }),
  label('heading', '', { name: 'title', x: -88, y: 38, width: 176, fontSize: 21, align: 'center' }),
  label('caption', '', { name: 'degreeText', visible: false }),
  mark('imgBeaten', 'game/icons/tick.png'),
  mark('imgFighting', 'game/familyBattle/versus.png'),
);

/**
 * A figure in the top line of the peak header. The extra props are spread last, so a caller can
 * add a colour or override a default such as the font size.
 */
const fact = (name: string, x: number, width: number, props: Props<'Label'> = {}): Piece =>
  label('heading', '', { name, x, y: 16, width, fontSize: 24, ...props });

/** The ladder of rivals, the pool, and how the player compares. */
const peakHeader = row(
  'gold',
  { var: 'mainPeakbattleBox', width: ROOM.width, height: HEADER, visible: false },
  image('game/common/medal_1.png', { name: 'img_Rank', x: 18, y: 8, width: 44, height: 48 }),
  fact('rank_number', 16, 50, { align: 'center' }),
  label(
    'caption',
    { cn: '未上榜', en: 'Unranked' },
    { name: 'rank_zero', x: 10, y: 18, width: 66, fontSize: 18 },
  ),
  button(
    'secondary',
    { cn: '排行', en: 'Ranking' },
    { name: 'btnRank', x: 78, y: 4, size: 'small', width: 112 },
  ),
  image('game/icons/coin.png', { x: 202, y: 8, width: 44, height: 44 }),
  fact('GoldNum', 250, 64, { color: colors.gold }),
  {
    type: 'Image',
    props: {
      name: 'imgGutou',
      skin: 'game/getprops/icon_secretdogfood_2.png',
      x: 314,
      y: 6,
      width: 48,
      height: 48,
    },
  },
  fact('GutouNum', 366, 50, { color: colors.gold }),
  label('caption', '', {
    name: 'time',
    x: 420,
    y: 14,
    width: 190,
    height: 32,
    align: 'right',
    fontSize: 20,
    color: colors.bad,
  }),
  box(
    { name: 'window', x: 12, y: 58, width: 600, height: 100 },
    {
      type: 'uibehavior.HeadMoveProgressBox',
      props: { var: 'heightProgressBar', width: 600, height: 76 },
      child: [
        {
          type: 'ProgressBar',
          props: {
            name: 'rewardProgress',
            skin: 'game/common/bar_yellow.png',
            sizeGrid: '0,18,0,18',
            width: 600,
            height: 28,
            visible: false,
          },
        },
        box({ name: 'firstPos', x: 112, y: 38 }),
      ],
    },
  ),
  label('caption', '', { name: 'personal_rankpercent', x: 16, y: 166, width: 286, color: colors.text }),
  label('caption', '', {
    name: 'personalrewards',
    x: 306,
    y: 166,
    width: 302,
    align: 'right',
    color: colors.gold,
  }),
);

/** A member's dogs of one kind. */
const dogs = box(
  { width: 96, height: 150 },
  dressedDog(84, { name: 'imgHead', x: 48, y: 112 }),
  gradeEmblem(62, { name: 'imgRank', x: 66, y: 16 }),
  bar('red', { name: 'boxHp', x: 6, y: 118, width: 84, scaleY: 0.6 }, { name: 'oppositeProgress' }),
  box(
    { name: 'boxFail', width: 96, height: 150, visible: false },
    playerHead({ name: 'head', x: 48, y: 56, size: 58, anchorX: 0.5, anchorY: 0.5 }),
    image(
      'game/common/plate.png',
      { name: 'killImage', x: 48, y: 112, anchorX: 0.5, width: 92, height: 30 },
      label('caption', '', { name: 'killName', ...centred, top: 2, fontSize: 17 }),
    ),
  ),
);

/**
 * The size of one storey, shared by the row, its picture, the shutters and the width of the list.
 * With a gap of 2, three storeys take 532 of the list's 820 - 214 - 4 = 602, so part of a fourth
 * peeks out below and shows that the house goes on.
 */
const FLOOR = { width: 616, height: 176 };

/**
 * Order matters here, since later children lie on top. The shutters come last and cover the whole
 * storey, and with the mouse enabled they take the taps that would otherwise reach the dogs behind
 * them. The dogs form a sideways list inside the upright list of floors: at 96 wide, four fit
 * whole into 456 and a fifth in part.
 */
const floor = box(
  FLOOR,
  image('game/familyBattle/storey_1.png', { name: 'storey', ...FLOOR }),
  box(
    { name: 'boxMessge', width: 150, height: 176 },
    playerHead({ name: 'head', x: 40, y: 18, size: 70 }),
    image('game/icons/star.png', { x: 30, y: 96, width: 34, height: 34 }),
    label('heading', '', { name: 'star', x: 68, y: 99, width: 70, fontSize: 24, color: colors.gold }),
    label('heading', '', {
      name: 'lou',
      x: 8,
      y: 136,
      width: 140,
      height: 30,
      fontSize: 22,
      align: 'center',
    }),
  ),
  list(
    { name: 'boxDog', x: 150, y: 8, width: 456, height: 150, rows: 1, scrollDirection: 'horizontal' },
    dogs,
  ),
  image(
    'game/familyBattle/shutters.png',
    { name: 'boxMask', ...FLOOR, alpha: 0.94, visible: false, mouseEnabled: true },
    image('game/icons/lock.png', { x: 268, y: 24, width: 80, height: 80 }),
    label('number', '', { name: 'jiesuo', x: 20, y: 108, width: 576, height: 40, align: 'center' }),
  ),
);

/** How the last fight went. */
const fightResult = image(
  'game/common/plate_gold.png',
  { var: 'fightResultBox', x: 52, y: 690, width: 520, height: 112, visible: false, mouseEnabled: true },
  label('heading', '', { name: 'success', x: 22, y: 14, width: 240, fontSize: 32 }),
  image('game/union/icon_gold03.png', { name: 'imgFood', x: 22, y: 52, width: 44, height: 44 }),
  label('heading', '', { name: 'ffodnum', x: 72, y: 58, width: 180, fontSize: 27, color: colors.gold }),
  label('caption', { cn: '胜场', en: 'Duels won' }, { x: 270, y: 18, width: 120, align: 'center' }),
  label('heading', '', { name: 'shengchang', x: 270, y: 52, width: 120, align: 'center' }),
  label('caption', { cn: '胜率', en: 'Win rate' }, { x: 392, y: 18, width: 120, align: 'center' }),
  label('heading', '', { name: 'shenglv', x: 392, y: 52, width: 120, align: 'center' }),
);

/** The rival's house, which the family storms floor by floor. */
export const fighting = box(
  { var: 'doBattleBox', ...ROOM, visible: false },
  header,
  peakHeader,
  list(
    {
      var: 'battleMemberList',
      x: 4,
      y: HEADER + 4,
      width: FLOOR.width,
      height: ROOM.height - HEADER - 4,
      gapY: 2,
      elasticDistance: 10,
      elasticBackTime: 10,
    },
    floor,
  ),
  fightResult,
);
