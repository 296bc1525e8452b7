/*
 * Tracks breeding goals and pays their rewards, one round at a time. When a dog reaches a new
 * grade, `gradeReached` raises the count of each goal that it newly meets, whichever round the
 * goal is in. The state of a goal is not stored but derived by `stateOf` from its count and the
 * list of claimed ids, and the current round follows from those states. The badge and the reward
 * request share `claimable`, so they agree on what can be collected.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { type GoalRow, GoalState, meetsGoal } from '#dogs/achievements/rules';
import type { AchieveTask } from '#dogs/achievements/wire';
import { RedPointType } from '#hud/badges/enums';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { neighboursOf } from '#server/neighbours/index';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';

declare module '#server/State' {
  interface PlayerState {
    /** By goal: how many fitting adults the player has ever had. Dogs count before their round begins, and after a sale. */
    breed_goals: { counts: Record<number, number>; claimed: number[] };
  }
}

/**
 * The table keeps the id as the key of the row, so `goalsOf` copies it in as a number.
 */
type Goal = GoalRow & { id: number };

/** Breeding goals, in rounds. The next round begins when every reward of the current one has been claimed. */
export const achievements: Feature = {
  newPlayer: () => ({ breed_goals: { counts: {}, claimed: [] } }),

  gates: { pet_achieve: true },

  badges: { [RedPointType.PetBreedAchieve]: (owner) => claimable(owner).length > 0 },

  gradeReached: (owner, dog, before) => {
    const { counts } = owner.player.breed_goals;
    for (const goal of goalsOf(owner)) {
      // Tests the dog as it is and again with its former grade, so that it counts once per goal.
      // If a goal asks for grade 5 or better, a step from 4 to 5 counts, but one from 5 to 6 does
      // not.
      const isNews = meetsGoal(dog, goal) && !meetsGoal({ ...dog, evaluate: before }, goal);
      if (isNews) counts[goal.id] = (counts[goal.id] ?? 0) + 1;
    }
  },

  handlers: {
    'breed_pet_achieve/query_pet_achieve': (_, session) => ({
      task: currentRound(session).map((goal) => taskOf(session, goal)),
    }),

    'breed_pet_achieve/get_pet_achieve_reward': ({ round_id, sub_round_id }, session) => {
      // Both ids must match a claimable goal, so a goal of a later round is refused even if its
      // count is already high enough.
      const goal = claimable(session).find(({ id, iRound }) => id === sub_round_id && iRound === round_id);
      if (!goal) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      // Marking the goal as claimed is what stops a second payout, since its count stays at or
      // above the threshold.
      session.player.breed_goals.claimed.push(goal.id);
      give(session.server, session.player, [
        { type: T.STAR, amount: goal.iStar },
        { type: T.DOG_FOOD, amount: goal.iDogFood },
      ]);
      return { sub_round_id };
    },
  },
};

function goalsOf({ server }: Actor): Goal[] {
  return Object.entries(server.table('breed_pet_achieve/info')).map(([id, row]) => ({
    ...row!,
    id: Number(id),
  }));
}

/** The last round stays once all are done. */
function currentRound(owner: Actor): Goal[] {
  const goals = goalsOf(owner);
  // Relies on ids that rise from round to round, as integer keys are listed in ascending order.
  // With goals 1 and 2 in round 1 and goal 3 in round 2, claiming only 1 stays in round 1, and
  // claiming both moves on to round 2. An empty table gives an empty round.
  const next = goals.find((goal) => stateOf(owner, goal) !== GoalState.CLAIMED) ?? goals.at(-1);
  return goals.filter(({ iRound }) => iRound === next?.iRound);
}

function claimable(owner: Actor): Goal[] {
  // While the gate is closed nothing can be claimed, yet counts still grow and the page can still
  // be queried.
  return isOpen(owner, 'pet_achieve')
    ? currentRound(owner).filter((goal) => stateOf(owner, goal) === GoalState.CLAIMABLE)
    : [];
}

function stateOf({ player: { breed_goals } }: Actor, { id, iCount }: Goal): GoalState {
  // Must come before the count, which would otherwise show a claimed goal as claimable again.
  if (breed_goals.claimed.includes(id)) return GoalState.CLAIMED;
  return (breed_goals.counts[id] ?? 0) >= iCount ? GoalState.CLAIMABLE : GoalState.RUNNING;
}

/** Each goal is always brought by the same neighbour. */
function taskOf(owner: Actor, goal: Goal): AchieveTask {
  const neighbours = neighboursOf(owner.server);
  // Goal 3 among 10 neighbours gives 21 % 10, so the neighbour at index 1. Without neighbours the
  // index is NaN, nothing is found, and the player's own profile is used.
  const { user_id, icon, name, gender, star } = neighbours[(goal.id * 7) % neighbours.length] ?? owner.player;
  return {
    round_id: goal.iRound,
    sub_round_id: goal.id,
    cnt: owner.player.breed_goals.counts[goal.id] ?? 0,
    threshold: goal.iCount,
    state: stateOf(owner, goal),
    player_info: { player_id: user_id, icon, name, gender, star },
  };
}
