/*
 * Hands out a reward for each of seven opened days, round after round. Requests open at most one
 * day per calendar day, and daysOf derives the state of all seven from the opened count and the
 * claimed list; the badge, the query and the claim all rely on it. Once all seven are claimed, the
 * player can start the next round, which adds a dog and clears both. The dog added last decides
 * which rewards apply.
 */
import { dogChoices, itemsOfDay, NextRound, RoundDog, type SevenDay } from '#activity/sevenDays/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { RedPointType } from '#hud/badges/enums';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { rewardItems } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { dayOf } from '#server/time/days';
import { givePrizes } from '../givePrizes';

declare module '#server/State' {
  interface PlayerState {
    seven_days: {
      /** The dog of each round, up to the current one. */
      dogs: RoundDog[];
      /** How many days of the round have been opened, and on which day the last one was. */
      opened: number;
      last_day: number;
      claimed: number[];
    };
  }
}

const DAYS = [1, 2, 3, 4, 5, 6, 7];
const ROUNDS = 4;

/** A reward for each of seven days with a login, in up to four rounds with different dogs. */
export const sevenDays: Feature = {
  newPlayer: () => ({ seven_days: { dogs: [RoundDog.SHIBA], opened: 0, last_day: 0, claimed: [] } }),

  // Not in `catchUp`, which also runs when others deal with a player who is away.
  afterRequest: openDay,

  gates: {
    // The gate stays open between rounds, even with all seven days claimed, and closes when the
    // fourth round is finished.
    seven_day: ({ player }) => player.seven_days.dogs.length < ROUNDS || !isFinished(player.seven_days),
  },
  badges: {
    [RedPointType.SevenDay]: (actor) => daysOf(actor).some(({ state }) => state === CLAIM_STATE.READY),
  },

  handlers: {
    '7d/sevenday_get_reward_state': (_, session) => {
      // The hook above runs only after a request, too late for this reply: the first query of a
      // day would still show the new day as not reached. Opening twice is harmless, since last_day
      // stops the second.
      openDay(session);
      const { dogs } = session.player.seven_days;
      return { reward_lst: daysOf(session), round_count: dogs.length, pet_types: dogs };
    },

    '7d/sevenday_get_reward': ({ day }, session) => {
      // The day is held to 1 through 7 and the list starts at 0, so day 3 is read from index 2.
      const { day_num, reward_id, state } = daysOf(session)[whole(day, 1, DAYS.length) - 1]!;
      if (state !== CLAIM_STATE.READY) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      session.player.seven_days.claimed.push(day_num);
      const { dogs } = session.player.seven_days;
      const items = itemsOfDay(day_num, dogs, rewardItems(session.server, reward_id));
      return { day_num, reward: givePrizes(session, items, day_num === DAYS.length ? Grade.S : Grade.B) };
    },

    'repeat_7d/sevenday_start_next': ({ pet_type }, { server, player }) => {
      const { seven_days: progress } = player;
      if (!isFinished(progress)) return { ret_code: NextRound.UNCLAIMED_DAYS };
      const isOpen = server.table('module_switch/switch_info_simple').REPEAT_SEVEN_REWARD_OPEN === 1;
      if (!isOpen || progress.dogs.length === ROUNDS) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      const choices = dogChoices(progress.dogs);
      const dog = Number(text(pet_type));
      // With no dogs left to choose from, the one sent is ignored and the round gets the mystery
      // dog. Text that is no number becomes NaN, which no list of choices matches.
      if (choices.length > 0 && !choices.includes(dog)) throw wrongFormat();
      // The last_day is kept on purpose of the one-a-day rule. If day 7 was opened today, day 1 of
      // the new round opens tomorrow at the earliest; if it was opened on an earlier day, day 1
      // can open today.
      Object.assign(progress, {
        dogs: [...progress.dogs, choices.length > 0 ? dog : RoundDog.MYSTERY],
        opened: 0,
        claimed: [],
      });
      return { ret_code: NextRound.STARTED };
    },
  },
};

/**
 * Only the count is compared, so a day must never be listed twice. The claim handler ensures this
 * by accepting only days that are READY.
 */
const isFinished = ({ claimed }: { claimed: number[] }): boolean => claimed.length === DAYS.length;

function openDay({ server, player }: Actor): void {
  const { seven_days: progress } = player;
  const today = dayOf(server.time.now());
  const isComplete = progress.opened === DAYS.length;
  // Days need not be consecutive: requests on days 100, 101 and 105 open the first, second and
  // third. A missed day delays the round but loses nothing.
  if (starsReached(player) < LADDER.seven_day || progress.last_day === today || isComplete) return;
  progress.opened++;
  progress.last_day = today;
}

function daysOf({ server, player }: Actor): SevenDay[] {
  const { dogs, opened, claimed } = player.seven_days;
  const rewards = server.table('seven_days/rewards')[dogs.at(-1)!]!;
  return DAYS.map((day_num) => {
    // With 3 days opened and day 1 claimed, days 2 and 3 are READY and days 4 to 7 NOT_REACHED. An
    // opened day stays claimable until it is claimed.
    const state = day_num > opened ? CLAIM_STATE.NOT_REACHED : CLAIM_STATE.READY;
    return {
      day_num,
      reward_id: rewards[day_num - 1]!,
      state: claimed.includes(day_num) ? CLAIM_STATE.CLAIMED : state,
    };
  });
}
