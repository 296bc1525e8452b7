import { areaOfTask, firstTaskOf, houseOfArea, houseOfTask, isMansionTask } from '#home/data/rules';
import type { TaskEntry } from '#home/data/wire';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';

/** The last ordinary house. Those beyond it are mansions. */
export const lastHouse = (server: GameServer): number => constant(server, 'OPEN_MAX_HOUSE_ID', 3);

/** A house's areas in the order in which they are offered; empty if there is no such house. */
export function areasOf(server: GameServer, houseId: number): readonly number[] {
  return server.table('home/house')[houseId]?.cAreaOrder ?? [];
}

export function tasksOf(server: GameServer, areaId: number): readonly number[] {
  return server.table('home/home')[houseOfArea(areaId)]?.[areaId] ?? [];
}

export function stepsOf(server: GameServer, taskId: number): readonly number[] {
  return server.table('home/task')[taskId]?.arrSubTask ?? [];
}

/** The id of a task's reward; 0 for none. */
export function giftOf(server: GameServer, taskId: number): number {
  const row = server.table('home/task')[taskId];
  return row?.iBigReward || row?.iReward || 0;
}

/** The task that the player is on: in the mansion of the given task, or else in the ordinary houses. */
export function currentTaskBeside(player: PlayerState, taskId: number): number | undefined {
  return isMansionTask(taskId) ? player.home.mansions[houseOfTask(taskId)] : player.cur_task;
}

export function isTaskFinished({ server, player }: Actor, taskId: number): boolean {
  return stepsOf(server, taskId).every((step) => player.home.steps.includes(step));
}

/** Finished, and its gift claimed: the player may go on. */
export function isTaskClosed(actor: Actor, taskId: number): boolean {
  const isClaimed = !giftOf(actor.server, taskId) || actor.player.home.claimed.includes(taskId);
  return isClaimed && isTaskFinished(actor, taskId);
}

export function isAreaFinished(actor: Actor, areaId: number): boolean {
  const last = tasksOf(actor.server, areaId).at(-1);
  return last !== undefined && isTaskFinished(actor, last);
}

export function isHouseFinished(actor: Actor, houseId: number): boolean {
  const areas = areasOf(actor.server, houseId);
  return areas.length > 0 && areas.every((areaId) => isAreaFinished(actor, areaId));
}

/** Whether a task was the last of its area and is closed, so that another area may be chosen. */
export function closesArea(actor: Actor, taskId: number): boolean {
  return isAreaFinished(actor, areaOfTask(taskId)) && isTaskClosed(actor, taskId);
}

export function closedAreas({ server, player }: Actor, houseId: number): number[] {
  return areasOf(server, houseId).filter((areaId) => !player.home.areas.includes(areaId));
}

/** The ordinary houses and the mansions that a player has opened. */
export function ownedHouses({ home }: PlayerState): number[] {
  return [...home.houses, ...Object.keys(home.mansions).map(Number)];
}

export function taskEntry(actor: Actor, task_id: number): TaskEntry {
  const { server, player } = actor;
  const finished = isTaskFinished(actor, task_id);
  const claimed = Number(player.home.claimed.includes(task_id));
  const endsArea = finished && tasksOf(server, areaOfTask(task_id)).at(-1) === task_id;
  return {
    task_id,
    reward_state: claimed,
    big_reward_state: claimed,
    finished: Number(finished),
    area_finished: Number(endsArea),
    house_finished: Number(endsArea && isHouseFinished(actor, houseOfTask(task_id))),
    sub_task: stepsOf(server, task_id).map((id) => ({
      sub_task_id: id,
      finished: Number(player.home.steps.includes(id)),
    })),
  };
}

export function startTask(player: PlayerState, taskId: number): void {
  if (isMansionTask(taskId)) player.home.mansions[houseOfTask(taskId)] = taskId;
  else player.cur_task = taskId;
}

/** Opens an area and returns its first task. */
export function openArea(actor: Actor, areaId: number): TaskEntry[] {
  actor.player.home.areas.push(areaId);
  startTask(actor.player, firstTaskOf(areaId));
  return [taskEntry(actor, firstTaskOf(areaId))];
}

/** Moves on from a closed task within its area, and returns the task that the player is then on. Harmless to repeat. */
export function nextTask(actor: Actor, taskId: number): TaskEntry[] {
  const tasks = tasksOf(actor.server, areaOfTask(taskId));
  const next = (isTaskClosed(actor, taskId) && tasks[tasks.indexOf(taskId) + 1]) || taskId;
  startTask(actor.player, next);
  return [taskEntry(actor, next)];
}
