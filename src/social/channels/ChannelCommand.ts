import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { syncItems } from '#player/bag/syncItems';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';
import { MsgType } from '../model/enums';
import { countUnread } from './unread';

/** A page of messages from `offset` towards older ones. An offset of -1 starts at the newest. */
interface PageRequest {
  channel: string;
  offset: number;
  len: number;
}

export interface ChannelPage {
  channel: string;
  /** The index of the channel's newest message. */
  cur_index: number;
  /** How many messages the channel holds. */
  len: number;
  msg_list: ChannelMessage[];
}

interface RewardRequest {
  channel: string;
  /** The indexes of the messages whose rewards are claimed. */
  indexes: readonly number[];
}

declare module '#net/Requests' {
  interface Requests {
    'msg/get_channel_info': { args: PageRequest; reply: ChannelPage };
    'msg/get_channel_reward': { args: RewardRequest; reply: { reward_list: ItemAmount[] } };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Requests a channel's messages. `sys` is the channel for system messages. */
    REQ_GET_CHANNEL_INFO: PageRequest;
    /** Claims the rewards attached to messages. */
    REQ_GET_CHANNEL_REWARD: RewardRequest;
    /** A page has arrived. The message box claims the rewards in messages of this kind. */
    CHECK_MESSAGE_REWARD: { channel: string; msgType: MsgType };
  }
}

/** The channel of system messages. */
export const SYS = 'sys';
/** Requests the newest system messages. */
export const NEWEST_SYS_PAGE = { channel: SYS, offset: -1, len: 100 };

/** Requests the system messages if any are missing. */
export function loadSystemMessages(): void {
  const held = PlayerProxy.getCurPlayerProxy().messages.messageData[SYS];
  if (!held || held.list.length < held.len) notify('REQ_GET_CHANNEL_INFO', NEWEST_SYS_PAGE);
}

/** The login requests them too, but its reply may be lost, and without it no message is counted. */
export function loadSystemMessagesOnce(): void {
  if (!PlayerProxy.getCurPlayerProxy().messages.messageData[SYS])
    notify('REQ_GET_CHANNEL_INFO', NEWEST_SYS_PAGE);
}

const names = ['REQ_GET_CHANNEL_INFO', 'REQ_GET_CHANNEL_REWARD'] as const;

/** Fetches a channel's messages and claims their rewards. `PlayerProxy` stores the messages. */
export class ChannelCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_get_channel_info(page: PageRequest): void {
    const { messages } = PlayerProxy.getCurPlayerProxy();
    GameMessageMgr.ask('msg/get_channel_info', page, ({ channel, cur_index, len, msg_list }) => {
      if (channel === SYS) countUnread(cur_index);
      messages.updateMessage(channel, cur_index, len, msg_list);
      notify('CHECK_MESSAGE_REWARD', { channel: SYS, msgType: MsgType.touched_by_other });
    });
  }

  _do_req_get_channel_reward(request: RewardRequest): void {
    const { messages } = PlayerProxy.getCurPlayerProxy();
    const taken = ({ reward_list }: { reward_list: ItemAmount[] }) => {
      messages.updateMessageRewardState(request.channel, request.indexes);
      syncItems(reward_list);
    };
    GameMessageMgr.ask('msg/get_channel_reward', request, taken, { needReSend: true });
  }
}
