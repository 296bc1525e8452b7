/*
 * Lets a player page through the stored messages of a channel and claim the rewards attached to
 * them. Both handlers read the list that `messagesIn` returns, and an unknown channel counts as
 * empty. Claiming marks the stored messages themselves, so a reward is given once.
 */
import type { ChannelMessage } from '#player/records/Messages';
import { listOf, text, whole } from '#server/check';
import type { Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused } from '#server/refusals';
import { messagesIn } from './post';

declare module '#server/State' {
  interface PlayerState {
    /** The player's messages by channel, the newest last. */
    messages: Record<string, ChannelMessage[] | undefined>;
  }
}

const LONGEST_PAGE = 200;

/** Stores the players' messages and the rewards attached to them. */
export const messages: Feature = {
  newPlayer: () => ({ messages: {} }),

  handlers: {
    'msg/get_channel_info': ({ channel, offset, len }, { player }) => {
      const list = messagesIn(player, text(channel));
      const cur_index = list.at(-1)?.index ?? 0;
      // An offset of -1 starts at the newest message. With indexes 1 to 5, offset 3 and `len` 2
      // return messages 3 and 2.
      const first = whole(offset, -1) === -1 ? cur_index : offset;
      const older = list.filter(({ index }) => index <= first);
      const msg_list = older.reverse().slice(0, whole(len, 0, LONGEST_PAGE));
      return { channel, cur_index, len: list.length, msg_list };
    },

    'msg/get_channel_reward': ({ channel, indexes }, { player, server }) => {
      // A set, so an index that is sent twice still counts once.
      const wanted = new Set(listOf(indexes, whole));
      const unclaimed = messagesIn(player, text(channel)).filter(
        ({ index, reward, state }) => wanted.has(index) && reward && state !== 1,
      );
      if (unclaimed.length === 0) throw new Refused('');
      const reward_list = unclaimed.flatMap(({ reward = [] }) => reward);
      for (const message of unclaimed) message.state = 1;
      give(server, player, reward_list);
      return { reward_list };
    },
  },
};
