/*
 * Describes the visitor page as data: the owner's box, three round buttons, and a hidden window
 * with the followed players. The view and its mediator reach nodes with a `var` as fields and
 * nodes with a `name` through `getChildByName`, so both kinds of string must change together with
 * that code. The window comes last among the children, after the buttons that it covers, and the
 * two timelines open and close it.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import {
  box,
  button,
  closeTimeline,
  emptyState,
  FRAME,
  genderBadge,
  image,
  label,
  list,
  mask,
  moved,
  openTimeline,
  playerHead,
  playerName,
  roundButton,
  row,
  windowFrame,
} from '#ui/kit';

export const path = 'game/home/Visitor';
export const bundle = 'HomeBase';

/**
 * Leaves room for a number to its right: in the owner's box the star ends at 190 + 34 = 224 and
 * the number starts at 230.
 */
const starIcon = (x: number, y: number) => image('game/icons/star.png', { x, y, width: 34, height: 34 });

/**
 * Starts hidden because its texts are empty until `updateHouseOwnerInfo` fills and shows it.
 */
const owner = row(
  'gold',
  { var: 'boxHouseOwnerInfo', centerX: 0, top: 112, width: 600, height: 136, visible: false, mouseEnabled: true },
  playerHead({ name: 'HeadBox', x: 26, y: 20 }),
  playerName({ name: 'name', x: 136, y: 20, fontSize: 30 }),
  genderBadge({ name: 'gender', x: 156, y: 88 }),
  starIcon(190, 70),
  label('heading', '', { name: 'star_num', fontSize: 28, x: 230, y: 70, width: 160 }),
  button('primary', { cn: '关注', en: 'Follow' }, { name: 'btnAttention', size: 'medium', right: 20, y: 26, width: 160 }),
);

/**
 * The cell of `attentionList`. Its parts must stay direct children, since the renderer hides and
 * finds them that way. The place label ends at 224 + 210 = 434, just before the button, which
 * starts at 584 - 18 - 130 = 436. The food icon overlaps the button's upper right corner, so it
 * takes no mouse input that is meant for the button.
 */
const followed = row(
  'plain',
  { width: 584, height: 124 },
  playerHead({ name: 'headNode', size: 76, x: 22, y: 20 }),
  playerName({ name: 'name', x: 156, y: 20 }),
  genderBadge({ name: 'iconGender', x: 132, y: 36 }),
  starIcon(116, 62),
  label('heading', '', { name: 'star', fontSize: 24, x: 154, y: 65, width: 76 }),
  label('caption', '', { name: 'palce', x: 224, y: 66, width: 210, fontSize: 20 }),
  button('secondary', { cn: '去做客', en: 'Visit' }, { name: 'btnDoTask', size: 'small', right: 18, y: 30, width: 130 }),
  image('game/icons/food.png', { name: 'canStealMask', right: 4, y: 4, width: 46, height: 46, mouseEnabled: false }),
);

const followWindow = windowFrame({
  width: 640,
  height: 860,
  colour: 'blue',
  title: { cn: '我的关注', en: 'Following' },
  props: { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
  child: [
    list({ var: 'attentionList', left: 0, right: 0, top: 0, bottom: 0 }, followed),
    emptyState({ cn: '还没有关注任何人', en: 'You aren’t following anyone yet' }, { var: 'boxEmpty', centerX: 0, centerY: -30, visible: false }),
  ],
});

/** Lies over another player's home: its owner, and the ways on to other homes and back to the own. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    owner,
    roundButton('game/homeBar/friends.png', { cn: '我的关注', en: 'Following' }, 112, { var: 'btnAttention', left: 20 }),
    roundButton('game/homeBar/next_home.png', { cn: '下一家', en: 'Next' }, 112, { var: 'btnNextHouse', right: 176 }),
    roundButton('game/entries/home.png', { cn: '回家', en: 'Home' }, 140, { var: 'btnReturn', right: 14 }),
    box({ var: 'attentionWindow', left: 0, right: 0, top: 0, bottom: 0, visible: false }, mask(), moved(FRAME, followWindow)),
  ],
  animations: [openTimeline(), closeTimeline()],
} satisfies PageLayout<Words>;
