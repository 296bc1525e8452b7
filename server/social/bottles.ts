/*
 * Sends a written message to a named player or, without a name, to one picked at random from the
 * others. The time of the last bottle is kept with the player and limits how soon the next may
 * follow.
 */
import { BOTTLE_TOO_SOON, BOTTLE_UNDELIVERABLE } from '#config/TextId';
import { constant } from '#server/constant';
import type { Feature } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { MsgType } from '#social/model/enums';
import { postSystemMessage } from './messages/post';
import { othersThan } from './players/profiles';
import { writtenText } from './written';

declare module '#server/State' {
  interface PlayerState {
    /** When the player last sent a bottle, in milliseconds. */
    bottle_time: number;
  }
}

/** Messages in a bottle, to one player or to anyone. They arrive as system messages. */
export const bottles: Feature = {
  newPlayer: () => ({ bottle_time: 0 }),

  handlers: {
    'msg/send_bottle_msg': ({ playerId, msg }, session) => {
      const { server, player } = session;
      const written = writtenText(msg, constant(server, 'BOTTLE_MSG_MAX_LEN', 11));
      const now = server.time.now();
      // The limit is in seconds, the clock in milliseconds. With a limit of 60, a bottle after
      // 59,999 ms is refused and one after 60,000 ms passes.
      if (now - player.bottle_time < constant(server, 'BOTTLE_MSG_FREQUENCY_LIMIT', 0) * 1000)
        throw new Refused(textReason(BOTTLE_TOO_SOON));
      const candidates = othersThan(server, player).filter(
        ({ user_id }) => !playerId || user_id === playerId,
      );
      if (candidates.length === 0) throw new Refused(textReason(BOTTLE_UNDELIVERABLE));
      // Set after the checks, so a refused bottle doesn't start a new wait.
      player.bottle_time = now;
      postSystemMessage(session, server.random.pick(candidates), { type: MsgType.bottle_msg, msg: written });
      return {};
    },
  },
};
