import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';

/** Messages from the one at `offset` on towards older ones; -1 is the newest of all. */
interface PageRequest {
  channel: string;
  offset: number;
  len: number;
}

interface RewardRequest {
  channel: string;
  /** Of the messages that it came with. */
  indexes: readonly number[];
}

declare module '#net/Requests' {
  interface Requests {
    'msg/get_channel_info': {
      args: PageRequest;
      reply: { channel: string; cur_index: number; len: number; msg_list: ChannelMessage[] };
    };
    'msg/get_channel_reward': { args: RewardRequest; reply: { reward_list: ItemAmount[] } };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Asks for messages of a channel; `sys` is what the game tells. */
    REQ_GET_CHANNEL_INFO: PageRequest;
    /** Takes what came with messages. */
    REQ_GET_CHANNEL_REWARD: RewardRequest;
  }
}

const names = ['REQ_GET_CHANNEL_INFO', 'REQ_GET_CHANNEL_REWARD'] as const;

/** Fetches the messages of a channel and what came with them; `PlayerProxy` keeps them. */
export class ChannelCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_get_channel_info(page: PageRequest): void {
    const { messages } = PlayerProxy.getCurPlayerProxy();
    GameMessageMgr.ask(messages, 'msg/get_channel_info', page, ({ channel, cur_index, len, msg_list }) =>
      messages.updateMessage(channel, cur_index, len, msg_list),
    );
  }

  _do_req_get_channel_reward(request: RewardRequest): void {
    const { messages } = PlayerProxy.getCurPlayerProxy();
    const taken = ({ reward_list }: { reward_list: ItemAmount[] }) => {
      messages.updateMessageRewardState(request.channel, request.indexes);
      notify('REQ_SYNC_PROP', [...new Set(reward_list.map(({ type }) => type))]);
    };
    GameMessageMgr.ask(messages, 'msg/get_channel_reward', request, taken, { needReSend: true });
  }
}
