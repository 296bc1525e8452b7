/*
 * Lays out the neighbours popup, with two tabs, two lists that fill the same area and an empty
 * message for each. Records and candidates are built on one shared card, so head and go button
 * have the same names in both and the view can treat them alike. Pieces inside a cell carry a
 * `name`, by which the view looks them up in each cell, while pieces that exist once carry a
 * `var`.
 */
import type { Words } from '#content/Words';
import {
  badge,
  box,
  button,
  colors,
  emptyState,
  genderBadge,
  image,
  label,
  list,
  type Piece,
  playerHead,
  playerName,
  popup,
  row,
  tabs,
} from '#ui/kit';

export const path = 'game/petBreed/petVisitorList';
export const bundle = 'PetVisitor';

/**
 * Both lists lie on the same spot, so the view has to show just one at a time.
 */
const AREA = { left: 0, right: 0, top: 84, bottom: 14 };
/**
 * Starts invisible, so that nobody reads that a list is empty before its reply has arrived.
 */
const EMPTY = { centerX: 0, centerY: 0, alpha: 0 };

/** Leads to the player's yard, and shows whether there is anything to take yet. */
const goButton: Piece = {
  ...button('secondary', { cn: '串门', en: 'Visit' }, { name: 'btnDoTask', size: 'small', right: 18, y: 24, width: 130 }),
  child: [
    image('game/petBreed/petVisitor/icon_gold_con.png', { name: 'imgRewards', x: -18, y: -12, width: 44, height: 44 }),
    label('heading', '', { name: 'CDtime', y: 60, width: 130, fontSize: 22, align: 'center', color: colors.faint }),
  ],
};

/**
 * Takes what differs between the two kinds of row as further pieces, next to the head and the
 * button.
 */
const card = (...child: Piece[]) =>
  row('plain', { width: 604, height: 132 }, playerHead({ name: 'box_ava', size: 80, x: 22, y: 22 }), goButton, ...child);

/**
 * All three texts sit on the same spot, as the view shows the one that fits the visit.
 */
const message = (name: string, text: Words, color: string) => label('body', text, { name, x: 122, y: 48, width: 310, fontSize: 22, color });

/**
 * The slots start at x 120, 228 and 336. Each is filled up to 106 wide, which the step of 108 just
 * clears.
 */
const item = (i: number) =>
  box(
    { name: `item${i}`, x: 120 + i * 108, y: 80 },
    image('game/icons/coin.png', { name: 'icon', width: 34, height: 34 }),
    label('heading', '', { name: 'num', x: 38, y: 4, width: 68, fontSize: 22 }),
  );

/**
 * The order of the items matters, since the view matches slots to rewards by position.
 */
const record = card(
  playerName({ name: 'name', x: 122, y: 14, maxLength: 6 }),
  label('caption', '', { name: 'textTime', x: 316, y: 18, width: 112, fontSize: 20, align: 'right' }),
  message('text01', { cn: '从你的后院拿走了', en: 'Took from your yard' }, colors.bad),
  message('text02', { cn: '想偷拿，被警铃吓跑了', en: 'Ran from your alarm bell' }, colors.gold),
  message('text03', { cn: '给你的后院点了赞', en: 'Liked your yard' }, colors.good),
  box({ name: 'items' }, item(0), item(1), item(2)),
  badge({ name: 'imgNew', x: 8, y: 8, width: 30, height: 30 }),
);

/**
 * The view looks up the income text as `palce`, so that spelling has to stay the same in both
 * places.
 */
const candidate = card(
  genderBadge({ name: 'iconGender', x: 140, y: 42 }),
  playerName({ name: 'name', x: 164, y: 26 }),
  label('body', '', { name: 'palce', x: 124, y: 70, width: 300, fontSize: 24, color: colors.gold }),
);

/** Who has visited the player's yard, and whose yards are worth a visit. */
export default popup({
  width: 660,
  height: 960,
  colour: 'green',
  title: { cn: '街坊邻居', en: 'Neighbours' },
  child: [
    tabs(
      { width: 520, centerX: 0 },
      { var: 'btnTabRecord', label: { cn: '访客记录', en: 'My visitors' } },
      { var: 'btnTabCandidate', label: { cn: '推荐后院', en: 'Yards to visit' } },
    ),
    list({ var: 'listRecord', ...AREA }, record),
    list({ var: 'listCandidate', ...AREA }, candidate),
    emptyState({ cn: '还没有人来过', en: 'Nobody has come by yet' }, { var: 'boxNothingRecord', ...EMPTY }),
    emptyState({ cn: '暂时没有可以拜访的后院', en: 'There are no yards to visit yet' }, { var: 'boxNothingCandidate', ...EMPTY }),
  ],
});
