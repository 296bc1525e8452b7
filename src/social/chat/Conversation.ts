import { GameLanguage } from '#config/GameLanguage';
import { NO_EARLIER_MESSAGES, ONLY_RECENT_MESSAGES } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import type { PrivateMessage } from '../model/records';
import { SocialMgr } from '../SocialMgr';
import { hasCell, MessageCell } from './cells/MessageCell';
import type { SocialChatDialog } from './SocialChatDialog';
import { timeLabels } from './timeLabels';

/** From this many messages on, the server may have dropped older ones. */
const LONG_HISTORY = 100;
const RETRY_MS = 3000;

/** The message panel: one cell per stored message, the oldest at the top. */
export class Conversation {
  /** By message index. */
  readonly message_map = new Map<number, MessageCell>();
  /** Whether a page of older messages is loading. */
  private isLoading = false;

  private readonly sessions = SocialMgr.getInstance().sessions;
  private readonly fullHeight: number;

  constructor(private readonly view: SocialChatDialog) {
    this.fullHeight = view.panel_message.height;
    view.panel_message.on('scrollRest', view, () => this.onEnd()).on('wheel', view, () => this.onEnd());
  }

  clear(): void {
    for (const { node } of this.message_map.values()) node.destroy();
    this.message_map.clear();
    this.isLoading = false;
  }

  /** Shows the newest messages, and requests them if none are stored. */
  renderMessageList(): void {
    this.requireSession();
    this.updateMessageList();
    this.scrollToEnd();
    this.fillPanel();
  }

  pageArrived(talk_to: string): void {
    if (talk_to !== this.view.talk_to.id) return;
    this.isLoading = false;
    this.updateMessageList();
    this.fillPanel();
  }

  /** Scrolling requests an older page again, but a short conversation can't scroll. */
  pageFailed(talk_to: string): void {
    if (talk_to !== this.view.talk_to.id) return;
    this.isLoading = false;
    clock.once(RETRY_MS, this.view, this.retry);
  }

  private readonly retry = (): void => {
    this.requireSession();
    this.fillPanel();
  };

  private requireSession(): void {
    this.sessions.getSessionData(this.view.talk_to.id);
  }

  /** Leaves the bottom of the panel to a drawer. */
  makeRoom(height: number): void {
    this.view.panel_message.height = this.fullHeight - height;
    if (height > 0) this.scrollToEnd();
  }

  /** Brings the cells in line with the stored messages. It follows new ones, and stays in place for older ones. */
  updateMessageList(): void {
    const { box_chat, nothing, panel_message: panel, talk_to } = this.view;
    if (!box_chat.visible) return;
    const session = this.sessions.getSessionData(talk_to.id, false);
    const messages = session?.message_list.filter(hasCell) ?? [];
    const newest = messages.at(-1);
    nothing.visible = !!session && !newest;
    if (!session || !newest) return;

    const isFirst = this.message_map.size === 0;
    const isNew = !this.message_map.has(newest.index);
    const anchor = messages.map(({ index }) => this.message_map.get(index)?.node).find(Boolean);
    const bottomOfAnchor = () => (anchor ? anchor.y + anchor.height : 0);
    const offset = panel.scrollValue - bottomOfAnchor();
    this.stack(messages, session.empty === 1);
    if (isFirst || isNew) this.scrollToEnd();
    else panel.scrollValue = bottomOfAnchor() + offset;
    notify('SOCIALACTION_READ_MSG', [talk_to.id, newest.index]);
  }

  private stack(messages: readonly PrivateMessage[], isComplete: boolean): void {
    const times = timeLabels(messages.map(({ timestamp }) => timestamp));
    const note = GameLanguage.getTextById(
      messages.length >= LONG_HISTORY ? ONLY_RECENT_MESSAGES : NO_EARLIER_MESSAGES,
    );
    let y = 0;
    for (const [i, message] of messages.entries()) {
      const cell = this.message_map.get(message.index) ?? new MessageCell(this.view, message);
      this.message_map.set(message.index, cell);
      cell.draw(message, i === 0 && isComplete ? note : '', times[i]!);
      cell.node.y = y;
      y += cell.node.height;
    }
    this.view.panel_message.refresh();
  }

  private scrollToEnd(): void {
    this.view.panel_message.slideTo(this.view.panel_message.scrollMax);
  }

  /** A panel that can't scroll would never load older messages. */
  private fillPanel(): void {
    if (this.view.box_chat.visible && this.view.panel_message.scrollMax === 0) this.onEnd();
  }

  /** Requests older messages if the panel is at its top. */
  private onEnd(): void {
    if (!this.isLoading && this.view.panel_message.scrollValue <= 0)
      this.isLoading = this.sessions.pullSessionMsg(this.view.talk_to.id);
  }
}
