import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';

declare module '#core/Notifications' {
  interface Notifications {
    /** The messages of a channel have changed. */
    UPDATE_MSG_DATA: string;
    UPDATE_MESSAGE_REWARD_STATE: { channel: string; indexes: readonly number[] };
  }
}

/** A message from another player or from the system. Features extend it with the fields that they need. */
export interface ChannelMessage {
  /** Its index in the channel, counted from the oldest message. */
  index: number;
  type: string;
  msg: string;
  player_id: string;
  name: string;
  icon: string;
  gender: number;
  star: number;
  month_card_lv: number;
  avatar?: string;
  avatar_ext_param?: number;
  /** When it was sent, in seconds. */
  time?: number;
  reward?: readonly ItemAmount[];
  /** 1 once the reward has been claimed. */
  state?: number;
}

export interface MessageChannel {
  channel: string;
  /** The index of its newest message. */
  curIndex: number;
  /** How many messages the server holds. */
  len: number;
  /** The newest first. */
  list: ChannelMessage[];
}

/** Delays a friend's chat message after a task until the task's animation has finished. */
const CHAT_DELAY = 3500;

/** The player's messages by channel. `sys` is the channel for system messages. */
export class Messages {
  readonly messageData: Record<string, MessageChannel | undefined> = {};

  /** Adds messages to a channel. Existing messages are left unchanged. */
  updateMessage(
    channel: string,
    curIndex: number,
    len: number,
    messages: ChannelMessage | readonly ChannelMessage[],
  ): void {
    const list = this.messageData[channel]?.list ?? [];
    const known = new Set(list.map(({ index }) => index));
    for (const message of [messages].flat()) {
      if (known.has(message.index)) continue;
      known.add(message.index);
      list.push(message);
    }
    list.sort((a, b) => b.index - a.index);
    this.messageData[channel] = { channel, curIndex, len, list };
    notify('UPDATE_MSG_DATA', channel);
  }

  updateMessageRewardState(channel: string, indexes: readonly number[]): void {
    const held = this.messageData[channel];
    if (!held) return;
    for (const message of held.list) if (indexes.includes(message.index)) message.state = 1;
    notify('UPDATE_MESSAGE_REWARD_STATE', { channel, indexes });
  }

  doPushMsg(channel: string, msg: { type: string }): void {
    if (msg.type !== 'home_task_chat') return this.notifyMessage(channel, msg);
    // Use one timer per message, so that a later message doesn't cancel an earlier one.
    clock.once(CHAT_DELAY, this, () => this.notifyMessage(channel, msg));
  }

  private notifyMessage(channel: string, msg: unknown): void {
    notify('PUSH_MESSAGE_COME', { channel, msg });
  }
}
