/*
 * Lays out the message box: a popup with two tabs, a list for each, a notice for an empty list and
 * a button to claim all. Both lists start at the same height and share one area, so the view must
 * show one at a time. Pieces with a `var` are reached as fields of the view, while the `name` of a
 * piece inside a row is looked up on that row, so renaming either means changing the code that
 * draws it.
 */
import { badge, box, button, emptyState, genderBadge, image, label, list, panel, playerHead, playerName, popup, row, slot, tabs } from '#ui/kit';
import { ROW_WIDTH, scrolling } from '../kit';

export const path = 'game/Message';
export const bundle = 'Message';
/**
 * The rows' skins start with this same folder name, so the two must change together.
 */
export const assets = ['game/massage.atlas'];

/**
 * The texts end at x 132 + 370 = 502 and the tick starts at 592 - 26 - 52 = 514, which leaves 12
 * between them.
 */
const mailRow = row(
  'plain',
  { width: ROW_WIDTH, height: 124 },
  image('game/massage/icon_envelope.png', { name: 'mailImg', x: 22, y: 14, width: 88, height: 88 }),
  badge({ name: 'new', x: 88, y: 12, width: 28, height: 28 }),
  label('heading', '', { name: 'labelTitle', x: 132, y: 22, width: 370, fontSize: 28 }),
  label('caption', '', { name: 'labelTime', x: 132, y: 66, width: 370 }),
  image('game/icons/tick.png', { name: 'mailGet', right: 26, y: 32, width: 52, height: 52 }),
);

/**
 * The item slot starts hidden. It covers x 496 to 576 and the text 139 to 559, so a change to
 * either has to allow for the overlap.
 */
const messageRow = row(
  'plain',
  { width: ROW_WIDTH, height: 148 },
  playerHead({ name: 'box_head', size: 80, x: 24, y: 28 }),
  genderBadge({ name: 'imgSex', x: 146, y: 32 }),
  playerName({ name: 'labelName', x: 174, y: 16, maxLength: 5 }),
  image('game/icons/star.png', { x: 346, y: 15, width: 32, height: 32 }),
  label('heading', '', { name: 'labelStarNum', x: 382, y: 18, width: 60, fontSize: 22 }),
  label('caption', '', { name: 'labelTime', x: 440, y: 20, width: 132, align: 'right', fontSize: 20 }),
  panel({ name: 'imgMsgBg', x: 124, y: 56, width: 450, height: 72 }),
  label('body', '', { name: 'labelMsg', x: 139, y: 58, width: 420, height: 68, fontSize: 22, wrap: true, valign: 'middle' }),
  slot({ name: 'boxItem', x: 496, y: 52, width: 80, height: 80, visible: false }, { side: 54, centerY: -4 }, { fontSize: 20, right: 13, bottom: 9 }),
);

/** The player's mail and system messages. */
export default popup({
  width: 672,
  height: 960,
  colour: 'blue',
  title: { var: 'msg' },
  mask: { var: 'img_black' },
  props: { centerY: 50 },
  child: [
    tabs(
      { width: 592, centerX: 0, top: 6 },
      { var: 'leftTab', label: { cn: '邮件', en: 'Mail' } },
      { var: 'rightTab', label: { cn: '消息', en: 'Messages' } },
    ),
    panel({ left: 2, right: 2, top: 84, bottom: 4 }),
    list({ var: 'emailList', top: 94, height: 738, extraCellOffset: 100, ...scrolling }, mailRow),
    list({ var: 'messageList', top: 94, height: 738, ...scrolling }, messageRow),
    emptyState({ cn: '这里空空的', en: 'Nothing here yet' }, { var: 'emptyMsgNow', centerX: 0, top: 290 }),
    box(
      { var: 'boxOneClick', centerX: 0, bottom: 16, width: 320, height: 96 },
      button('primary', { cn: '一键领取', en: 'Claim all' }, { var: 'btnOneClick', width: 320 }),
    ),
  ],
  over: [image('game/chat/postdog.png', { centerX: 0, top: -196 })],
});
