/*
 * Unlocks reward boxes by how far the main level has moved since the day began. `catchUp` stores
 * the starting level and clears the claims when the day changes, `unlockedCount` derives the open
 * boxes from that, and both requests rely on it. Only the claimed ids are stored, so levels gained
 * by skips or lottery tickets count as well.
 */
import { getRewardID } from '#board/newCrown/smallGoal/rules';
import { GoalState } from '#board/newCrown/smallGoal/wire';
import { GOAL_NOT_CLAIMABLE } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay } from '#server/time/days';

declare module '#server/Feature' {
  interface Feature {
    /** The ids of the little activities that run for a player. Some boxes hold an item for one of them. */
    readonly runningActivities?: (actor: Actor) => readonly string[];
  }
}

declare module '#server/State' {
  interface PlayerState {
    /** `from` is the main level at the start of the day. */
    small_goals: { day: number; from: number; claimed: number[] };
  }
}

const levelsPerBox = ({ server }: Actor) => server.table('small_goal/args').LEVELS_PER_BOX;

function unlockedCount(actor: Actor): number {
  const { levels, small_goals } = actor.player;
  // Only full steps count. From level 10 to level 17 with 3 levels per box, floor(7 / 3) opens 2
  // boxes.
  return Math.floor((levels.main - small_goals.from) / levelsPerBox(actor));
}

/** A chain of boxes, one for every few main levels that the player passes. It starts again each day. */
export const smallGoals: Feature = {
  newPlayer: () => ({ small_goals: { day: 0, from: 1, claimed: [] } }),

  catchUp: ({ server, player }) => {
    const day = dayOf(server.time.now());
    // Within the same day nothing changes, so claims and the starting level last until the day's
    // end. Boxes left unclaimed are lost with the old record.
    if (player.small_goals.day !== day) player.small_goals = { day, from: player.levels.main, claimed: [] };
  },

  handlers: {
    'small_goal/query_small_goal_info': (_, session) => {
      const { from, claimed } = session.player.small_goals;
      const count = unlockedCount(session);
      const now = session.server.time.now();
      const boxOf = (id: number) => ({
        id,
        state: claimed.includes(id) ? GoalState.CLAIMED : GoalState.UNCLAIMED,
      });
      // `next_box.level` is the last level to pass, hence the -1. From level 10 with 2 boxes open
      // and 3 levels per box it is 10 + 9 - 1 = 18; passing it makes the main level 19, which
      // opens box 3. `expire_time` is in whole seconds, rounded up.
      return {
        unlock_box: Array.from({ length: count }, (_, i) => boxOf(i + 1)),
        next_box: { id: count + 1, level: from + (count + 1) * levelsPerBox(session) - 1 },
        expire_time: Math.ceil((startOfDay(dayOf(now) + 1) - now) / 1000),
      };
    },

    'small_goal/get_small_goal_reward': ({ box_id }, session) => {
      const { server, player } = session;
      // Box ids start at 1, as in the query, so the id can be compared with the count directly.
      const id = whole(box_id, 1);
      const reward = getRewardID(
        id,
        server.table('small_goal/level_reward'),
        server.table('small_goal/repeat_level_reward'),
        server.features.flatMap(({ runningActivities }) => runningActivities?.(session) ?? []),
      );
      // Refuses a box that has no reward, isn't open yet or was claimed today.
      if (!reward || id > unlockedCount(session) || player.small_goals.claimed.includes(id)) {
        throw new Refused(textReason(GOAL_NOT_CLAIMABLE));
      }
      player.small_goals.claimed.push(id);
      return { reward_list: give(server, player, reward) };
    },
  },
};
