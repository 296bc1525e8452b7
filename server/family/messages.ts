import type { TextId } from '#config/TextId';
import { FamilyPost } from '#family/enums';
import type { FamilyMessage, FamilyMessageBody } from '#family/wire';
import type { GameServer } from '#server/GameServer';
import { textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import { SocialMessageType as Type } from '#social/model/enums';
import { type Family, memberOf } from './families';
import { memberInfo } from './records';

declare module '#server/State' {
  interface WorldState {
    /** Each family's recent messages by its id, the oldest first. */
    family_chats: Record<number, StoredMessage[]>;
  }
}

/** A message without its sender's profile, which readers get as it is when they read it. */
type StoredMessage = FamilyMessageBody & { msg_index: number; timestamp: number; user_id: string };

export const MOST_FAMILY_MESSAGES = 50;

export function messagesOf({ state }: GameServer, { id }: Family): StoredMessage[] {
  return state.world.family_chats[Number(id)] ?? [];
}

/** Stores a message in a member's name and pushes it to the family. It checks nothing. */
export function postToFamily(
  server: GameServer,
  family: Family,
  { user_id }: PlayerState,
  body: FamilyMessageBody,
): FamilyMessage {
  const earlier = messagesOf(server, family);
  const stored: StoredMessage = {
    ...body,
    msg_index: (earlier.at(-1)?.msg_index ?? 0) + 1,
    timestamp: toSeconds(server.time.now()),
    user_id,
  };
  family.chat_time = stored.timestamp;
  server.state.world.family_chats[Number(family.id)] = [...earlier, stored].slice(-MOST_FAMILY_MESSAGES);
  const message = readable(server, family, stored);
  for (const member of family.members) {
    server.push(member.user_id, 'family/new_msg', { new_msg: [message] });
  }
  return message;
}

/** Reports in the chat what has become of a member. */
export function announce(server: GameServer, family: Family, about: PlayerState, text: TextId): void {
  const msg_meta = { text: textReason(text, { name: about.name }) };
  postToFamily(server, family, about, { msg_type: Type.FAMILY_SYS, msg_meta });
}

export function readable(
  server: GameServer,
  family: Family,
  { user_id, ...message }: StoredMessage,
): FamilyMessage {
  const sender = server.state.player(user_id)!;
  const member = memberOf(family, sender) ?? { user_id, post: FamilyPost.MEMBER, join_time: 0 };
  return { ...message, talker_info: memberInfo(server, member) };
}
