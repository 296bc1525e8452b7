/*
 * Lays out the chat tab from top to bottom: the notice board, a row of actions, the message panel
 * and the writing line. The drawer of emotions comes last in `chatTab`, so it lies over the
 * messages. Inside it the mask comes before the row of emotions, so the row lies on top and takes
 * its own taps. The panel, the writing line and the drawer share the constants below and move
 * together when these change.
 */
import { emotionPicker } from '#social/kit';
import {
  badge,
  box,
  button,
  chip,
  colors,
  emptyState,
  image,
  input,
  label,
  move,
  moved,
  type Piece,
  type Props,
  panel,
  row,
  timeline,
} from '#ui/kit';
import { ROOM } from './sizes';

/**
 * Ties the drawer's row to its track in `emotionTimeline`; both have to use the same number.
 */
const EMOTIONS = 13;
const [ACTIONS_Y, PANEL_Y, PANEL_HEIGHT] = [192, 266, 470];
/**
 * 266 + 470 + 12 = 748, which is 12 below the panel's end at 736.
 */
const WRITING_Y = PANEL_Y + PANEL_HEIGHT + 12;
/**
 * Counts from the top of the drawer's box, not of the tab: 470 - 216 = 254, and the row, 212 high,
 * ends at 466, 4 above the bottom.
 */
const DRAWER_Y = PANEL_HEIGHT - 216;

/**
 * `props` are spread last, so a caller can replace the defaults as well as add to them.
 */
const edit = (props: Props<'Button'>, ...child: Piece[]): Piece => ({
  type: 'Button',
  props: { skin: 'game/dress/pencil.png', x: 562, width: 46, height: 46, ...props },
  child,
});

/** Room for three lines, the most that a leader may write. */
const note = { x: 74, width: 482, wrap: true, valign: 'middle' } as const;
/**
 * Shared by `textMsg` and `textInput`, which lie on the same spot; `NoticeBoard` shows the first
 * only while the second is empty.
 */
const contact = { ...note, y: 100, height: 76, fontSize: 20 };

/**
 * Texts end at 74 + 482 = 556, which leaves 6 before the pencils at 562.
 */
const board = row(
  'plain',
  { width: ROOM.width, height: 188 },
  image('game/icons/bell.png', { x: 14, y: 22, width: 52, height: 52 }),
  label('body', '', { var: 'labAnnounce', ...note, y: 8, height: 84, fontSize: 22 }),
  edit({ var: 'btnEdit', y: 26 }),
  image('game/icons/chat.png', { x: 22, y: 119, width: 36, height: 36 }),
  label('caption', { cn: '还没有留下联系方式', en: 'No contact details yet' }, { var: 'textMsg', ...contact }),
  label('caption', '', { var: 'textInput', ...contact, color: colors.text }),
  edit({ var: 'btnEdit02', y: 114 }, badge({ width: 24, height: 24, right: -2, top: -2 })),
);

/**
 * Starts at 192, 4 below the end of the board.
 */
const action = { y: ACTIONS_Y, width: 200, size: 'medium' } as const;

/** Code shares the width among those that apply. */
const actions = [
  button('primary', { cn: '打招呼', en: 'Say hello' }, { var: 'btn_family_sign', ...action }),
  chip('game/icons/clock.png', { var: 'boxHello', y: ACTIONS_Y + 14, width: 200 }, { name: 'rest_time' }),
  {
    ...button('secondary', { cn: '小区礼物', en: 'Gifts' }, { var: 'btnUnionGift', ...action }),
    child: [badge({ name: 'msgPopo', right: -6, top: -8 }, { name: 'msgNum' })],
  },
  button('calm', '', { var: 'btnUnionJoin', ...action }),
  {
    ...button('calm', { cn: '群聊', en: 'Group chat' }, { var: 'btnJoin', ...action }),
    child: [badge({ name: 'red', width: 28, height: 28, right: -4, top: -4, visible: false })],
  },
] satisfies Piece[];

/** The drawer of emotions, over the end of the messages. Its mask closes it. */
const emotions = box(
  { var: 'biaoqingbao', y: PANEL_Y, width: ROOM.width, height: PANEL_HEIGHT, visible: false },
  box({ name: 'click_mask', width: ROOM.width, height: PANEL_HEIGHT, mouseEnabled: true }),
  moved(EMOTIONS, row('plain', { x: 6, y: DRAWER_Y, width: 612, height: 212, mouseEnabled: true }, ...emotionPicker())),
);

/**
 * The row fades in by 6 and rises from 294 to 254 by 10, so it comes to rest where the layout has
 * put it.
 */
export const emotionTimeline = timeline('biaoqing', {
  [EMOTIONS]: { alpha: move(0, [6, 1]), y: move(DRAWER_Y + 40, [10, DRAWER_Y, 'backOut']) },
});

/** The chat tab: the family's notice board, what members can do each day, and the messages. */
export const chatTab = box(
  { var: 'boxChat', ...ROOM },
  board,
  ...actions,
  panel({ y: PANEL_Y, width: ROOM.width, height: PANEL_HEIGHT }),
  emptyState({ cn: '和家人们说句话吧', en: 'Say something to your family' }, { var: 'noMessages', centerX: 0, y: PANEL_Y + 110, visible: false }),
  {
    type: 'Panel',
    props: { var: 'familyChatPanel', x: 4, y: PANEL_Y + 8, width: 616, height: PANEL_HEIGHT - 16, elasticDistance: 50, elasticBackTime: 150 },
  },
  { type: 'Button', props: { var: 'btn_biaoqingbao', skin: 'game/social/icon_expression.png', y: WRITING_Y + 2, width: 68, height: 68 } },
  input(
    { var: 'family_textinput', prompt: { cn: '和家人们说点什么…', en: 'Say something…' }, width: 416, maxChars: 80 },
    { x: 74, y: WRITING_Y + 4 },
  ),
  button('primary', { cn: '发送', en: 'Send' }, { var: 'btn_family_chat', size: 'medium', right: 0, y: WRITING_Y - 2, width: 126 }),
  emotions,
);
