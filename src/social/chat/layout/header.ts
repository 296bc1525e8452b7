/*
 * Lays out the top of the chat window, with the other player's details, the follow button and a
 * menu that pops up. It also holds the measures that the card and the chat build on. In `menu` the
 * catcher comes before the button box, so the buttons lie above it and still get their taps.
 */
import { box, button, colors, genderBadge, image, label, move, moved, type Piece, playerHead, playerName, row, timeline } from '#ui/kit';

const MENU = 10;

/** The width of the window's sheet, and the top of what is shown below the header. */
export const SHEET = 632;
/**
 * The header's height of 180 and a gap of 8. The card and the chat both start here and are 870
 * high, so a change moves the bottom of both.
 */
export const BELOW_HEADER = 188;

/**
 * The follow button ends at 418 + 126 = 544, which leaves 8 before the menu button at 552.
 */
export const header = box(
  { var: 'box_info', width: SHEET, height: 180 },
  image('game/chat/meadow.png', { x: 4, y: 4 }),
  playerHead({ var: 'head', size: 112, x: 32, y: 36 }),
  genderBadge({ var: 'gender', x: 192, y: 44 }),
  playerName({ var: 'labName', x: 222, y: 24, fontSize: 32 }),
  image('game/icons/star.png', { x: 172, y: 70, width: 42, height: 42 }),
  label('number', '', { var: 'star_num', x: 218, y: 74, width: 84 }),
  image(
    'game/common/plate.png',
    { x: 300, y: 74, width: 124, height: 34 },
    label('caption', '', { var: 'labServer', left: 10, right: 10, top: 3, align: 'center', fontSize: 20, color: colors.text }),
  ),
  image('game/icons/flag.png', { var: 'imgLevel', x: 174, y: 120, width: 38, height: 38 }),
  label('heading', '', { var: 'lab_place', x: 218, y: 124, width: 150, fontSize: 24 }),
  image('game/icons/friends.png', { var: 'iconUnion', x: 370, y: 120, width: 38, height: 38 }),
  { type: 'ItemIcon', props: { var: 'titleSystem', side: 104, x: 532, y: 56, anchorX: 0.5, anchorY: 0.5 } },
  button('primary', { cn: '关注', en: 'Follow' }, { var: 'btn_guanzhu', size: 'small', x: 418, y: 108, width: 126 }),
  { type: 'Button', props: { var: 'btn_point', skin: 'game/chat/btn_menu.png', x: 552, y: 104 } },
);

/**
 * What the menu's buttons share. With 16 on either side, the width of 208 fills the box of 240.
 */
const action = { size: 'small', x: 16, width: 208 } as const;

/** The menu of the header, over a catcher that closes it. Code stacks the buttons that apply. */
export const menu: Piece[] = [
  box({ var: 'empty', width: 4000, height: 4000, centerX: 0, centerY: 0, mouseEnabled: true, visible: false }),
  moved(
    MENU,
    row(
      'plain',
      { var: 'btn_pointbg', x: 620, y: 170, width: 240, height: 232, anchorX: 1, mouseEnabled: true, visible: false },
      button('secondary', '', { var: 'btn_accept2', y: 16, ...action }),
      button('danger', { cn: '举报', en: 'Report' }, { var: 'btn_accept3', y: 82, ...action }),
      button('calm', { cn: '取消关注', en: 'Unfollow' }, { var: 'btn_accept1', y: 148, ...action }),
    ),
  ),
];

/**
 * One move drives both axes, so the menu keeps its proportions while it grows. Its box is anchored
 * at the right edge, at x 620, so it unfolds to the left and down from its top right corner.
 */
const pop = move(0.4, [10, 1, 'backOut']);
export const menuMotion = timeline('qipao', { [MENU]: { scaleX: pop, scaleY: pop } });
