/*
 * Offers daily tasks, and gifts for the activity points that claimed tasks add up to. On each
 * catch-up a new day replaces the record, and `startCounting` notes the totals; after the request,
 * `countRequest` adds the difference to `counts`. `tasksOf` derives each task's state from those
 * counts, and `giftsOf` feeds the points from claimed tasks into a reward track.
 */
import type { DailyCount, DailyTask } from '#activity/bonus/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import type { Flag } from '#server/gates/ladder';
import { give } from '#server/player/inventory';
import { claimStep, type RewardTrack, trackStates } from '#server/player/rewardTrack';
import { Refused, textReason } from '#server/refusals';
import { dayOf } from '#server/time/days';
import { countRequest, startCounting } from './counts';

declare module '#server/State' {
  interface PlayerState {
    daily_tasks: {
      day: number;
      counts: Record<DailyCount, number>;
      /** The keys of the claimed tasks, and the indexes of the claimed gifts. */
      claimed: number[];
      /**
       * Also sent to the client as `reward_record`.
       */
      gifts: number[];
      /** Whether they have had the big reward for finishing all tasks. */
      all_done: boolean;
    };
  }
}

const { NOT_REACHED, READY, CLAIMED } = CLAIM_STATE;

const newDay = (day: number) => ({
  day,
  counts: { wheels: 0, strength: 0, earned: 0, spent: 0, dogs: 0, food: 0, inspiration: 0 },
  claimed: [],
  gifts: [],
  all_done: false,
});

/** The day's tasks, and the gifts for the activity points that they bring. */
export const dailyTasks: Feature = {
  newPlayer: () => ({ daily_tasks: newDay(0) }),

  gates: { bonus: true },

  badges: {
    [RedPointType.DailyTask]: (actor) =>
      isOpen(actor, 'bonus') &&
      (tasksOf(actor).some(({ state }) => state === READY) || trackStates(giftsOf(actor)).includes(READY)),
  },

  catchUp: (actor) => {
    const day = dayOf(actor.server.time.now());
    // The whole record is replaced, so rewards and gifts that weren't claimed are lost. This comes
    // before the counting, so that the request which opens a day counts towards it.
    if (actor.player.daily_tasks.day !== day) actor.player.daily_tasks = newDay(day);
    startCounting(actor.player);
  },

  afterRequest: ({ player }) => countRequest(player, player.daily_tasks.counts),

  handlers: {
    'daily/query_task': (_, session) => ({ task: tasksOf(session) }),

    'daily/get_reward': ({ index }, session) => {
      const { server, player } = session;
      // The client names a task by its table position, but the claim is stored under the task's
      // key.
      const task = tasksOf(session).find((one) => one.index === index && one.state === READY);
      if (!task) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      player.daily_tasks.claimed.push(task.achieve_id);
      const reward_list = give(server, player, task.reward);
      const reply = { task: { ...task, state: CLAIMED }, reward_list };
      // More stars may open another task afterwards.
      if (player.daily_tasks.all_done || tasksOf(session).some(({ state }) => state !== CLAIMED))
        return reply;
      // Set for the rest of the day, so that a task which opens and is claimed later can't bring
      // the big reward twice. Tasks behind closed gates are not in the list and don't hold it
      // back.
      player.daily_tasks.all_done = true;
      return { ...reply, big_reward_list: give(server, player, constant(server, 'BIG_REWARD', 0)) };
    },

    'liveness/query_liveness': (_, session) => ({
      liveness: livenessOf(session),
      reward_record: session.player.daily_tasks.gifts,
    }),

    'liveness/get_liveness_progress_reward': ({ index }, session) => {
      const reward_list = claimStep(session, giftsOf(session), index);
      return { reward_record: session.player.daily_tasks.gifts, reward_list };
    },
  },
};

/** The tasks that the player's stars have opened. */
function tasksOf(actor: Actor): DailyTask[] {
  const { server, player } = actor;
  const { counts, claimed } = player.daily_tasks;
  const rows = Object.entries(server.table('daily/task')).map(([id, row]) => ({ id: Number(id), ...row! }));
  // `index` is the position among all rows, so tasks left out here leave a gap and don't shift the
  // others.
  return rows.flatMap(({ id, cCount, cGate, iReward }, index) => {
    const isClaimed = claimed.includes(id);
    // A claimed task stays in the list whatever its gate says.
    if (!isClaimed && cGate && !isOpen(actor, cGate as Flag)) return [];
    const threshold = server.table('achieve/content')[id]!.iThreshold;
    // Capped for display: 12 wheels against a threshold of 10 show as 10, and the task is ready.
    const cnt = Math.min(threshold, counts[cCount]);
    const state = isClaimed ? CLAIMED : cnt < threshold ? NOT_REACHED : READY;
    return [{ index, achieve_id: id, cnt, threshold, reward: iReward, state }];
  });
}

/**
 * Points are derived from the claimed tasks and not stored. A claimed key that is no longer in the
 * table adds 0.
 */
const livenessOf = ({ server, player }: Actor): number =>
  player.daily_tasks.claimed.reduce((sum, id) => sum + (server.table('daily/task')[id]?.iLiveness ?? 0), 0);

/**
 * `claimed` is the saved array itself, so a claim that is added to it becomes part of the player's
 * state.
 */
function giftsOf(actor: Actor): RewardTrack {
  const rows = actor.server.table('liveness/progress_reward');
  return {
    steps: rows.map(({ iDailyActiveScore: needed, iAwardID: reward }) => ({ needed, reward })),
    count: livenessOf(actor),
    claimed: actor.player.daily_tasks.gifts,
  };
}
