import { FamilyTournamentStatus as Status } from '#compete/tournaments/enums';
import type { FamilyTaskRow } from '#compete/tournaments/tables';
import { FAMILY_TOURNAMENT, type FamilyTask, type FamilyTaskReply } from '#compete/tournaments/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Actor } from '#server/Feature';
import { hash } from '#server/neighbours/rivals';
import { turnover } from '#server/player/inventory';
import type { PlayerState } from '#server/State';
import { dayOf, HOUR, toSeconds } from '#server/time/days';
import { seasonNow } from '#server/time/seasons';
import { familyOf, leaderOf } from '../../family/families';
import { contributors, statusOf } from './standing';
import { seasonOf } from './turns';

declare module '#server/State' {
  interface PlayerState {
    family_task: FamilyTaskState;
  }
}

interface FamilyTaskState {
  season: number;
  day: number;
  /** The finished tasks, and those of them that were finished instantly, today. */
  finished: number;
  instant: number;
  /** All finished tasks of the season. */
  all: number;
  /** How many tasks have been given out in the season. */
  given: number;
  /** The current task, or 0. */
  id: number;
  progress: number;
  /** In milliseconds; 0 if it never expires. */
  expires: number;
}

export const noTask = (): FamilyTaskState => ({
  season: 0,
  day: 0,
  finished: 0,
  instant: 0,
  all: 0,
  given: 0,
  id: 0,
  progress: 0,
  expires: 0,
});

const COUNTED = {
  coin: T.COIN,
  dogfood_cnt: T.DOG_FOOD,
  star: T.STAR,
  strength: T.STRENGTH,
} satisfies Record<FamilyTaskRow['cCount'], T>;

/** The total of what each player's task counts, when their request came or the task began. */
const before = new WeakMap<PlayerState, number>();

function totalOf(player: PlayerState, { cCount, iSign }: FamilyTaskRow): number {
  const { gained, spent } = turnover(player, COUNTED[cCount]);
  return iSign > 0 ? gained : spent;
}

export function startCounting(actor: Actor): void {
  const { player } = actor;
  const row = rowOf(actor, player.family_task.id);
  if (row) before.set(player, totalOf(player, row));
}

/** Adds what a request has brought, or cost, to the progress of the player's task. */
export function countProgress(actor: Actor): void {
  const { server, player } = actor;
  const task = player.family_task;
  const row = rowOf(actor, task.id);
  const last = before.get(player);
  if (!row || last === undefined || task.progress >= row.iThreshold || isOver(actor)) return;
  const gained = totalOf(player, row) - last;
  if (gained <= 0) return;
  task.progress = Math.min(row.iThreshold, task.progress + gained);
  // What is finished can be claimed until the tournament ends.
  if (task.progress === row.iThreshold) task.expires = 0;
  const { dyn_achieve_id, cnt, threshold } = recordOf(actor, row);
  server.push(player.user_id, 'family_tournament/dyn_achieve', {
    achieve_list: [{ dyn_achieve_id, cnt, threshold }],
  });
}

/** The player's task. A new one is given out if there is none, it has expired or the season has changed. */
export function taskOf(actor: Actor): FamilyTask | undefined {
  if (statusOf(actor) !== Status.TAKES_PART) return undefined;
  const task = actor.player.family_task;
  const isOld = isOver(actor) || !rowOf(actor, task.id);
  startDay(actor);
  if (isOld) giveOut(actor);
  const row = rowOf(actor, actor.player.family_task.id);
  return row && recordOf(actor, row);
}

/** Whether the player has finished their task but not claimed it. */
export function isTaskDone(actor: Actor): boolean {
  const { id, progress } = actor.player.family_task;
  const row = rowOf(actor, id);
  return row !== undefined && !isOver(actor) && progress >= row.iThreshold;
}

export function taskReply(actor: Actor): FamilyTaskReply {
  const { server, player } = actor;
  const task = taskOf(actor);
  const family = familyOf(actor);
  const season = seasonOf(server, FAMILY_TOURNAMENT);
  const [best] = family ? contributors(server, family, season) : [];
  const { instant, finished, all } = player.family_task;
  const free = server.table('family/rank_imme_finish').filter(({ iDiamond }) => iDiamond === 0);
  return {
    task_info_list: task ? [task] : [],
    give_up_cnt: instant,
    max_give_up_cnt: Math.max(0, ...free.map(({ iRange }) => iRange[1] + 1)),
    day_finish_cnt: finished,
    max_day_finish_cnt: server.table('tournament/args').TASKS_PER_DAY,
    finish_cnt: all,
    is_leader: family !== undefined && leaderOf(family).user_id === player.user_id,
    max_contribution_score: best?.score ?? 0,
  };
}

/** Ends the current task, and gives out the next one. */
export function nextTask(actor: Actor, isInstant: boolean): void {
  const task = actor.player.family_task;
  task.finished++;
  task.all++;
  if (isInstant) task.instant++;
  giveOut(actor);
}

/** Undefined for 0, which is no task. */
export const rowOf = ({ server }: Actor, id: number): FamilyTaskRow | undefined =>
  id > 0 ? server.table('tournament/family_tournament_task')[id] : undefined;

function isOver({ server, player }: Actor): boolean {
  const { season, expires } = player.family_task;
  const isExpired = expires > 0 && expires <= server.time.now();
  return isExpired || season !== seasonOf(server, FAMILY_TOURNAMENT).number;
}

function startDay({ server, player }: Actor): void {
  const day = dayOf(seasonNow(server));
  const { number } = seasonOf(server, FAMILY_TOURNAMENT);
  if (player.family_task.season !== number) player.family_task = { ...noTask(), season: number, day };
  else if (player.family_task.day !== day)
    Object.assign(player.family_task, { day, finished: 0, instant: 0 });
  // The day's limit may have left the player without a task.
  if (player.family_task.id === 0) giveOut({ server, player });
}

/** Each player gets the tasks in an order of their own, and never the same one twice in a row. */
function giveOut(actor: Actor): void {
  const { server, player } = actor;
  const task = player.family_task;
  const isDone = task.finished >= server.table('tournament/args').TASKS_PER_DAY;
  const ids = Object.keys(server.table('tournament/family_tournament_task')).map(Number);
  const others = ids.filter((id) => id !== task.id);
  task.given++;
  const id = others[Math.floor(hash(player.user_id, task.season, task.given) * others.length)];
  task.id = isDone ? 0 : (id ?? 0);
  task.progress = 0;
  const hours = rowOf(actor, task.id)?.iHours ?? 0;
  task.expires = hours && server.time.now() + hours * HOUR;
  startCounting(actor);
}

function recordOf({ player: { family_task: task } }: Actor, { iThreshold }: FamilyTaskRow): FamilyTask {
  return {
    task_id: task.id,
    dyn_achieve_id: task.season * 1000 + task.given,
    cnt: task.progress,
    threshold: iThreshold,
    expire_time: task.expires ? toSeconds(task.expires) : -1,
  };
}
