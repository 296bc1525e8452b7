import { ConstVal } from '#config/ConstVal';
import { playerId } from '#core/playerChange';
import { getHouseAreaIdArr, getHouseFirstArea, getHouseRes } from '../tables/houses';
import { getHouseAndAreaByTaskId, getTaskInfo, reqAreaTaskList } from '../tables/tasks';
import { HomePositions } from './HomePositions';
import { HomeShares } from './HomeShares';
import { type HomeTaskState, readTask } from './records';
import { firstTaskOf, houseOfTask, isMansionTask, SECOND_HOUSE } from './rules';
import type { AreaInfo, HomeInfo, MansionData, MansionEntry, TaskEntry } from './wire';

/** Whether a new task lies outside the current area, and outside the house that is shown. */
export interface HomeMoveResult {
  goToNextArea: boolean;
  goToNextHouse: boolean;
}

/** The last ordinary house. Those beyond it are mansions. */
export const lastHouse = (): number => ConstVal('OPEN_MAX_HOUSE_ID', 3);

export const isMansion = (houseId: number): boolean => houseId > lastHouse();

/** The home that is being shown: the player's own or a visited one. It sends no notifications. */
export class PlayerHomeData extends HomePositions {
  /** The owner; empty outside the home scene. */
  houseUserId = '';
  /** The house on the map. */
  houseId = 0;
  /** The area being built, which may lie in another house. */
  areaId = 0;
  /** The current task of the ordinary houses. Each mansion has its own in `mansionData`. */
  taskId = 0;
  /** The highest ordinary house that has been opened. */
  maxHouseId = 0;
  areaInfo: AreaInfo = {};
  mansionData: MansionData = {};
  readonly taskInfo = new Map<number, HomeTaskState>();
  /** The ids of the player's own houses whose reward of the day is waiting. */
  dayFinishedHouseReward: readonly string[] = [];
  readonly shares = new HomeShares();

  /** The tasks of the area last loaded by `setAreaData`, with their steps and milestones. */
  areaAlltasks: readonly number[] = [];
  areaAllsubtasks: readonly (readonly number[])[] = [];
  areaTaskRewards: readonly number[] = [];
  totalTaskNum = 0;

  get isOwnHouse(): boolean {
    return this.houseUserId !== '' && this.houseUserId === playerId();
  }

  /** The task that belongs to the house on the map. */
  get shownTaskId(): number {
    return isMansion(this.houseId) ? (this.mansionData[this.houseId]?.task_id ?? 0) : this.taskId;
  }
  get shownTask(): HomeTaskState | undefined {
    return this.taskInfo.get(this.shownTaskId);
  }
  get taskFinished(): boolean {
    return this.shownTask?.finished ?? false;
  }
  get areaFinished(): boolean {
    return this.shownTask?.areaFinished ?? false;
  }
  get houseFinished(): boolean {
    return this.shownTask?.houseFinished ?? false;
  }

  get newestMansion(): MansionEntry | undefined {
    return Object.values(this.mansionData).at(-1);
  }

  /** The house on the map is new, and asks for its first area by itself. */
  get asksForFirstArea(): boolean {
    const { houseId, maxHouseId, taskId, newestMansion } = this;
    if (isMansion(houseId)) return newestMansion?.task_id === 0;
    return houseId === SECOND_HOUSE && houseId === maxHouseId && houseOfTask(taskId) !== houseId;
  }

  reset(): void {
    this.houseUserId = '';
    this.houseId = this.areaId = this.taskId = this.maxHouseId = this.totalTaskNum = 0;
    this.areaAlltasks = this.areaAllsubtasks = this.areaTaskRewards = this.dayFinishedHouseReward = [];
    for (const records of [this.posInfo, this.needFixPos, this.taskInfo]) records.clear();
    this.shares.reset();
  }

  setData(info: HomeInfo): void {
    this.houseUserId = info.player_id;
    this.taskId = info.task_id;
    this.maxHouseId = Math.max(0, ...info.house_open_info);
    this.areaInfo = info.area_info;
    this.mansionData = info.mansion_data;
    const mansion = this.newestMansion;
    const newestTask = mansion
      ? mansion.task_id || firstTaskOf(getHouseFirstArea(mansion.mansion_id))
      : this.taskId;
    const { houseId, areaId } = getHouseAndAreaByTaskId(newestTask);
    this.houseId = info.last_house_id ?? houseId;
    this.areaId = areaId;
    this.setAreaData(this.houseId, areaId);
    this.updatePosInfo(info.pos_info);
    for (const entry of info.task_info) this.updateCurTaskInfo(entry);
  }

  /** Stores a task's state and makes its area the current one. The house on the map stays. */
  updateCurTaskInfo(entry: TaskEntry): HomeMoveResult {
    const { houseId, areaId } = getHouseAndAreaByTaskId(entry.task_id);
    if (houseId === 0) return { goToNextArea: false, goToNextHouse: false };
    const move = { goToNextArea: areaId !== this.areaId, goToNextHouse: houseId !== this.houseId };
    if (!isMansionTask(entry.task_id)) this.taskId = entry.task_id;
    if (!isMansion(houseId)) this.maxHouseId = Math.max(this.maxHouseId, houseId);
    this.taskInfo.set(entry.task_id, readTask(entry));
    this.areaId = areaId;
    if (move.goToNextArea || move.goToNextHouse) this.setAreaData(houseId, areaId);
    return move;
  }

  setAreaData(houseId: number, areaId: number): void {
    const { alltasks, allsubtasks, taskRewards } = reqAreaTaskList(houseId, areaId);
    this.areaAlltasks = alltasks;
    this.areaAllsubtasks = allsubtasks;
    this.areaTaskRewards = taskRewards;
    this.totalTaskNum = allsubtasks.flat().length;
  }

  /** Returns false for the house that is already shown, and for one without a map. */
  changeHouse(houseId: number): boolean {
    if (houseId === this.houseId || !getHouseRes(houseId)) return false;
    this.houseId = houseId;
    return true;
  }

  updateSubTask(taskId: number, subTaskId: number, isFinished: boolean): void {
    const step = this.taskInfo.get(taskId)?.subTask.get(subTaskId);
    if (step) step.isFinished = isFinished;
  }

  /** Stores the reward states that are given. */
  updateTaskState(taskId: number, rewardState?: number, bigRewardState?: number): void {
    const task = this.taskInfo.get(taskId);
    if (!task) return;
    task.rewardState = rewardState ?? task.rewardState;
    task.bigRewardState = bigRewardState ?? task.bigRewardState;
  }

  updateAreaInfo(areaId: number, open: number): void {
    this.areaInfo[areaId] = { open };
  }

  isAreaOpen(areaId: number): boolean {
    return (this.areaInfo[areaId]?.open ?? 0) > 0;
  }

  isCurArea(areaId: number): boolean {
    return areaId === this.areaId;
  }

  inMaxHouse(): boolean {
    return this.houseId === this.maxHouseId;
  }

  isAllSubTaskFinished(taskId: number): boolean {
    const task = this.taskInfo.get(taskId);
    return task !== undefined && [...task.subTask.values()].every((step) => step.isFinished);
  }

  isAreaAllTaskFinished(areaId: number): boolean {
    return this.isCurArea(areaId) ? this.areaFinished : this.isAreaOpen(areaId);
  }

  /** Whether every area of the current task's house has been opened. */
  lastArea(): boolean {
    const { houseId } = getHouseAndAreaByTaskId(this.taskId);
    return getHouseAreaIdArr(houseId).every((areaId) => this.isAreaOpen(areaId));
  }

  /** Whether a house has its reward of the day waiting. */
  hasProfit(houseId: number): boolean {
    return this.dayFinishedHouseReward.includes(String(houseId));
  }

  /** Whether the shown house's task has a reward that hasn't been claimed. */
  hasReward(): boolean {
    const task = this.shownTask;
    const row = task && getTaskInfo(task.taskId);
    if (!task || !row) return false;
    return (row.bigReward > 0 && task.bigRewardState === 0) || (row.reward > 0 && task.rewardState === 0);
  }
}
