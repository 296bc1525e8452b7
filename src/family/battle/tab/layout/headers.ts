/*
 * Builds the two headers that can stand above a rival's house, and the mark that is copied onto
 * the peak ladder. Both headers have the same size and place; the normal one starts visible and
 * the peak one hidden, so whoever switches the mode must change both. Their labels start blank, to
 * be filled through their names and vars. The ladder mark is exported by itself and is no child of
 * either header.
 */
import { box, button, colors, giftBar, image, label, levelBadge, middle, type Piece, type Props, row } from '#ui/kit';
import { HEADER, ROOM } from './sizes';

/**
 * The test against 10 picks the left or right form, so x is more than a position. The left side
 * spans 10 to 256 and the right one 368 to 614, each 10 from its edge. The gap between them holds
 * the versus picture, centred at 312. Another x for the left side would need the tests changed
 * with it.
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
export const header = row(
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
  image('game/icons/ticket_family.png', { x: 20, y: 92, width: 36, height: 36 }),
  label('heading', '', { var: 'labTickets', x: 62, y: 96, width: 80, fontSize: 23, color: colors.gold }),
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
 * The skin takes the type of the first parameter of image, so it follows that function if its
 * accepted pictures change. Two marks made here share one position, so showing both would stack
 * them.
 */
const mark = (name: string, skin: Parameters<typeof image>[0]): Piece => image(skin, { name, x: 38, y: -6, width: 46, height: 46, visible: false });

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
 * Keeps the figures on one line at y 16. Props come last in the spread and win over the defaults:
 * rank_number adds centring, GoldNum a colour. Since name and x are set earlier, props could
 * replace those too.
 */
const fact = (name: string, x: number, width: number, props: Props<'Label'> = {}): Piece =>
  label('heading', '', { name, x, y: 16, width, fontSize: 24, ...props });

/** The ladder of rivals, the pool, and how the player compares. */
export const peakHeader = row(
  'gold',
  { var: 'mainPeakbattleBox', width: ROOM.width, height: HEADER, visible: false },
  image('game/common/medal_1.png', { name: 'img_Rank', x: 18, y: 8, width: 44, height: 48 }),
  fact('rank_number', 16, 50, { align: 'center' }),
  label('caption', { cn: '未上榜', en: 'Unranked' }, { name: 'rank_zero', x: 10, y: 18, width: 66, fontSize: 18 }),
  button('secondary', { cn: '排行', en: 'Ranking' }, { name: 'btnRank', x: 78, y: 4, size: 'small', width: 112 }),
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
