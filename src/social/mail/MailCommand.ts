import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { readQuietly } from '#net/GameMessageMgr';
import type { Entry } from '#scene/entries';
import { openView } from '#scene/view/openView';
import { unreadCount } from '../channels/unread';
import { EmailMgr } from './EmailMgr';
import { MessageView, MessageViewType } from './MessageView';
import { sendReqGetMailList } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the message box, on the mail tab unless the body names the system messages. */
    SHOW_MESSAGE_VIEW: 'messages' | undefined;
  }
}

const names = ['SHOW_MESSAGE_VIEW'] as const;

/** Opens the message box. */
export class MailCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_message_view(tab?: 'messages'): void {
    showMessage(tab ? MessageViewType.SYS_MSG : MessageViewType.EMAIL);
  }
}

function showMessage(tab: MessageViewType, ended?: () => void): void {
  openView(MessageView, { layer: UI_ZORDER_POPUP, opened: (view) => view.tabs.selectTab(tab), ended });
}

/** The button shows while a mail or a message waits, and opens the tab that has it. */
export const mailEntry: Entry = {
  open: () =>
    showMessage(EmailMgr.getInstance().emailEntryShow() ? MessageViewType.EMAIL : MessageViewType.SYS_MSG),
  isShown: () => EmailMgr.getInstance().emailEntryShow() || unreadCount() > 0,
  badge: () => unreadCount() || true,
  refreshOn: ['SHOW_MAIL_BOX_ENTRY', 'SHOW_MSG_RED'],
};

/** The home's entry check: shows what has happened while the player was away. */
export function popMessageList(end: () => void): void {
  if (getFromScene() === SceneEnum.LOGIN && unreadCount() > 0) showMessage(MessageViewType.SYS_MSG, end);
  else end();
}

export function loadMailOnce(): void {
  if (!EmailMgr.getInstance().mail_list) loadMail();
}

export function loadMail(): void {
  sendReqGetMailList(readQuietly);
}
