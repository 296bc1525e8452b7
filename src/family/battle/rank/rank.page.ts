/*
 * Lays out the ranking window: tabs, countdown line, two lists on one panel, and the own row with
 * a hint below. Both boards are built in the same place, one over the other, and the view decides
 * which is visible. The row builders serve list cells and own rows alike, so the two look the
 * same.
 */
import { box, button, colors, emptyState, label, levelBadge, list, type Piece, panel, popup, rankedRow, tabs } from '#ui/kit';

export const path = 'game/union/rank';
export const bundle = 'Family';
export const assets = ['game/union.atlas'];

const WIDTH = 604;
/**
 * The lists end at 856, which leaves 12 pixels above the own row.
 */
const [LISTS_Y, LISTS_HEIGHT, OWN_Y] = [126, 730, 868];

/**
 * With a name, the row becomes a field of the view, as the own row needs; list cells go without.
 * The view looks up `boxLevel` by name and makes it clickable.
 */
const family = (name?: string): Piece =>
  rankedRow({
    width: WIDTH,
    score: 'game/icons/home.png',
    face: levelBadge({ name: 'boxLevel', x: 98, y: 10, size: 76, mouseEnabled: true }),
    ...(name && { var: name }),
  });

const player = (name?: string): Piece =>
  rankedRow({ width: WIDTH, score: 'game/icons/paw.png', badge: true, rewards: 2, ...(name && { var: name }) });

/**
 * Starts 12 pixels below the top of the panel and ends 12 above its bottom, so rows scroll inside
 * the frame.
 */
const board = (name: string, cell: Piece): Piece =>
  list(
    {
      var: name,
      x: 8,
      y: LISTS_Y + 12,
      width: WIDTH,
      height: LISTS_HEIGHT - 24,
      gapY: 4,
      extraCellOffset: 20,
      elasticDistance: 50,
      elasticBackTime: 150,
    },
    cell,
  );

/**
 * Hidden until the view finds the open list empty.
 */
const empty = (name: string): Piece =>
  emptyState({ cn: '还没有人上榜', en: 'Nobody is ranked yet' }, { var: name, centerX: 0, y: LISTS_Y + 200, visible: false });

const own = { y: OWN_Y };
const below = { x: 20, y: OWN_Y + 106, width: 580, align: 'center' } as const;

/** The families by area, and the players of the peak battle. */
export default popup({
  width: 676,
  height: 1130,
  title: { cn: '对决排行', en: 'Battle Ranking' },
  close: { var: 'btn_close' },
  closeOnMask: true,
  child: [
    tabs(
      { x: 8, y: 2, width: WIDTH },
      { var: 'btnTabUnion', label: { cn: '小区榜', en: 'Families' } },
      { var: 'btnTabUser', label: { cn: '巅峰个人榜', en: 'Peak Players' } },
    ),
    label('caption', '', { var: 'box_time', x: 20, y: 80, width: 400, height: 36, valign: 'middle', color: colors.text }),
    button('calm', { cn: '奖励', en: 'Rewards' }, { var: 'btn_question', x: 448, y: 74, width: 160, size: 'small', visible: false }),
    panel({ x: 4, y: LISTS_Y, width: WIDTH + 8, height: LISTS_HEIGHT }),
    board('rankList', family()),
    board('rankPersonal', player()),
    empty('box_empty'),
    empty('box_empty_personal'),
    box({ x: 8, ...own, width: WIDTH, height: 108 }, family('boxMineUnion'), player('boxMine')),
    label('caption', { cn: '小区面积越大，排名越高', en: 'The larger the home, the better the place' }, { var: 'labHint', ...below }),
    label('caption', '', { var: 'labPercent', ...below }),
  ],
});
