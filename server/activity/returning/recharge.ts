/*
 * Runs the recharge activity of a returning player. It starts with a long absence or through a
 * launch link, adds up what the player pays, and lets them claim a reward for each step reached.
 * Its state lies in the player's returning record, and endOfReturn sets its time limit. When the
 * return is over, the next catch-up closes the activity and mails what was left unclaimed.
 */
import type { RechargeRecord } from '#activity/returning/wire';
import { externalTextId, RECHARGE_MAIL, REWARD_NOT_CLAIMABLE } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import { claimStep, type RewardTrack, trackStates, unclaimedItems } from '#server/player/rewardTrack';
import { Refused, textReason } from '#server/refusals';
import { postMail } from '#server/social/mail';
import { dayOf, toSeconds } from '#server/time/days';
import { endOfReturn, isWelcome } from './returns';

/** Rewards for what a returning player pays within a week. */
export const recharge: Feature = {
  gates: { recharge_task: true },

  catchUp: (actor) => {
    // An activity that is set but no longer running has outlived its return. Someone back on day
    // 100 has it until day 107 starts, and the first catch-up after that closes it.
    if (actor.player.returning.activity > 0 && !isRunning(actor)) endActivity(actor);
  },

  paid: ({ player }, yuan) => {
    // This also counts while no activity is running, which does no harm to the total because a
    // start sets it back to 0.
    player.returning.paid += yuan;
  },

  handlers: {
    'recharge_activity/query_data': (_, session) =>
      isRunning(session)
        ? { active: 1, ...recordOf(session) }
        : { possible_activities: possibleActivities(session) },

    'recharge_activity/record': ({ activity_id }, session) => {
      if (!possibleActivities(session).includes(activity_id)) throw new Refused('');
      // The claimed list needs no reset: newReturn emptied it, and a return holds at most one
      // activity, since a running one leaves nothing to choose from.
      Object.assign(session.player.returning, { activity: activity_id, paid: 0 });
      return recordOf(session);
    },

    'recharge_activity/get_reward': ({ task_id }, session) => {
      if (!isRunning(session)) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      // A task's position in the table is also its step in the track, so taskIds and trackOf must
      // keep reading the same table in the same order.
      const index = taskIds(session).indexOf(task_id);
      return { task_id, reward_list: claimStep(session, trackOf(session), index) };
    },

    'recharge_activity/recharge_first_show': (_, { server, player }) => {
      player.returning.shown_day = dayOf(server.time.now());
      return {};
    },
  },
};

const isRunning = (actor: Actor): boolean => actor.player.returning.activity > 0 && endOfReturn(actor) > 0;

/** The rewards that the player has earned but not claimed go out by mail. */
function endActivity(actor: Actor): void {
  const { server, player } = actor;
  // The title must be read before the activity is set to 0 below, as its number is the key of the
  // row. That reset happens even with nothing to mail, so the closing runs once.
  const { iTitleID } = server.table('return_player/activity_config')[player.returning.activity]!;
  const reward_list = unclaimedItems(server, trackOf(actor));
  player.returning.activity = 0;
  if (reward_list.length > 0)
    postMail(actor, {
      title: textReason(externalTextId(iTitleID)),
      content: textReason(RECHARGE_MAIL),
      reward_list,
    });
}

/** The activities that a launch link can start: those with a key, for a player who was away for a few days. */
function possibleActivities(actor: Actor): number[] {
  // Someone away for 4 days may choose here. After 8 days away, activity 1 has already begun by
  // itself, so the list is empty.
  if (endOfReturn(actor) === 0 || isRunning(actor) || isWelcome(actor)) return [];
  const rows = Object.entries(actor.server.table('return_player/activity_config'));
  // Table keys are strings, and the check in the record handler compares numbers.
  return rows.filter(([, row]) => row!.cActiveKey).map(([id]) => Number(id));
}

const taskIds = ({ server }: Actor): number[] =>
  Object.keys(server.table('return_player/return_player_task')).map(Number);

function trackOf({ server, player }: Actor): RewardTrack {
  const rows = Object.values(server.table('return_player/return_player_task'));
  // The claimed list is the player's own array, not a copy, so a change made through the track
  // changes the player.
  return {
    steps: rows.map((row) => ({ needed: row!.iChargeValue, reward: row!.iRewardID })),
    count: player.returning.paid,
    claimed: player.returning.claimed,
  };
}

function recordOf(actor: Actor): RechargeRecord {
  const { server, player } = actor;
  const { activity, paid, shown_day } = player.returning;
  const states = trackStates(trackOf(actor));
  return {
    activity_id: activity,
    end_time: toSeconds(endOfReturn(actor)),
    recharge_value: paid,
    task_list: taskIds(actor).map((task_id, i) => ({ task_id, state: states[i]! })),
    is_day_first: Number(shown_day !== dayOf(server.time.now())),
  };
}
