import { CHAT_BLOCKED, MESSAGES_NOT_ACCEPTED } from '#config/TextId';
import type { Actor } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import { AcceptType, RewardState, SocialMessageType } from '#social/model/enums';
import type { ChatBody, ChatRecord } from '#social/model/records';
import { areBlocked, profileOf } from '../players/profiles';

declare module '#server/State' {
  interface PlayerState {
    /** Conversations by partner, the oldest message first. Each is stored once, by the player with the lower id. */
    conversations: Record<string, ChatRecord[]>;
    /** The last index that the player has read, for each player with whom they have a conversation. */
    read_marks: Record<string, number>;
  }
}

export const MOST_MESSAGES = 200;

export function conversationOf(a: PlayerState, b: PlayerState): ChatRecord[] {
  const [keeper, partner] = ordered(a, b);
  return Object.hasOwn(keeper.conversations, partner.user_id) ? keeper.conversations[partner.user_id]! : [];
}

/** Stores a private message and pushes it to both players. Refuses the request if the receiver doesn't accept it. */
export function postChat(sender: Actor, receiver: PlayerState, body: ChatBody): ChatRecord {
  const { server, player } = sender;
  requireAccepted(player, receiver, body);
  const earlier = conversationOf(player, receiver);
  const index = (earlier.at(-1)?.index ?? 0) + 1;
  const { avatar, avatar_ext_param, expire_date } = profileOf(sender);
  const chat: ChatRecord = {
    // A copy, so that a dog in the message stays as it is now.
    ...(JSON.parse(JSON.stringify(body)) as ChatBody),
    player_id: player.user_id,
    index,
    timestamp: toSeconds(server.time.now()),
    avatar,
    avatar_ext_param,
    expire_date,
  };
  const [keeper, partner] = ordered(player, receiver);
  const kept = earlier.filter((old) => old.index > index - MOST_MESSAGES || holdsGift(old));
  keeper.conversations[partner.user_id] = [...kept, chat];
  player.read_marks[receiver.user_id] = index;
  receiver.read_marks[player.user_id] ??= 0;
  for (const { user_id } of [player, receiver])
    server.push(user_id, 'profile/new_chat_msg', { ...chat, user_id: receiver.user_id });
  return chat;
}

/** Pushes a message that has been changed in place to both players. */
export function pushChanged({ server, player }: Actor, partner: PlayerState, chat: ChatRecord): void {
  server.push(player.user_id, 'profile/update_chat_msg', { player_id: partner.user_id, msg_list: [chat] });
  server.push(partner.user_id, 'profile/update_chat_msg', { player_id: player.user_id, msg_list: [chat] });
}

function requireAccepted(sender: PlayerState, receiver: PlayerState, body: ChatBody): void {
  if (areBlocked(sender, receiver)) throw new Refused(textReason(CHAT_BLOCKED));
  // A player who has asked for a dog wants the answer, whatever their setting.
  if (body.msg_type === SocialMessageType.PET_MATING && body.msg_meta.type === 'resp') return;
  const { accept_type, follows } = receiver;
  const isFollowed = accept_type === AcceptType.FOLLOWED && follows.includes(sender.user_id);
  if (sender === receiver || !(accept_type === AcceptType.EVERYONE || isFollowed))
    throw new Refused(textReason(MESSAGES_NOT_ACCEPTED));
}

function holdsGift({ msg_type, msg_meta }: ChatRecord): boolean {
  return msg_type === SocialMessageType.REWARD && msg_meta.reward_state === RewardState.OPEN;
}

function ordered(a: PlayerState, b: PlayerState): [PlayerState, PlayerState] {
  return a.user_id < b.user_id ? [a, b] : [b, a];
}
