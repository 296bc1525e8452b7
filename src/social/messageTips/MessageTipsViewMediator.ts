import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';
import { VexaMediator } from '#scene/VexaMediator';
import { clearReadInfo, unreadCount } from '../channels/unread';
import type { MessageTipsView } from './MessageTipsView';
import { STROKED } from './styles';

declare module '#core/Notifications' {
  interface Notifications {
    /** New system messages arrived. The first one gets a banner. */
    SHOW_TIP_MSG: { msg_list: readonly ChannelMessage[] };
    SHOW_WARMHOLE_MSG: { msg: ChannelMessage };
    /** Resumes banners, or pauses them while a view covers the screen. */
    START_TIPS_MESSAGE: void;
    STOP_TIPS_MESSAGE: void;
  }
}

/** Controls the banner that shows other players' actions. */
export class MessageTipsViewMediator extends VexaMediator<MessageTipsView> {
  static override readonly NAME = 'MessageTipsViewMediator';

  override readonly notifications = {
    SHOW_TIP_MSG: ({ msg_list: [first] }: Notifications['SHOW_TIP_MSG']) => {
      if (first) this.view.pushMsg(first);
    },
    SHOW_WARMHOLE_MSG: ({ msg }: Notifications['SHOW_WARMHOLE_MSG']) => this.view.pushMsg(msg),
    START_TIPS_MESSAGE: () => {
      this.view.shouldPlay = true;
      this.view.tryShowNextMsg();
    },
    STOP_TIPS_MESSAGE: () => {
      this.view.shouldPlay = false;
    },
    UPDATE_MESSAGE_REWARD_STATE: (taken: Notifications['UPDATE_MESSAGE_REWARD_STATE']) =>
      this.showRewards(taken),
  };

  override init(): void {
    this.view.msgListBox.onClick(this, this.onTap, { throttle: 500 });
  }

  /** A tap claims the paw from a petting message, or replies to the sender of any other message. */
  private onTap(): void {
    const { curMsg, hasClaimed } = this.view;
    if (!curMsg || hasClaimed) return;
    // Otherwise the message box would open for it at the next login.
    const newest = PlayerProxy.getCurPlayerProxy().messages.messageData.sys?.list[0];
    if (curMsg === newest && unreadCount() === 1) clearReadInfo();
    const { type, index, name, player_id: playerId } = curMsg;
    if (type !== STROKED) return notify('TRIGGER_BOTTLE', { type: 'specific', name, playerId });
    this.view.hasClaimed = true;
    notify('REQ_GET_CHANNEL_REWARD', { channel: 'sys', indexes: [index] });
  }

  private showRewards({ channel, indexes }: Notifications['UPDATE_MESSAGE_REWARD_STATE']): void {
    if (!this.view.visible || channel !== 'sys') return;
    const list = PlayerProxy.getCurPlayerProxy().messages.messageData[channel]?.list ?? [];
    for (const taken of indexes) {
      const message = list.find(({ index }) => index === taken);
      if (!message) break;
      for (const { type, amount } of message.reward ?? [])
        notify('COMMON_GET_AWARD', { data: [{ type, amount }] });
    }
    if (indexes.includes(this.view.curMsg?.index ?? -1)) this.view.endClaim();
  }
}
