/*
 * Keeps the daily tasks that earn tickets for the wheel. Progress isn't counted as it happens:
 * `startTasks` notes the player's running totals when a day begins, and `tasksOf` subtracts them
 * from the current ones. Tickets reach the player through `claimTask` on the same day, or through
 * `payOwed` after the day has changed.
 */
import type { AdoptTask, TaskPeriod } from '#activity/adoption/wire';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import type { Actor } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    adoption_tasks: {
      day: number;
      /** The counts at the beginning of the day. */
      from: { wheels: number; dogs: number };
      /**
       * Positions in the `king_dog_adopt/tasks` table, for the current day only.
       */
      claimed: number[];
      /** The tickets of tasks that were finished on an earlier day and not claimed. */
      owed: number;
    };
  }
}

const { NOT_REACHED, READY, CLAIMED } = CLAIM_STATE;

const countsOf = ({ wheels, dog_indexes }: PlayerState) => ({
  wheels,
  dogs: Object.values(dog_indexes).reduce((sum, index) => sum + index, 0),
});

const ticketsOf = (tasks: readonly AdoptTask[]): number =>
  tasks.reduce((sum, { reward_cnt }) => sum + reward_cnt, 0);

function tasksOf({ server, player }: Actor): AdoptTask[] {
  const { from, claimed } = player.adoption_tasks;
  const counts = countsOf(player);
  return server.table('king_dog_adopt/tasks').map(({ iTextID, cCount, iTotal, iTickets }, task_index) => {
    // If the day began at 120 wheels and the player has now 126, a task of 5 shows 5 of 5, not 6.
    const finished_cnt = Math.min(iTotal, counts[cCount] - from[cCount]);
    // Claimed tasks are tested first, because their count stays at the total and they would
    // otherwise be ready again.
    const state = claimed.includes(task_index) ? CLAIMED : finished_cnt < iTotal ? NOT_REACHED : READY;
    return {
      task_index,
      task_content: iTextID,
      finished_cnt,
      total_cnt: iTotal,
      reward_cnt: iTickets,
      state,
    };
  });
}

const readyTasks = (actor: Actor): AdoptTask[] => tasksOf(actor).filter(({ state }) => state === READY);

export const hasReadyTask = (actor: Actor): boolean => readyTasks(actor).length > 0;

/** Starts the day's tasks. Tickets that weren't claimed are kept. */
export function startTasks(actor: Actor): void {
  const { server, player } = actor;
  const { day, owed } = player.adoption_tasks;
  const today = dayOf(server.time.now());
  if (day === today) return;
  // Must be worked out before the record is replaced, since `tasksOf` reads the old baseline and
  // claims. Owing 2 with unclaimed tasks of 1 and 3 tickets makes 6. On day 0 the baseline is 0,
  // so totals from a player's whole past would pass for a day's work.
  const left = day === 0 ? 0 : ticketsOf(readyTasks(actor));
  player.adoption_tasks = { day: today, from: countsOf(player), claimed: [], owed: owed + left };
}

export function taskPeriod(actor: Actor): TaskPeriod {
  const { day } = actor.player.adoption_tasks;
  // The day ends at the midnight that begins the next one.
  return { end_time: toSeconds(startOfDay(day + 1)), tasks: tasksOf(actor) };
}

/** Pays the tickets that are left from earlier days, if there are any. */
export function payOwed(actor: Actor): ItemAmount[] {
  const { adoption_tasks: tasks } = actor.player;
  const amount = tasks.owed;
  tasks.owed = 0;
  return amount > 0 ? giveTickets(actor, amount) : [];
}

export function claimTask(actor: Actor, index: number): ItemAmount[] {
  // A claimed task is no longer ready, so a second claim is refused, as is an index that doesn't
  // exist.
  const task = readyTasks(actor).find(({ task_index }) => task_index === index);
  if (!task) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
  actor.player.adoption_tasks.claimed.push(index);
  return giveTickets(actor, task.reward_cnt);
}

const giveTickets = ({ server, player }: Actor, amount: number): ItemAmount[] =>
  give(server, player, [{ type: T.KING_DOG_TICKET, amount }]);
