import { getSubTaskInfo } from '#config/subTasks';
import { GameLogger } from '#log/GameLogger';
import type { PlayerHomeData } from './PlayerHomeData';

export interface Progress {
  curCount: number;
  maxCount: number;
}

/** The size of a gift: for a task, for an area or for a whole house. */
export type GiftSize = 0 | 1 | 2;

const UNAFFORDABLE = 10_000_000_000;

/** The milestones of the loaded area that have been reached, and how many it has. */
export function getPointProgress(home: PlayerHomeData): Progress | undefined {
  const index = taskIndex(home);
  if (index < 0) return undefined;
  const reached = home.areaTaskRewards.slice(0, index).filter(Boolean).length;
  return {
    curCount: reached + (home.isAllSubTaskFinished(home.shownTaskId) ? 1 : 0),
    maxCount: home.areaTaskRewards.filter(Boolean).length,
  };
}

/** The steps done between the last milestone and the next, and the gift that waits there. */
export function getAreaProgress(home: PlayerHomeData): Progress & { rewardType: GiftSize } {
  const index = taskIndex(home);
  if (index < 0) return { curCount: 0, maxCount: 1, rewardType: 0 };
  const milestones = home.areaTaskRewards;
  const last = milestones.slice(0, index).findLast(Boolean) ?? 0;
  const next = milestones.findIndex((steps, at) => at >= index && steps > 0);
  const before = home.areaAllsubtasks.slice(0, index).flat().length;
  const done = [...(home.shownTask?.subTask.values() ?? [])].filter((step) => step.isFinished).length;
  const endsArea = next === milestones.length - 1;
  return {
    curCount: before + done - last,
    maxCount: (milestones[next] ?? 0) - last,
    rewardType: endsArea ? (home.lastArea() ? 2 : 1) : 0,
  };
}

/** The price of the current task's cheapest open step. */
export function getUpgradeMinCoin(home: PlayerHomeData): number {
  const open = [...(home.taskInfo.get(home.taskId)?.subTask.values() ?? [])].filter(
    (step) => !step.isFinished,
  );
  return Math.min(
    UNAFFORDABLE,
    ...open.flatMap((step) => getSubTaskInfo(step.subTaskId)?.need[0]?.amount ?? []),
  );
}

function taskIndex(home: PlayerHomeData): number {
  const index = home.areaAlltasks.indexOf(home.shownTaskId);
  if (index < 0) GameLogger.LogError('invalid index in array');
  return index;
}
