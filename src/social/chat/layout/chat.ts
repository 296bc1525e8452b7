/*
 * Lays out the conversation: the message panel, the drawers for emotions and goods, and the bar
 * with the input at the bottom. Drawers and the gift options start hidden, and the timelines in
 * `chatMotion` bring the drawers in. Later children lie above earlier ones, so an open drawer
 * covers the lower part of the messages.
 */
import { box, button, emptyState, image, input, label, list, move, moved, type Piece, type Props, panel, row, type Text, timeline } from '#ui/kit';
import { drawerTab, drawerTabIcon, emotionPicker } from '../../kit';
import { BELOW_HEADER, SHEET } from './header';

/**
 * Each number links a piece to its timeline in `chatMotion`. They differ from the 10 of the
 * header's menu and the 11 of the card.
 */
const [CHAT, EMOTIONS, GOODS] = [12, 13, 14];
/** Where the drawers rest while they are open. */
const DRAWER_Y = 572;

const sideways = { scrollDirection: 'horizontal', elasticDistance: 50, elasticBackTime: 150 } as const;

function iconButton(props: Props<'Button'>, ...child: Piece[]): Piece {
  return { type: 'Button', props, child };
}

/**
 * A drawer ends at 572 + 212 = 784, just above the action bar at 788. It takes the mouse itself,
 * because it lies over the message panel.
 */
function drawer(compId: number, name: string, ...child: Piece[]): Piece {
  return moved(compId, row('plain', { var: name, x: 6, y: DRAWER_Y, width: SHEET - 12, height: 212, mouseEnabled: true, visible: false }, ...child));
}

const emotions = drawer(EMOTIONS, 'box_emotion', ...emotionPicker());

/**
 * Both kinds of goods slot use this one piece, so a change to it shows in both lists. It is the
 * last child of a slot and therefore lies over the icon.
 */
const count = label('number', '', { name: 'zhua_num', left: 8, right: 12, bottom: 10, align: 'right', fontSize: 24 });
const goodsSlot = (...child: Piece[]) =>
  iconButton(
    { skin: 'game/common/slot.png', width: 116, height: 116 },
    { type: 'ItemIcon', props: { name: 'icon', side: 80, centerX: 0, centerY: -6 } },
    ...child,
    count,
  );
/**
 * The anchor is in the middle so that `scaleX: -1` mirrors the left arrow on the spot. With x 34
 * it covers 12 to 56, just before the list that starts at 60.
 */
const arrow = { skin: 'game/common/arrow.png', y: 132, width: 44, height: 44, anchorX: 0.5, anchorY: 0.5 };

/**
 * `clawBox` and `fragBox` fill the same space under the two tabs, so one has to be hidden while
 * the other shows. Three claw slots fit exactly: 3 * 116 + 2 * 30 = 408. In the fragment list
 * `elasticDistance` must follow the spread of `sideways`, or the 50 from there would win over the
 * 40.
 */
const goods = drawer(
  GOODS,
  'box_goods',
  drawerTab({ var: 'btn_goods' }, 0, image('game/icons/lucky_bag.png', drawerTabIcon)),
  drawerTab({ var: 'btn_puzzle' }, 1, image('game/entries/puzzle.png', drawerTabIcon)),
  label('caption', { cn: '点一下，送给TA', en: 'Tap one to give it' }, { x: 250, y: 24, width: 346, align: 'right' }),
  box({ var: 'clawBox' }, list({ var: 'list_goods', x: 106, y: 76, width: 408, height: 116, gapX: 30, ...sideways }, goodsSlot())),
  box(
    { var: 'fragBox' },
    list(
      { var: 'fragList', x: 60, y: 76, width: 500, height: 116, gapX: 8, ...sideways, elasticDistance: 40 },
      goodsSlot({ type: 'Image', props: { name: 'frag_id', x: 4, y: 4, width: 36, height: 36 } }),
    ),
    iconButton({ var: 'btnLeft', x: 34, ...arrow, scaleX: -1 }),
    iconButton({ var: 'btnRight', x: 586, ...arrow }),
  ),
);

const option = (name: string, text: Text, y: number) => button('secondary', text, { var: name, size: 'small', x: 16, y, width: 208 });

/**
 * `boxOption` is anchored at its bottom edge, so it opens upwards from the bar and covers 554 to
 * 786 of the chat. The expression button comes after the input because it lies on the input's
 * right end.
 */
const actions = box(
  { var: 'box_action', y: 788, width: SHEET, height: 80 },
  iconButton({ var: 'btnMore', skin: 'game/icons/gift.png', x: 8, y: 4, width: 68, height: 68 }),
  input({ var: 'input_content', width: 404, right: 68, maxChars: 80, prompt: { cn: '说点什么吧…', en: 'Say something…' } }, { x: 82, y: 8 }),
  iconButton({ var: 'btn_biaoqingbao', skin: 'game/social/icon_expression.png', x: 424, y: 12, width: 56, height: 56 }),
  button('primary', { cn: '发送', en: 'Send' }, { var: 'btn_chat', size: 'medium', x: 492, y: 2, width: 134 }),
  row(
    'plain',
    { var: 'boxOption', x: 6, y: -2, width: 240, height: 232, anchorY: 1, mouseEnabled: true, visible: false },
    option('clawText', { cn: '送福袋爪印', en: 'Give a paw' }, 16),
    option('puzzleText', { cn: '送拼图碎片', en: 'Give a piece' }, 82),
    option('dogText', { cn: '晒晒狗狗', en: 'Show a dog' }, 148),
  ),
);

/**
 * The order of the children matters: the notice about blocking lies over the messages, the drawers
 * over both, and the action bar with its options on top.
 */
export const chat: Piece = moved(
  CHAT,
  box(
    { var: 'box_chat', y: BELOW_HEADER, width: SHEET, height: 870 },
    panel({ x: 6, width: SHEET - 12, height: 778 }),
    emptyState({ cn: '还没有消息，打个招呼吧', en: 'No messages yet. Say hello!' }, { var: 'nothing', centerX: 0, y: 220 }),
    { type: 'Panel', props: { var: 'panel_message', x: 10, y: 6, width: SHEET - 20, height: 766, elasticDistance: 50, elasticBackTime: 150 } },
    image(
      'game/common/tip.png',
      { var: 'pingbi', centerX: 0, y: 14, width: 560, height: 64, visible: false },
      label(
        'body',
        { cn: '你已屏蔽TA，不会再收到TA的消息', en: 'You have blocked this player' },
        { left: 20, right: 20, top: 14, align: 'center', color: '#ffffff' },
      ),
    ),
    emotions,
    goods,
    actions,
  ),
);

/**
 * Both drawers rise 40 into place. The move has to end at `DRAWER_Y`, where the layout puts them,
 * or they would come to rest somewhere else.
 */
const slideIn = { alpha: move(0, [6, 1]), y: move(DRAWER_Y + 40, [10, DRAWER_Y, 'backOut']) };

/**
 * The chat slides in from the right, the opposite side to the card.
 */
export const chatMotion = [
  timeline('liaotianOpen', { [CHAT]: { alpha: move(0, [10, 1]), x: move(24, [12, 0, 'quadOut']) } }),
  timeline('biaoqingbao', { [EMOTIONS]: slideIn }),
  timeline('maozhua', { [GOODS]: slideIn }),
];
