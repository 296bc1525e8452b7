import type { ChannelMessage } from '#player/records/Messages';
import type { Actor } from '#server/Feature';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import { cardOf } from '../players/profiles';

type Content = Pick<ChannelMessage, 'type' | 'msg' | 'reward'>;

const MOST_KEPT = 100;

/** A player's messages in a channel, the newest last. The channel's name may come from a request. */
export function messagesIn({ messages }: PlayerState, channel: string): ChannelMessage[] {
  return Object.hasOwn(messages, channel) ? messages[channel]! : [];
}

/** Tells a player what the sender has done: stores a system message, and shows its banner if they are online. */
export function postSystemMessage(sender: Actor, receiver: PlayerState, content: Content): void {
  postChannelMessage({ server: sender.server, player: receiver }, 'sys', messageFrom(sender, content));
}

/** Shows a player the banner of a message that isn't stored. */
export function pushBanner(sender: Actor, receiver: PlayerState, content: Content): void {
  const msg = { ...messageFrom(sender, content), index: 0 };
  sender.server.push(receiver.user_id, 'msg/push_msg', { channel: 'sys', msg }, 'world');
}

/** Adds a message to one of a player's channels, and pushes it if they are online. */
export function postChannelMessage(
  { server, player }: Actor,
  channel: string,
  content: Omit<ChannelMessage, 'index'>,
): void {
  const earlier = messagesIn(player, channel);
  const message = { ...content, index: (earlier.at(-1)?.index ?? 0) + 1 };
  const list = [...earlier, message].slice(-MOST_KEPT);
  player.messages[channel] = list;
  const page = { channel, cur_index: message.index, len: list.length, msg_list: [message] };
  server.push(player.user_id, 'msg/channel_info', page, 'world');
}

function messageFrom(sender: Actor, content: Content): Omit<ChannelMessage, 'index'> {
  return { ...content, ...cardOf(sender), time: toSeconds(sender.server.time.now()) };
}
