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
  const earlier = receiver.messages.sys ?? [];
  const index = (earlier.at(-1)?.index ?? 0) + 1;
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
  const message = { ...content, ...from, index, time: toSeconds(server.time.now()) };
  const sys = [...earlier, message].slice(-MOST_KEPT);
  receiver.messages.sys = sys;
  const page = { channel: 'sys', cur_index: index, len: sys.length, msg_list: [message] };
  server.push(receiver.user_id, 'msg/channel_info', page, 'world');
}
