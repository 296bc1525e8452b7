/*
 * Reads and posts to one shared chat log kept in the world state. Every posting handler first
 * builds a complete message body, with the text, share or pet checked on the way, and then hands
 * it to `say`. That function applies the player's cooldown and passes the body on to
 * `postWorldMessage`. A body that is refused therefore never starts the cooldown.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { CHANNEL_NOT_JOINED, NO_PET, TOO_MANY_MESSAGES } from '#config/TextId';
import { text, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { amountOf, pay } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { SocialMessageType as Type } from '#social/model/enums';
import type { WorldBody, WorldMessage } from '#social/model/records';
import { dogOf } from '../../dogs/kennel/dogs';
import { recruitment } from '../../family/recruiting';
import { wantedText } from '../wanted';
import { bubbleOf, writtenShare, writtenText } from '../written';
import { MOST_WORLD_MESSAGES, postWorldMessage, WORLD_CHANNEL } from './channel';

declare module '#server/State' {
  interface PlayerState {
    /** When the player last wrote to the world chat, in milliseconds. */
    world_chat_time: number;
  }
}

/** The world chat. */
export const worldChat: Feature = {
  newWorld: () => ({ world_chat: [] }),
  newPlayer: () => ({ world_chat_time: 0 }),

  handlers: {
    'msg/register_world_channel': () => ({ channel_id: WORLD_CHANNEL }),

    'msg/get_world_chat_msg': ({ index, len }, { server }) => {
      // An index of -1 asks for the newest messages: infinity lets every message through the
      // filter below. Otherwise, with messages 1 to 60, index 40 and len 10 give 31 to 40, because
      // the slice counts from the end.
      const newest = whole(index, -1) === -1 ? Number.POSITIVE_INFINITY : index;
      const msg_list = server.state.world.world_chat
        .filter(({ msg_index }) => msg_index <= newest)
        .slice(-whole(len, 1, MOST_WORLD_MESSAGES));
      // An empty page has no first or last message, so both ends of the range become 0.
      const range = { min_index: msg_list[0]?.msg_index ?? 0, max_index: msg_list.at(-1)?.msg_index ?? 0 };
      const channel_name = WORLD_CHANNEL;
      return { channel_name, channel_chat_data: { channel_name, ...range, msg_list } };
    },

    'msg/send_world_msg': ({ channel_name = WORLD_CHANNEL, msg_type, msg_meta }, session) => {
      if (channel_name !== WORLD_CHANNEL) throw new Refused(textReason(CHANNEL_NOT_JOINED));
      return { msg: say(session, bodyOf(session, msg_type, msg_meta ?? {})) };
    },

    'msg/send_sys_text': ({ type, params }, session) => {
      const msg_meta = { text: wantedText(type, params?.item_id), ...bubbleOf(session) };
      return { msg: say(session, { msg_type: Type.TEXT, msg_meta }) };
    },

    'breed_pet/showoff_pet': (key, session) => {
      say(session, { msg_type: Type.PET_SHOWOFF, msg_meta: { pet_info: dogOf(session.player, key) } });
      return {};
    },
  },
};

function say(talker: Actor, body: WorldBody): WorldMessage {
  const { server, player } = talker;
  const now = server.time.now();
  // The constant is in seconds and the clock in milliseconds. With a gap of 5, a message at 10,000
  // blocks others until 15,000, when the next one passes. A refused attempt leaves the stored time
  // alone, so retrying doesn't lengthen the wait.
  if (now - player.world_chat_time < constant(server, 'WORLD_CHAT_MSG_TIME_GAP', 0) * 1000)
    throw new Refused(textReason(TOO_MANY_MESSAGES));
  player.world_chat_time = now;
  return postWorldMessage(talker, body);
}

function bodyOf(
  talker: Actor,
  msg_type: Type,
  meta: { text?: unknown; pet_id?: unknown; title?: unknown },
): WorldBody {
  // Kinds that don't use `meta.text` must return before it is checked below. A `DAUT_PET` message
  // has two forms: with a `pet_id` it shows a pet, without one it is a plain text.
  if (msg_type === Type.FAMILY_RECRUIT) return recruitment(talker);
  if (msg_type === Type.SHARE) return { msg_type, msg_meta: writtenShare(talker, meta) };
  if (msg_type === Type.DAUT_PET && meta.pet_id !== undefined)
    return patInvitation(talker, text(meta.pet_id));
  const written = writtenText(meta.text, constant(talker.server, 'WORLD_CHAT_MSG_MAX_WORD', 30));
  if (msg_type === Type.DAUT_PET) return { msg_type, msg_meta: { text: written } };
  if (msg_type !== Type.TEXT) throw wrongFormat();
  // A trumpet is spent only here, after the text has passed its checks and every other type has
  // been ruled out.
  return { msg_type, msg_meta: { text: written, ...bubbleOf(talker), roll_screen: useTrumpet(talker) } };
}

function patInvitation({ player }: Actor, pet_id: string): WorldBody {
  // The pet is looked up among the sender's own, and its name and level come from the server's
  // state, so a client can supply nothing but the id.
  const pet = Object.values(player.pets).find((pet) => pet?.petId === pet_id);
  if (!pet || pet.petStatus <= 0) throw new Refused(textReason(NO_PET));
  const { petId, petName, level } = pet;
  return { msg_type: Type.DAUT_PET, msg_meta: { pet_info: { petId, petName, level } } };
}

/** A trumpet, if the player has one, also puts their text on everyone's scrolling banner. */
function useTrumpet({ server, player }: Actor): boolean {
  const hasOne = amountOf(server, player, T.TRUMPET_ITEM) > 0;
  if (hasOne) pay(server, player, [{ type: T.TRUMPET_ITEM, amount: 1 }]);
  return hasOne;
}
