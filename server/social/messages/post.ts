import type { ChannelMessage } from '#player/records/Messages';
import type { Actor } from '#server/Feature';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import type {} from '#social/channels/pushes';
import { profileOf } from '../players/profiles';

const MOST_KEPT = 100;

/** Tells a player what the sender has done: stores a system message, and shows its banner if they are online. */
export function postSystemMessage(
  sender: Actor,
  receiver: PlayerState,
  content: Pick<ChannelMessage, 'type' | 'msg' | 'reward'>,
): void {
  const { server, player } = sender;
  const { name, icon, gender, star, month_card_lv, avatar, avatar_ext_param } = profileOf(sender);
  const from = {
    player_id: player.user_id,
    name,
    icon,
    gender,
    star,
    month_card_lv,
    avatar,
    avatar_ext_param,
  };
  const message = { ...content, ...from, time: toSeconds(server.time.now()) };
  postChannelMessage({ server, player: receiver }, 'sys', message);
}

/** Adds a message to one of a player's channels, and pushes it if they are online. */
export function postChannelMessage(
  { server, player }: Actor,
  channel: string,
  content: Omit<ChannelMessage, 'index'>,
): void {
  const earlier = player.messages[channel] ?? [];
  const message = { ...content, index: (earlier.at(-1)?.index ?? 0) + 1 };
  const list = [...earlier, message].slice(-MOST_KEPT);
  player.messages[channel] = list;
  const page = { channel, cur_index: message.index, len: list.length, msg_list: [message] };
  server.push(player.user_id, 'msg/channel_info', page, 'world');
}
