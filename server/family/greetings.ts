import { GREETED_TOO_SOON, NO_GREETING_LEFT } from '#config/TextId';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { dayOf, SECOND } from '#server/time/days';
import { requireMember } from './authority';

declare module '#server/State' {
  interface PlayerState {
    /** How often the player has greeted their family on the day of `time`, which is the last greeting in seconds. */
    family_greetings: { count: number; time: number };
  }
}

/** A few greetings a day. The client sends each as an emotion to the family's chat. */
export const greetings: Feature = {
  newPlayer: () => ({ family_greetings: { count: 0, time: 0 } }),

  handlers: {
    'family/sign_in': (_, session) => {
      const { server, player } = session;
      requireMember(session);
      const now = Math.floor(server.time.now() / SECOND);
      const { count, time } = today(session);
      if (count >= constant(server, 'FAMILY_SIGNIN_USER_MAX_CNT', 3))
        throw refusal(session, NO_GREETING_LEFT);
      if (now - time < constant(server, 'FAMILY_SIGNIN_INTERVAL', 3600))
        throw refusal(session, GREETED_TOO_SOON);
      player.family_greetings = { count: count + 1, time: now };
      // The emotion may follow at once, even if the player has just written something.
      player.family_chat.sent = 0;
      return greetingsOf(session);
    },
  },
};

function today({ server, player }: Actor): { count: number; time: number } {
  const { count, time } = player.family_greetings;
  return { count: dayOf(time * SECOND) === dayOf(server.time.now()) ? count : 0, time };
}

/** The client keeps its own count of the greetings, and corrects it with each reply. */
function greetingsOf(actor: Actor) {
  const { count, time } = today(actor);
  return { signin_cnt: count, last_signin_time: time };
}

function refusal(actor: Actor, text: typeof GREETED_TOO_SOON | typeof NO_GREETING_LEFT): Refused {
  return new Refused(textReason(text), greetingsOf(actor));
}
