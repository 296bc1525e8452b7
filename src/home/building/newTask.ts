/*
 * Moves the model on to the task in a server reply, then sends the result to the views. Choosing
 * an area first sets that area's info to 1, and both ways then share `start`.
 */
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { homeData } from '../data/homeData';
import type { HomeMoveResult } from '../data/PlayerHomeData';
import { areaOfTask, houseOfTask } from '../data/rules';
import type { TaskEntry } from '../data/wire';
import type { NewTaskReply } from './wire';

/** Starts the task that follows a finished one. */
export function nextTaskReturn({ task_info }: NewTaskReply): void {
  // A reply with no entry, or with several, changes nothing.
  if (task_info.length === 1) notify('NEXT_TASK_RET', start(task_info[0]!));
}

/** Opens an area and starts its first task. */
export function chooseAreaLogic({ task_info }: NewTaskReply): void {
  if (task_info.length !== 1) return;
  const entry = task_info[0]!;
  homeData().updateAreaInfo(areaOfTask(entry.task_id), 1);
  notify('CHOOSE_AREA_LOGIC', start(entry));
}

function start(entry: TaskEntry): HomeMoveResult {
  const mansion = homeData().mansionData[houseOfTask(entry.task_id)];
  // The task id is also kept in the mansion's record, if the house has one, and must change
  // together with the player's `cur_task`.
  if (mansion) mansion.task_id = entry.task_id;
  PlayerProxy.getCurPlayerProxy().cur_task = entry.task_id;
  return homeData().updateCurTaskInfo(entry);
}
