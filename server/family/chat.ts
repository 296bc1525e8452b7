/*
 * Serves a family's chat: reading it page by page, writing to it and counting what is unread. The
 * messages belong to the family, while each player keeps only a read position and the time of
 * their last message. A written message passes the interval check, then bodyOf, and only then
 * postToFamily, which gives it the index that readers and answers refer to.
 */
import { TOO_MANY_MESSAGES } from '#config/TextId';
import { FamilyRet } from '#family/enums';
import { countsAsUnread } from '#family/rules';
import type { FamilyMessageBody } from '#family/wire';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { wrongFormat } from '#server/refusals';
import { SocialMessageType as Type } from '#social/model/enums';
import { wantedText } from '../social/wanted';
import { bubbleOf, writtenText } from '../social/written';
import { requireMember } from './authority';
import { familyOf, refused } from './families';
import { answerInFamily } from './life';
import { MOST_FAMILY_MESSAGES, messagesOf, postToFamily, readable } from './messages';

declare module '#server/State' {
  interface PlayerState {
    /** Up to which message the player has read their family's chat, and when they last wrote to it, in milliseconds. */
    family_chat: { family_id: string; read_index: number; sent: number };
  }
}

/** The family's chat. */
export const familyChat: Feature = {
  newWorld: () => ({ family_chats: {} }),
  newPlayer: () => ({ family_chat: { family_id: '', read_index: 0, sent: 0 } }),

  handlers: {
    'family/get_family_msg': ({ index, len }, session) => {
      const { family } = requireMember(session);
      // An index of -1 asks for the newest messages, and any other is the last one wanted.
      const newest = whole(index, -1) === -1 ? Number.POSITIVE_INFINITY : index;
      // An index of 40 with a len of 10 gives the last 10 messages up to 40. The len is at least
      // 1, because slice(-0) would return the whole list.
      const msg_list = messagesOf(session.server, family)
        .filter(({ msg_index }) => msg_index <= newest)
        .slice(-whole(len, 1, MOST_FAMILY_MESSAGES))
        .map((message) => readable(session.server, family, message));
      return {
        min_index: msg_list[0]?.msg_index ?? 0,
        max_index: msg_list.at(-1)?.msg_index ?? 0,
        msg_list,
      };
    },

    'family/send_family_msg': ({ msg_type, msg_meta }, session) => {
      const { server, player } = session;
      const { family } = requireMember(session);
      const now = server.time.now();
      if (now - player.family_chat.sent < constant(server, 'FAMILY_SEND_MSG_INTERVAL', 5) * 1000)
        throw refused(FamilyRet.FAMILY_MSG_FREQUENT, TOO_MANY_MESSAGES);
      // The body is checked before the time is noted, so a message that is refused doesn't make
      // the player wait for the next try.
      const body = bodyOf(session, msg_type, msg_meta ?? {});
      player.family_chat.sent = now;
      const msg = postToFamily(server, family, player, body);
      // Comes after posting, as the answer needs the index of the new message.
      answerInFamily(session, family, msg.msg_index);
      return { msg };
    },

    'family/update_family_read_index': ({ read_index }, session) => {
      const { family } = requireMember(session);
      const { player } = session;
      // The position never moves back within a family: after 12, a late request with 9 leaves it
      // at 12. In another family readIndexOf starts from 0.
      const read = Math.max(whole(read_index), readIndexOf(session));
      player.family_chat = { ...player.family_chat, family_id: family.id, read_index: read };
      return {};
    },

    'family/unread_info': (_, session) => {
      const { family } = requireMember(session);
      const read = readIndexOf(session);
      // A player's own messages don't count, even if their position is still before them.
      const unread = messagesOf(session.server, family).filter(
        (message) =>
          message.msg_index > read && message.user_id !== session.player.user_id && countsAsUnread(message),
      );
      return { count: unread.length };
    },
  },
};

/** Each family counts its messages from 1, so what was read elsewhere doesn't count. */
function readIndexOf(actor: Actor): number {
  const { family_id, read_index } = actor.player.family_chat;
  return family_id === familyOf(actor)?.id ? read_index : 0;
}

/** What members may write. All other messages are the server's. */
function bodyOf(actor: Actor, msg_type: Type, meta: object): FamilyMessageBody {
  // Whatever kind was sent, the message is stored as text. Only the words and the bubble go into
  // it, so other fields of the client's meta are dropped.
  const text = textOf(actor, msg_type, meta as Record<string, unknown>);
  return { msg_type: Type.TEXT, msg_meta: { text, ...bubbleOf(actor) } };
}

function textOf(
  { server }: Actor,
  msg_type: Type,
  { text, render_type, item_id }: Record<string, unknown>,
): string {
  if (msg_type === Type.TEXT) return writtenText(text, constant(server, 'FAMILY_MSG_MAX_LEN', 30));
  // Besides plain text, a member may ask for one of these two items. The client names the item,
  // and wantedText makes the words.
  const isWanted = render_type === 'lucky_bag' || render_type === 'puzzle_fragment';
  if (msg_type !== Type.RENDER_MSG || !isWanted) throw wrongFormat();
  return wantedText(render_type, item_id);
}
