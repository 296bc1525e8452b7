/*
 * Lays out the pop-up for the family's gifts as two boxes in the same place under a pair of tabs.
 * One holds the waiting presents with three buttons, the other the week's ranking of givers. The
 * ranking starts hidden, as do the empty state and the red badge, so the code that drives the page
 * has to switch them.
 */
import {
  badge,
  banner,
  box,
  button,
  colors,
  emptyState,
  image,
  label,
  list,
  type Piece,
  panel,
  playerHead,
  playerName,
  popup,
  rankedRow,
  row,
  tabs,
} from '#ui/kit';

export const path = 'game/union/UnionGift';
export const assets = ['game/commonColorful.atlas'];

const WIDTH = 604;
/**
 * Both boxes take this frame, which keeps the content from shifting when the tab changes.
 */
const BELOW = { y: 280, width: WIDTH, height: 640 };
const scrolling = { elasticDistance: 50, elasticBackTime: 150 } as const;

/** A present with the member who gave it. */
const gift = box(
  { width: 192, height: 214 },
  row('plain', { name: 'unionGift', x: 4, y: 2, width: 184, height: 208, mouseEnabled: true }),
  image('game/icons/gift_purple.png', { name: 'present', x: 48, y: 12, width: 96, height: 96 }),
  image('game/icons/diamond.png', { name: 'diamond_tag', x: 134, y: 12, width: 40, height: 40 }),
  playerHead({ name: 'head', x: 72, y: 108, size: 48 }),
  playerName({ name: 'text', x: 12, y: 164, width: 168, fontSize: 22, align: 'center', maxLength: 6 }),
);

/**
 * Makes one of the buttons below the presents. `child` comes after the spread, so the pieces
 * passed in replace any child that button() returns. At y 560 the buttons clear the panel, which
 * ends at 544.
 */
const way = (look: 'primary' | 'secondary' | 'calm', name: string, text: { cn: string; en: string }, ...child: Piece[]): Piece => ({
  ...button(look, text, { var: name, size: 'medium', y: 560, width: 190 }),
  child,
});

/**
 * Three cells of 192 and two gaps of 6 fill the list's width of 588 exactly, so a wider cell or
 * gap needs a wider list.
 */
const gifts = box(
  { var: 'boxGift', ...BELOW },
  panel({ width: WIDTH, height: 544 }),
  list({ var: 'giftList', x: 8, y: 8, width: 588, height: 528, columns: 3, gapX: 6, ...scrolling }, gift),
  emptyState(
    { cn: '礼物都打开啦。送一份给家人们吧', en: 'You have opened them all. Why not give your family some?' },
    { var: 'boxNothing', centerX: 0, y: 130, visible: false },
  ),
  way('calm', 'btnNo', { cn: '每日任务', en: 'Daily tasks' }, badge({ name: 'iconRed', width: 30, height: 30, right: -2, top: -4, visible: false })),
  way('primary', 'btnAll', { cn: '全部打开', en: 'Open all' }),
  way('secondary', 'btnAccept', { cn: '送礼物', en: 'Give gifts' }),
);

/**
 * The panel is taller here than for the presents, 584 instead of 544, since only a caption has to
 * fit beneath it.
 */
const givers = box(
  { var: 'boxPlayer', ...BELOW, visible: false },
  panel({ width: WIDTH, height: 584 }),
  list(
    { var: 'family_member_list', x: 6, y: 8, width: 592, height: 568, gapY: 2, ...scrolling },
    rankedRow({ width: 592, score: 'game/icons/gift.png', badge: true }),
  ),
  label('caption', { cn: '每周一重新开始', en: 'Starts again every Monday' }, { left: 0, right: 0, y: 596, align: 'center', color: colors.faint }),
);

/** The gifts that wait for the player, and who has given most this week. */
export default popup({
  width: 660,
  height: 1040,
  colour: 'pink',
  closeOnMask: true,
  title: { cn: '小区礼物', en: 'Family Gifts' },
  child: [
    banner('game/familyGifts/party.png', {}),
    tabs(
      { y: 200, width: WIDTH },
      { var: 'tab_star', label: { cn: '我的礼物', en: 'Gifts' } },
      { var: 'tab_petprice', label: { cn: '本周榜', en: 'This week' } },
    ),
    gifts,
    givers,
  ],
});
