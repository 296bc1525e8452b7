/*
 * Connects the open message box to the game's notifications. Changes of data redraw the view,
 * while new messages and explicit checks lead to `claimRewards`, which requests rewards just while
 * the message tab is chosen. When the claim is confirmed, `playGetReward` flies the coins from the
 * rows concerned.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { flyCoins } from '#hud/currency/flyCoins';
import { VexaMediator } from '#scene/VexaMediator';
import { SYS } from '../channels/ChannelCommand';
import { clearReadInfo, unreadCount } from '../channels/unread';
import { MsgType } from '../model/enums';
import type { MessageView } from './MessageView';
import type { MessageRow } from './rows';

/** Keeps the message box up to date, and claims the rewards in system messages. */
export class MessageViewMediator extends VexaMediator<MessageView> {
  static override readonly NAME = 'MessageViewMediator';

  override readonly notifications: NotificationHandlers = {
    SHOW_MAIL_BOX_ENTRY: () => this.view.redraw(),
    UPDATE_MSG_DATA: () => this.view.redraw(),
    NEW_MSG_COME: () => this.claimRewards(MsgType.touched_by_other),
    SHOW_MSG_RED: () => this.markRead(),
    CHECK_MESSAGE_REWARD: ({ msgType }) => this.claimRewards(msgType),
    // Other channels report their rewards through the same notification, so theirs are filtered
    // out.
    UPDATE_MESSAGE_REWARD_STATE: ({ channel, indexes }) => channel === SYS && this.playGetReward(indexes),
  };

  /** A message that arrives while its tab is visible is read at once. */
  private markRead(): void {
    if (this.view.showsMessages && unreadCount() > 0) clearReadInfo();
  }

  private claimRewards(kind: MsgType): void {
    const { showsMessages, messages, requestedRewards } = this.view;
    if (!showsMessages) return;
    // Leaves out messages already claimed (state 1) and those already requested. If 4 and 5 are
    // unclaimed and 4 is in the set, just 5 is sent.
    const indexes = messages.array
      .filter(({ type, reward, state }) => type === kind && reward && state !== 1)
      .map(({ index }) => index)
      .filter((index) => !requestedRewards.has(index));
    // Recorded before sending, so a message that arrives while the answer is pending doesn't
    // request the same rewards twice.
    for (const index of indexes) requestedRewards.add(index);
    if (indexes.length > 0) notify('REQ_GET_CHANNEL_REWARD', { channel: SYS, indexes });
  }

  /** Flies the coins of the claimed messages that are visible. */
  private playGetReward(indexes: readonly number[]): void {
    const { view } = this;
    for (const [position, { index, reward }] of view.messages.array.entries()) {
      const hasCoins = indexes.includes(index) && reward?.some(({ type }) => type === ITEM_PROP_TYPE.COIN);
      // Cells are found by position in the list, which can differ from the message's `index`. A
      // row without a cell is skipped.
      const row = hasCoins && view.messages.getCell<MessageRow>(position);
      if (row)
        flyCoins(view, { from: row.getChildByName('boxItem'), itemNum: 5, itemScale: 0.8, spread: [0.6, 1] });
    }
  }
}
