/*
 * Lets a player earn fish through tasks and trade them for a cat. Each kind of task is a chain of
 * steps, and `cat_tasks` holds how many have been claimed, from which `tasksOf` finds the current
 * step and its state. Once there are enough fish, `choose_cat` takes them and hands the cat over,
 * after which the task list is empty. Everything but the guide mark waits for the `cat` gate.
 */
import { type ExchangeTask, FishTask } from '#activity/cat/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { CAT_OWNED, REWARD_NOT_CLAIMABLE, TOO_FEW_FISH } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import { PetID, PetInitStatus, PetStatus } from '#player/records/enums';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { isOpen, starsReached } from '#server/gates/index';
import { adoptPet, recordOf } from '#server/home/pets/pets';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';

declare module '#server/State' {
  interface PlayerState {
    /** How many tasks of each kind have brought their fish. */
    cat_tasks: Record<number, number>;
  }
}

const CAT = PetID.DEFAULT_CAT;
const { NOT_REACHED, READY, CLAIMED } = CLAIM_STATE;

/** What each kind of task counts. */
const COUNTS: Record<FishTask, (player: PlayerState) => number> = {
  [FishTask.WHEELS]: ({ wheels }) => wheels,
  [FishTask.STARS]: starsReached,
  [FishTask.INVITATIONS]: ({ invited }) => invited.length,
};

/**
 * A player without a record of the cat counts as not owning it.
 */
const ownsCat = ({ pets }: PlayerState): boolean => (pets[CAT]?.petStatus ?? PetStatus.NONE) > PetStatus.NONE;

/**
 * The `|| 10` also covers a configured 0, with which a player without fish could have the cat.
 */
const hasEnoughFish = ({ server, player }: Actor): boolean =>
  amountOf(server, player, T.FISH_ITEM) >= (constant(server, 'CAT_GETTING_FISH_NUM', 10) || 10);

/** A cat waits in the player's home, and moves in once it has been given enough fish. */
export const cat: Feature = {
  newPlayer: () => ({ cat_tasks: {} }),

  gates: { cat: true },

  badges: {
    [RedPointType.ExchangeCat]: (actor) =>
      isOpen(actor, 'cat') &&
      !ownsCat(actor.player) &&
      (hasEnoughFish(actor) ||
        Object.values(tasksOf(actor)).some(({ reward_type }) => reward_type === READY)),
  },

  // The client reloads the pets when the gate opens.
  afterRequest: (session) => {
    const { player } = session;
    // Leaves a status that is already set alone, so this takes effect once, after the first
    // request that ends with the gate open.
    if (player.pets[CAT]?.petInitStatus || ownsCat(player) || !isOpen(session, 'cat')) return;
    recordOf(player, CAT).petInitStatus = PetInitStatus.WAITING_FISH;
  },

  handlers: {
    'exchangeCat/task_list': (_, session) => {
      session.player.guide.guide_exchange_cat = 1;
      return tasksOf(session);
    },

    'exchangeCat/get_reward': ({ task_type }, session) => {
      const { server, player } = session;
      // The list is empty if the gate is closed or the cat is owned, so those claims are refused
      // here too, like an unknown kind.
      const task = tasksOf(session)[whole(task_type)];
      if (task?.reward_type !== READY) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      const amount = server.table('exchange_cat/info')[task_type]!.RewardList[task.task_id]!;
      // Stores the number of claimed steps, not the step's index: claiming step 0 stores 1, which
      // makes step 1 the current one.
      player.cat_tasks[task_type] = task.task_id + 1;
      return { task_type, reward: give(server, player, [{ type: T.FISH_ITEM, amount }]) };
    },

    'exchangeCat/choose_cat': ({ pet_id }, session) => {
      const { server, player } = session;
      // The lower and upper bounds are the same, so only this cat's id passes.
      whole(pet_id, Number(CAT), Number(CAT));
      if (ownsCat(player)) throw new Refused(textReason(CAT_OWNED));
      if (!isOpen(session, 'cat') || !hasEnoughFish(session)) throw new Refused(textReason(TOO_FEW_FISH));
      // Nothing else needs fish, so the cat gets those that are left over as well.
      pay(server, player, [{ type: T.FISH_ITEM, amount: amountOf(server, player, T.FISH_ITEM) }]);
      player.guide.guide_exchange_cat = 1;
      adoptPet(player, CAT);
      return { pet_id };
    },
  },
};

/** The current task of each kind, or the last one if all are done. */
function tasksOf(actor: Actor): Record<string, ExchangeTask> {
  const { server, player } = actor;
  if (ownsCat(player) || !isOpen(actor, 'cat')) return {};
  const rows = Object.entries(server.table('exchange_cat/info'));
  return Object.fromEntries(
    rows.map(([key, row]) => {
      const task_type: FishTask = Number(key);
      const claimed = player.cat_tasks[task_type] ?? 0;
      // With three steps, 1 claimed gives step 1. After all 3 are claimed, the index stays at 2,
      // the last step, and `claimed > task_id` then marks it as claimed.
      const task_id = Math.min(claimed, row!.ConditionList.length - 1);
      // The step holds only the key of an achievement, whose threshold is the goal.
      const goal = server.table('achieve/content')[row!.ConditionList[task_id]!]!.iThreshold;
      const cur_data = Math.min(goal, COUNTS[task_type](player));
      const reward_type = claimed > task_id ? CLAIMED : cur_data < goal ? NOT_REACHED : READY;
      return [key, { task_type, task_id, reward_type, cur_data }];
    }),
  );
}
