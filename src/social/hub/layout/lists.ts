/*
 * Builds the hub's tabs for private messages and for notices, plus an empty box for the family
 * tab. The first two share one frame: a panel with a scrolling list, a text for when the list is
 * empty, and buttons in the strip below. Their rows share a common player part, to which each tab
 * adds its own pieces. All measures derive from the content area and the list height, so the parts
 * stay aligned when those change.
 */
import { badge, box, button, colors, emptyState, genderBadge, image, label, list, type Piece, panel, playerHead, playerName, row } from '#ui/kit';
import { CONTENT } from './sizes';

const LIST_HEIGHT = 724;
/**
 * The row leaves a margin of 12 on both sides of the panel: 636 - 24 = 612.
 */
const ROW = { width: CONTENT.width - 24, height: 124 };
/**
 * The list is inset by 12 at the top and bottom too, so it is 700 high and shows a little more
 * than five rows of 124 with gaps of 6.
 */
const LIST = { x: 12, y: 12, width: ROW.width, height: LIST_HEIGHT - 24, gapY: 6, extraCellOffset: 50, elasticDistance: 50, elasticBackTime: 150 };
/**
 * Comes to 736. The content area is 816 high, which leaves 80 for the buttons, so anything placed
 * here must be lower than that.
 */
const BELOW_LIST = LIST_HEIGHT + 12;

/** A row that begins with a player: their avatar, badge, name and stars. */
function playerRow(...more: Piece[]): Piece {
  // The background button comes first, so the player's parts and the extra pieces lie over it.
  // Names, not vars, identify the parts, because the list repeats the row.
  return box(
    ROW,
    row('plain', { name: 'btn_open', ...ROW }),
    playerHead({ name: 'box_head', size: 78, x: 22, y: 18 }),
    genderBadge({ name: 'gender', x: 140, y: 35 }),
    playerName({ name: 'name', x: 170, y: 18 }),
    image('game/icons/star.png', { x: 490, y: 17, width: 34, height: 34 }),
    label('heading', '', { name: 'star_num', x: 528, y: 20, width: 66, fontSize: 24, color: colors.gold }),
    ...more,
  );
}

/**
 * The lock, the flag and the new badge start hidden, so a row shows them only once code switches
 * them on.
 */
const sessionRow = playerRow(
  label('body', '', { name: 'msg', x: 124, y: 62, width: 460, fontSize: 24, color: colors.faint }),
  image('game/icons/lock.png', { name: 'forbid', x: 74, y: 68, width: 38, height: 38, visible: false }),
  image('game/icons/flag.png', { name: 'iconUnion', x: 446, y: 17, width: 34, height: 34, visible: false }),
  badge({ name: 'new', x: 80, y: 8, width: 30, height: 30, visible: false }),
);

const noticeRow = playerRow(
  label('body', '', { name: 'labelMsg', x: 124, y: 51, width: 360, height: 54, fontSize: 22, wrap: true, valign: 'middle' }),
  label('caption', '', { name: 'labelTime', x: 484, y: 70, width: 108, fontSize: 20, align: 'right' }),
);

/**
 * Options are stacked 68 apart, at y 12, 80 and 148, and the last ends at 216 inside a panel 230
 * high. The index is part of the name, so option0 to option2 must stay in step with the code that
 * looks them up.
 */
const acceptOption = (i: number): Piece =>
  label('body', '', { name: `option${i}`, x: 24, y: 12 + i * 68, width: 312, height: 68, mouseEnabled: true });

const acceptSetting = box(
  { var: 'box_receive_setting', x: 0, y: BELOW_LIST + 4, width: 360, height: 64 },
  {
    type: 'Button',
    props: { var: 'btn_bg', skin: 'game/socialHub/pill.png', sizeGrid: '22,24,22,24', width: 360, height: 64, pressScale: 0.97 },
    child: [
      image('game/icons/mail.png', { x: 14, y: 10, width: 42, height: 42 }),
      label('body', '', { var: 'lab_accept', x: 66, y: 16, width: 274, fontSize: 24 }),
    ],
  },
);

/**
 * Opens upwards from the setting button: it runs from y 504 to 734, and the button starts at 740.
 */
const acceptOptions = image(
  'game/common/panel_white.png',
  { var: 'btn_bg2', x: 0, y: BELOW_LIST - 232, width: 360, height: 230, visible: false, mouseEnabled: true },
  ...[0, 1, 2].map(acceptOption),
);

/**
 * `place` is spread last, so a caller can set the side and could also override the defaults before
 * it.
 */
const followsButton = (name: string, place: object) =>
  button('secondary', { cn: '我的关注', en: 'My Friends' }, { var: name, size: 'medium', y: BELOW_LIST, width: 250, ...place });

/**
 * The panel precedes the children so that it lies behind them. A tab starts hidden and has to be
 * made visible by code.
 */
const tab = (name: string, ...child: Piece[]) =>
  box({ var: name, ...CONTENT, visible: false }, panel({ width: CONTENT.width, height: LIST_HEIGHT }), ...child);

const EMPTY = { centerX: 0, y: 210 };

/**
 * The options must stay last: they overlap the lower part of the list and would be covered by it
 * if they came earlier.
 */
export const sessionsTab = tab(
  'box_chat',
  list({ var: 'list_chat', ...LIST }, sessionRow),
  emptyState({ cn: '还没有私信。点一点别人的头像，打个招呼吧', en: 'No messages yet. Tap an avatar to say hello!' }, { var: 'noSessions', ...EMPTY }),
  followsButton('btnFollows', { right: 0 }),
  acceptSetting,
  acceptOptions,
);

/**
 * The two buttons mirror each other: one covers x 40 to 290, the other 346 to 596 of the 636 wide
 * area.
 */
export const followingTab = tab(
  'box_following',
  list({ var: 'list_following', ...LIST }, noticeRow),
  emptyState({ cn: '还没有人来捣蛋或送红包', en: 'No tricks or red packets yet' }, { var: 'noNotices', ...EMPTY }),
  button('secondary', { cn: '信箱', en: 'Mailbox' }, { var: 'btnMailbox', size: 'medium', x: 40, y: BELOW_LIST, width: 250 }),
  followsButton('btnFollowList', { right: 40 }),
);

/** The families' feature fills it. */
export const familyTab = box({ var: 'box_union', ...CONTENT, visible: false });
