import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { GameLogger } from '#log/GameLogger';
import { getAreaTaskList } from './houses';

declare module '#config/Tables' {
  interface Tables {
    'home/task': Rows<HouseTaskRow>;
    'home/task_to_area': Rows<{ iHouse: number; iArea: number }>;
  }
}

/** A main task. Its id is the area id followed by two digits; sub-task ids add two more. */
export interface HouseTaskRow {
  arrSubTask: readonly number[];
  cName: string;
  /** Rewards for the whole task; 0 for none. */
  iReward: number;
  iBigReward: number;
  /** The story shown after the reward; 0 for none. */
  iFinishId: number;
}

export interface HouseTaskInfo {
  taskId: number;
  subTaskIdList: number[];
  name: string;
  reward: number;
  bigReward: number;
  finishId: number;
}

type Id = string | number;

export function getTaskInfo(taskId: Id): HouseTaskInfo | null {
  const row = getGeneralConfig('home/task')?.[taskId];
  if (!row) {
    GameLogger.LogError(`getTaskInfo: not exist ${taskId} in houseTaskConfig`);
    return null;
  }
  return {
    taskId: Number(taskId),
    subTaskIdList: [...row.arrSubTask],
    name: row.cName,
    reward: row.iReward,
    bigReward: row.iBigReward,
    finishId: row.iFinishId,
  };
}

export function getHouseAndAreaByTaskId(taskId: Id): { houseId: number; areaId: number } {
  const row = getGeneralConfig('home/task_to_area')?.[taskId];
  if (!row) GameLogger.LogError(`getHouseAndAreaByTaskId: not exist ${taskId} in taskToAreaConfig`);
  return { houseId: row?.iHouse ?? 0, areaId: row?.iArea ?? 0 };
}

/**
 * Returns an area's tasks. `taskRewards` holds the number of sub-tasks leading up to each task with a reward, and 0 for
 * other tasks. If the area has no rewards, its last task counts as having one.
 */
export function reqAreaTaskList(
  houseId: Id,
  areaId: Id,
): { alltasks: number[]; taskRewards: number[]; allsubtasks: (readonly number[])[] } {
  const alltasks = getAreaTaskList(houseId, areaId);
  const table = getGeneralConfig('home/task') ?? {};
  const rows = alltasks.map((id) => table[id]).filter((row) => row !== undefined);
  let count = 0;
  const taskRewards = rows.map(({ arrSubTask, iReward, iBigReward }) => {
    count += arrSubTask.length;
    return iReward || iBigReward ? count : 0;
  });
  if (rows.length > 0 && !taskRewards.some(Boolean)) taskRewards[rows.length - 1] = count;
  return { alltasks, taskRewards, allsubtasks: rows.map((row) => row.arrSubTask) };
}
