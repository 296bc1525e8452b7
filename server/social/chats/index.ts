/*
 * Serves private chats: the list of conversations, pages of messages, sending, and how far a
 * player has read. Messages are stored by postChat and read back through conversationOf, and gifts
 * add handlers of their own. The read marks also serve as the list of a player's partners, since
 * postChat makes one for both sides with the first message.
 */
import { DOG_SUMMARY } from '#config/TextId';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { textReason, wrongFormat } from '#server/refusals';
import { SocialMessageType } from '#social/model/enums';
import type { ChatBody } from '#social/model/records';
import { dogOf } from '../../dogs/kennel/dogs';
import { answerLater } from '../chatter';
import { entryOf } from '../players/entryOf';
import { playerNamed } from '../players/profiles';
import { bubbleOf, writtenShare, writtenText } from '../written';
import { conversationOf, MOST_MESSAGES, postChat } from './conversations';
import { giftHandlers } from './gifts';

/** Private chats. A message's `content` is also what the list of conversations shows for it. */
export const chats: Feature = {
  newPlayer: () => ({ conversations: {}, read_marks: {} }),

  handlers: {
    ...giftHandlers,

    'profile/get_chat_snapshots': (_, session) => ({
      snapshots: Object.entries(session.player.read_marks).flatMap(([player_id, read_index]) => {
        const partner = session.server.state.player(player_id);
        const last = partner && conversationOf(session.player, partner).at(-1);
        // A partner who can't be found, or a conversation without messages, drops out of the list.
        if (!partner || !last) return [];
        const { content: latest_msg = '', timestamp: latest_timestamp, index: latest_index } = last;
        // The history count is the latest index, not the number of stored messages. After 250
        // messages it says 250, though older ones have been dropped.
        const marks = { msg_history_cnt: latest_index, read_index, latest_index };
        return { ...entryOf(session, partner), latest_msg, latest_timestamp, ...marks };
      }),
    }),

    'profile/get_chat_msg': ({ player_id, index, count }, session) => {
      // An index of -1 asks for the newest messages, so no upper bound applies.
      const newest = whole(index, -1) === -1 ? Number.POSITIVE_INFINITY : index;
      // Takes the last `count` messages up to the index: with index 50 and count 20, those from 31
      // to 50. Old open gifts outlive their neighbours, so indexes can have gaps.
      const chats = conversationOf(session.player, playerNamed(session, player_id))
        .filter((chat) => chat.index <= newest)
        .slice(-whole(count, 1, MOST_MESSAGES));
      // Indexes start at 1, so 0 at both ends means an empty page.
      return { player_id, chats, min_index: chats[0]?.index ?? 0, max_index: chats.at(-1)?.index ?? 0 };
    },

    'profile/send_chat_msg': ({ player_id, msg_type, content, msg_meta }, session) => {
      const receiver = playerNamed(session, player_id);
      // The body is checked before anything is stored or pushed. The index then tells answerLater
      // which message is meant.
      const chat = postChat(session, receiver, bodyOf(session, msg_type, content, msg_meta));
      answerLater(session, receiver, chat.index);
      return chat;
    },

    'profile/update_read_index': ({ player_id, read_index }, session) => {
      const { player } = session;
      const last = conversationOf(player, playerNamed(session, player_id)).at(-1);
      if (!last) return { player_id, read_index: 0 };
      // The mark neither goes back nor passes the last message. With a mark of 5 and a last index
      // of 12, a request for 20 gives 12 and one for 3 leaves 5.
      const mark = Math.max(player.read_marks[player_id] ?? 0, Math.min(whole(read_index), last.index));
      player.read_marks[player_id] = mark;
      return { player_id, read_index: mark };
    },

    'breed_pet/showoff_to_player': ({ player_id, ...key }, session) => {
      const { player } = session;
      // The dog is looked up among the sender's own by the rest of the request, so the client
      // doesn't supply its details.
      postChat(session, playerNamed(session, player_id), {
        msg_type: SocialMessageType.PET_SHOWOFF,
        content: textReason(DOG_SUMMARY),
        msg_meta: { owner_id: player.user_id, pet_info: dogOf(player, key) },
      });
      return {};
    },
  },
};

/** Players write texts and shares. Every other kind of message is made by the server. */
function bodyOf(sender: Actor, msg_type: SocialMessageType, content: unknown, meta: unknown): ChatBody {
  if (msg_type === SocialMessageType.TEXT) {
    const limit = constant(sender.server, 'CHAT_MAX_WORDS', 30);
    return { msg_type, content: writtenText(content, limit), msg_meta: bubbleOf(sender) };
  }
  // A reward sent this way would hold an item that nobody had paid for; gifts go through postGift
  // instead.
  if (msg_type !== SocialMessageType.SHARE) throw wrongFormat();
  const msg_meta = writtenShare(sender, meta);
  // The title doubles as the content, so the list of conversations has something to show for a
  // share.
  return { msg_type, content: msg_meta.title, msg_meta };
}
