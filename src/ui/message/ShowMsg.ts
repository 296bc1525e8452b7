import { type Align, disown, type Handler, own } from '#engine';
import { BaseUIView } from '#scene/view/BaseUIView';
import { fillQuestion } from './fillQuestion';
import { MessageBoxUI } from './MessageBoxUI';

/** What the confirm button costs the player. */
export interface MessageCost {
  item_id: number;
  item_amount: number;
}

export interface MessageStyle {
  align?: Align;
  fontsize?: number;
}

/**
 * Shows a message box. Each handler runs at most once, when its button is pressed. The close button also runs
 * `onDecline`; it is visible in modes 1 and 2, or when there is a handler to run. Only one box per key is open at a
 * time. It closes with the owner of `onConfirm`, such as the page that asks.
 */
export function ShowMsg(
  content: unknown,
  buttons?: readonly string[] | null,
  onConfirm?: Handler | null,
  onDecline?: Handler | null,
  key?: string | null,
  mode: 0 | 1 | 2 = 0,
  cost?: MessageCost | null,
  title?: string | null,
  style?: MessageStyle | null,
): void {
  const closes = mode !== 0 || !!onDecline;
  const [confirm, decline] = buttons ?? [];
  const owner = onConfirm?.owner;
  const fill = (page: MessageBoxUI) => {
    fillQuestion(page, { content, title, style, cost, confirm, decline, onConfirm, onDecline, closes });
    if (owner) closeWith(owner, page);
  };
  MessageBoxUI.show(key ?? '', fill, owner);
}

function closeWith(owner: object, page: MessageBoxUI): void {
  const question = { end: () => page.closeView() };
  own(owner, question);
  own(page, { end: () => disown(owner, question) });
  // Some pages are only hidden when they close.
  if (owner instanceof BaseUIView) owner.once('pageClosed', page, page.closeView);
}
