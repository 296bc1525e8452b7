import { getSubTaskInfo } from '#config/subTasks';
import { GameLogger } from '#log/GameLogger';
import type { HomePosInfo } from '../data/records';
import { getHomeSetInfo, getSetPosIdByPrefix } from '../tables/furnitureSets';
import { getHomeTaskPosInfo, getPosIdByPrefixLevelColor, type TaskPosInfo } from '../tables/positions';
import type { FurnitureLook } from './MapFurniture';

/** What a position shows in its present state; null if it is empty. */
export function lookOf(pos: HomePosInfo | undefined): FurnitureLook | null {
  if (!pos) return null;
  const { posIdPrefix: prefix, needFix, needClean } = pos;
  const look = (row: TaskPosInfo | null, attached: TaskPosInfo[] = []) =>
    row && { row, attached, needFix, needClean };
  if (needClean) return look(getHomeTaskPosInfo(prefix));
  if (pos.level <= 0 && !pos.isAdded && !pos.isZeor) return null;
  const [colored] = getPosIdByPrefixLevelColor(prefix, pos.level, pos.color);
  const [ofSet] = getSetPosIdByPrefix(prefix, pos.curSetId);
  if (!colored) return null;
  if (!ofSet) return look(getHomeTaskPosInfo(colored));
  const pieces = getHomeSetInfo(ofSet)?.cAttachPos.split(',').filter(Boolean) ?? [];
  return look(
    getHomeTaskPosInfo(ofSet),
    pieces.flatMap((id) => getHomeTaskPosInfo(id) ?? []),
  );
}

/** A row of the task list; `subTaskId` is 0 for one that stands for no step. */
export interface TaskRow {
  readonly subTaskId: number;
}

/** Where the listed steps will change something: the furniture there now, or else the new one, by position prefix. */
export function hintsOf(rows: readonly TaskRow[]): Map<string, TaskPosInfo> {
  const hints = new Map<string, TaskPosInfo>();
  for (const { subTaskId } of rows) {
    const step = subTaskId > 0 ? getSubTaskInfo(subTaskId) : null;
    if (!step) continue;
    const posId = step.prePosId[0] || step.postPosId[0];
    if (!posId) GameLogger.LogWarning(`the step ${subTaskId} has no position`);
    const row = posId && getHomeTaskPosInfo(posId);
    if (row) hints.set(step.logicPosId[0] || posId, row);
  }
  return hints;
}
