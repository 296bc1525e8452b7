/*
 * Describes the hub's page as data: a mask, a window with header, tabs, badges and tab contents,
 * and the templates for cells. The names given as var are the ones the hub's code uses to reach
 * the nodes. The open and close timelines move the window and fade the mask together, and mirror
 * each other's start and end values. The others animate two header nodes and the two panels of the
 * world tab.
 */
import type { Words } from '#content/Words';
import { dogAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import { badge, FRAME, MASK, MASK_ALPHA, mask, move, moved, tabs, timeline, windowFrame } from '#ui/kit';
import { cellTemplates } from './layout/cells';
import { BARK, header, PURR } from './layout/header';
import { familyTab, followingTab, sessionsTab } from './layout/lists';
import { SHEET, WINDOW } from './layout/sizes';
import { EMOTIONS, PANEL_Y, PETS, worldTab } from './layout/world';

export const path = 'game/Social';
export const bundle = 'Social';
export const assets = ['game/emotion.atlas', 'game/social.atlas', 'game/dress.atlas', 'game/commonColorful.atlas', ...dogAssets];

/**
 * Centres the window on a page 720 wide; a window of 640 would start at 40. The open timeline ends
 * here and the close timeline starts here, so the window doesn't jump.
 */
const X = (720 - WINDOW.width) / 2;
/**
 * Lies 40 beyond the page's width of 720, which leaves room for parts that stick out of the
 * window, such as the close button.
 */
const OFF_SCREEN = -760;
const TABS_Y = 236;

const tabRow = tabs(
  { x: SHEET.x, y: TABS_Y, width: SHEET.width },
  { var: 'btn_world_chat', label: { cn: '世界', en: 'World' } },
  { var: 'btn_chat', label: { cn: '私信', en: 'Chats' } },
  { var: 'btn_following', label: { cn: '动态', en: 'Notices' } },
  { var: 'btn_union', label: { cn: '小区', en: 'Family' } },
);

/** The number of unread messages, at the end of a tab. */
const unread = (name: 'chatNew' | 'unionNew', count: string, tabsBefore: number) =>
  badge({ var: name, x: SHEET.x + (SHEET.width * tabsBefore) / 4 - 40, y: TABS_Y - 12, visible: false }, { var: count });

/**
 * The counts 2 and 4 put the badges 40 before the right ends of the second and fourth tabs. With a
 * sheet 600 wide at x 0 that is 260 and 560. A change in the order of the tabs must change these
 * counts too.
 */
const hub = windowFrame({
  ...WINDOW,
  props: { x: X, centerY: 10 },
  close: { right: -10 },
  child: [],
  over: [header, tabRow, unread('chatNew', 'labChatNew', 2), unread('unionNew', 'labUnionNew', 4), worldTab, sessionsTab, followingTab, familyTab],
});

/**
 * Starts 60 below the resting place and passes it slightly before settling, as backOut does. The
 * panel is opaque at 6, before the movement ends at 10.
 */
const slideUp = (name: string, id: number) => timeline(name, { [id]: { y: move(PANEL_Y + 60, [10, PANEL_Y, 'backOut']), alpha: move(0, [6, 1]) } });

/**
 * Grows a node to 1.18 and back once per round. A delay of 1 fills 1 to 35 and a delay of 60 fills
 * 60 to 94, so the two nodes take turns. Both end at 150 to stay in step when the timeline loops,
 * and a delay above 116 would put the keys out of order.
 */
const bob = (delay: number) => {
  const size = move(1, [delay, 1], [delay + 14, 1.18, 'quadOut'], [delay + 34, 1, 'quadInOut'], [150, 1]);
  return { scaleX: size, scaleY: size };
};

/** The social hub, which slides in from the left: the player's card above the world, private, following and family tabs. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [mask({ var: 'blackBg' }), moved(FRAME, hub), ...cellTemplates],
  animations: [
    timeline('open', { [MASK]: { alpha: move(0, [10, MASK_ALPHA]) }, [FRAME]: { x: move(OFF_SCREEN, [16, X, 'cubicOut']) } }),
    timeline('close', { [MASK]: { alpha: move(MASK_ALPHA, [11, 0]) }, [FRAME]: { x: move(X, [11, OFF_SCREEN, 'quadIn']) } }),
    timeline('chatting', { [BARK]: bob(1), [PURR]: bob(60) }),
    slideUp('biaoqing', EMOTIONS),
    slideUp('chongwu', PETS),
  ],
} satisfies PageLayout<Words>;
