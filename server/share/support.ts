/*
 * Takes questions to customer service and gives each a stock answer once its waiting time is over.
 * No timer runs: the first catchUp after that time fills in the answer and marks it as new, which
 * lights the red point until the questions are fetched. Questions and answers are also posted to
 * the service channel as chat messages.
 */
import { text } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { postChannelMessage } from '#server/social/messages/post';
import { toSeconds } from '#server/time/days';
import { type Question, SERVICE_CHANNEL } from '#share/support/wire';

declare module '#server/State' {
  interface PlayerState {
    /** The questions to customer service, the newest last. */
    questions: Question[];
  }
}

const TEXT = { answer: 63300009, tooMany: 63300010 } as const;
const ANSWER_SECONDS = 120;
const MOST_OPEN = 3;
const MOST_KEPT = 30;
/**
 * The profile fields of a service chat message. postToChat replaces the player_id, so that a
 * question carries its asker's.
 */
const SERVICE = { player_id: SERVICE_CHANNEL, name: '', icon: '', gender: 0, star: 0, month_card_lv: 0 };

/** Customer service. No person works here: every question gets the same answer after two minutes. */
export const support: Feature = {
  newPlayer: () => ({ questions: [] }),

  catchUp: (actor) => {
    const now = toSeconds(actor.server.time.now());
    for (const question of actor.player.questions) {
      // The answer is dated when it was due, not when it was made. A question from second 1000
      // that is caught up at 1300 gets a chat message dated 1120.
      const time = question.timestamp + ANSWER_SECONDS;
      if (question.answer || time > now) continue;
      // Once filled in, the answer keeps later catch-ups from posting it again.
      Object.assign(question, { answer: textReason(TEXT.answer), new: 1 });
      postToChat(actor, SERVICE_CHANNEL, question.answer, time);
    }
  },

  handlers: {
    'customer_service/get_questions': (_, { player }) => {
      // Copied before the marks are cleared; otherwise the reply would show no answer as new.
      const questions_list = player.questions.map((question) => ({ ...question }));
      for (const question of player.questions) question.new = 0;
      return { questions_list };
    },

    'customer_service/ask_question': ({ title, ask }, session) => {
      const { server, player } = session;
      text(title, constant(server, 'CUSTOMER_TITLE_MAX_LEN', 100));
      text(ask, constant(server, 'CUSTOMER_CONTENT_MAX_LEN', 1000));
      if (!title || !ask) throw wrongFormat();
      // Only unanswered questions count, so a fourth has to wait until one of three is answered.
      if (player.questions.filter(({ answer }) => !answer).length >= MOST_OPEN)
        throw new Refused(textReason(TEXT.tooMany));
      const timestamp = toSeconds(server.time.now());
      const question = { title, question: ask, answer: '', timestamp, new: 0 };
      // Questions are answered oldest first and at most three are open, so the one dropped beyond
      // 30 has its answer.
      player.questions = [...player.questions, question].slice(-MOST_KEPT);
      postToChat(session, player.user_id, ask, timestamp);
      return { title, ask, timestamp };
    },

    'customer_service/get_red_point': (_, { player }) => ({
      show: player.questions.some((one) => one.new !== 0),
    }),
  },
};

function postToChat(actor: Actor, player_id: string, msg: string, time: number): void {
  postChannelMessage(actor, SERVICE_CHANNEL, { ...SERVICE, player_id, type: 'text', msg, time });
}
