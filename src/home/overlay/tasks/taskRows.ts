/*
 * Works out what the player can do next in the shown house and turns it into rows with text, cost
 * and action. getTaskList joins the sources by weight: repairs, then the road of steps and
 * rewards, then shares and other houses if there is room. The state is read from homeData at the
 * call, so the rows are a snapshot to be rebuilt after a change. Since a row carries its own
 * `act`, the list can run it without looking at its type.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { getSubTaskInfo } from '#config/subTasks';
import {
  ALL_HOUSES_DONE,
  AREA_DONE,
  BACK_TO_MANSION,
  CARRY_ON_IN_NEW_HOUSE,
  COLLECT_HOUSE_PROFIT,
  FURNITURE_DAMAGED_BY,
  HOUSE_DONE,
  NEXT_AREA,
  NEXT_TASK,
  READ_MANSION_INVITATION,
  SHARE_FURNISHING,
  TASK_DONE,
  type TextId,
  UNLOCK_NEXT_HOUSE,
} from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { goToWork } from '../../building/houses';
import { getRepairCost, sendReqRepairPos } from '../../building/repairs';
import { sendRequestDoTask } from '../../building/steps';
import { sendReqGetTaskReward } from '../../building/tasks';
import { homeData } from '../../data/homeData';
import { isMansion, lastHouse } from '../../data/PlayerHomeData';
import type { HomePosInfo, HomeTaskState } from '../../data/records';
import { areaOfTask, houseOfTask } from '../../data/rules';
import { houseIcon, houseName } from '../../houses/houseLooks';
import { sendReqReadInvitation } from '../../mansion/mansion';
import { getHouseAreaInfo } from '../../tables/houses';
import { getHomeTaskPosInfo } from '../../tables/positions';
import type { ReformType } from '../notifications';

export enum TaskListItemType {
  normal,
  fix,
  taskFinish,
  areaFinish,
  houseFinish,
  nextArea,
  nextHouse,
  shareArea,
  shareHouse,
  shareSpecial,
  unlockHouse,
}

/** One thing that the player can do next. */
export interface TaskListRow {
  taskType: TaskListItemType;
  /** 0 unless the row is a step. */
  subTaskId: number;
  /** The furniture, an icon, or for a repair the avatar of the player who did the damage. */
  res: string;
  text: string;
  /**
   * At most the first two entries are drawn.
   */
  need: readonly ItemAmount[];
  star: number;
  /**
   * When set, the button gets the go-back text and a yellow skin in place of the text for its
   * type.
   */
  backType?: string;
  player_id?: string;
  /**
   * For a repair, this is what the reply is matched against.
   */
  posId?: string;
  /** What the row's button does. `hold` is disabled while a request is pending. */
  act(hold: Node[]): void;
}

const Type = TaskListItemType;
/**
 * A soft limit: road rows are not cut, and one repair gets in even when the road fills the list.
 * Four open steps and a repair make five rows.
 */
const MOST_ROWS = 4;
const BROOM = 'furnishing/broom.png';
/** The gift boxes of a task, an area and a house. */
export const GIFT_ICONS = ['icons/gift_green.png', 'icons/gift.png', 'icons/gift_purple.png'] as const;

/**
 * Builds a row without cost or stars. `values` fills the placeholders of the text.
 */
function row(
  taskType: TaskListItemType,
  res: string,
  textId: TextId,
  act: TaskListRow['act'],
  values = {},
): TaskListRow {
  return {
    taskType,
    subTaskId: 0,
    res,
    text: GameLanguage.getFormatTextByTextID(textId, values),
    need: [],
    star: 0,
    act,
  };
}

/** The rows for the shown house. There is always at least one, and each state of the home has a row that leads on. */
export function getTaskList(): TaskListRow[] {
  const home = homeData();
  // An ordinary house that isn't the newest has no work of its own to offer, so its rows only lead
  // to where work is left, or failing that to the newest house.
  if (!isMansion(home.houseId) && !home.inMaxHouse())
    return (housesToBuild().length > 0 ? housesToBuild() : [home.maxHouseId]).map(goToHouse);
  // Counted first, because its length decides how many repairs fit. With two road rows and three
  // repairs waiting, two repairs are shown and no room is left. With one of each, two places
  // remain for shares and other houses.
  const road = roadRows();
  const repairs = [...home.needFixPos.values()].slice(0, Math.max(1, MOST_ROWS - road.length)).map(repairRow);
  const room = Math.max(0, MOST_ROWS - road.length - repairs.length);
  return [...repairs, ...road, ...[...shareRows(), ...otherHouseRows()].slice(0, room)];
}

function roadRows(): TaskListRow[] {
  const home = homeData();
  const { houseId, shownTask: task } = home;
  // Without a task in this house, the next thing to do is to ask for an area. A mansion's query
  // needs its house id, the ordinary one doesn't.
  if (!task || houseOfTask(task.taskId) !== houseId) {
    const query = () =>
      isMansion(houseId) ? notify('QUERY_MANSION_AREA', houseId) : notify('REQ_QUERY_AREA');
    return [row(Type.nextArea, 'icons/flag.png', NEXT_AREA, query)];
  }
  const open = [...task.subTask.values()].filter(({ isFinished }) => !isFinished);
  // Open steps hide everything later on the road. A step that has no entry in the tables is
  // skipped.
  if (open.length > 0) return open.flatMap(({ subTaskId }) => stepRow(subTaskId) ?? []);
  // Comes before the house and next-task rows, so a waiting gift is collected before the player
  // moves on.
  if (home.hasReward()) return [claimRow(task)];
  if (task.houseFinished) return [afterHouseRow()];
  return [
    row(Type.nextArea, 'icons/flag.png', task.areaFinished ? NEXT_AREA : NEXT_TASK, () =>
      notify('REQ_NEXT_TASK'),
    ),
  ];
}

function stepRow(subTaskId: number): TaskListRow | null {
  const step = getSubTaskInfo(subTaskId);
  if (!step) return null;
  // The picture is that of the first position in postPosId. Without one, or if it has no image,
  // the broom stands in.
  const [piece] = step.postPosId;
  return {
    taskType: Type.normal,
    subTaskId,
    res: (piece && getHomeTaskPosInfo(piece)?.res) || BROOM,
    text: step.tips,
    need: step.need,
    star: step.reward.amount,
    backType: step.backType,
    posId: step.logicPosId[0],
    act: (hold) => sendRequestDoTask(subTaskId, hold),
  };
}

function repairRow(pos: HomePosInfo): TaskListRow {
  // The position's prefix serves as posId, both in the request and in the row.
  const { posIdPrefix: posId, damageInfo } = pos;
  return {
    ...row(
      Type.fix,
      damageInfo.headUrl,
      FURNITURE_DAMAGED_BY,
      (hold) => sendReqRepairPos(posId, hold),
      damageInfo,
    ),
    need: [{ type: ITEM_PROP_TYPE.COIN, amount: getRepairCost(pos) }],
    player_id: damageInfo.player_id,
    posId,
  };
}

function claimRow({ taskId, areaFinished, houseFinished }: HomeTaskState): TaskListRow {
  const claim = (hold: Node[]) => sendReqGetTaskReward(taskId, hold);
  // The largest gift is tested first, because a task that completes the house must not be shown as
  // a mere area or task.
  if (houseFinished) return row(Type.houseFinish, GIFT_ICONS[2], HOUSE_DONE, claim);
  if (!areaFinished) return row(Type.taskFinish, GIFT_ICONS[0], TASK_DONE, claim);
  return row(Type.areaFinish, GIFT_ICONS[1], AREA_DONE, claim, {
    area: getHouseAreaInfo(areaOfTask(taskId)).areaName,
  });
}

/** From a finished house: to the next one, to a house with work left, or in the end to the daily profit. */
function afterHouseRow(): TaskListRow {
  const { houseId, newestMansion } = homeData();
  if (houseId < lastHouse())
    return row(Type.unlockHouse, houseIcon(houseId + 1), UNLOCK_NEXT_HOUSE, () =>
      notify('SHOW_NEW_HOUSE_VIEW'),
    );
  // The last ordinary house leads to the invitation until there is a mansion.
  if (!newestMansion)
    return row(Type.nextHouse, 'icons/mail.png', READ_MANSION_INVITATION, sendReqReadInvitation);
  // housesToBuild leaves out the shown house, so this can't lead back to where the player already
  // is.
  const [next] = housesToBuild();
  if (next) return goToHouse(next);
  return row(Type.nextHouse, 'icons/trophy.png', ALL_HOUSES_DONE, () =>
    notify('OPEN_FINISHED_HOUSE_PROFIT_VIEW', houseId),
  );
}

/** The other houses with work left: the mansion, and the newest ordinary house. */
function housesToBuild(): number[] {
  const { houseId, maxHouseId, taskId, taskInfo, newestMansion: mansion } = homeData();
  // A task without an entry in taskInfo counts as not done, so its house stays in the list.
  const isDone = (id: number) => taskInfo.get(id)?.houseFinished;
  const houses = mansion && !isDone(mansion.task_id) ? [mansion.mansion_id] : [];
  // Suppose lastHouse() is 3. A finished task in house 2 still adds maxHouseId, since there is a
  // house to come. A task in house 3 adds it only until that house is finished.
  if (houseOfTask(taskId) < lastHouse() || !isDone(taskId)) houses.push(maxHouseId);
  return houses.filter((id) => id !== houseId);
}

function goToHouse(houseId: number): TaskListRow {
  const text = isMansion(houseId) ? BACK_TO_MANSION : CARRY_ON_IN_NEW_HOUSE;
  return row(Type.nextHouse, houseIcon(houseId), text, () => goToWork(houseId));
}

/** What waits in other houses. Their list is on the signpost, which is out of sight from most rooms. */
function otherHouseRows(): TaskListRow[] {
  const { houseFinished, dayFinishedHouseReward } = homeData();
  // The ids are made numbers before they go into the icon, the name and the notification.
  const profits = dayFinishedHouseReward.map(Number).map((id) =>
    row(
      Type.nextHouse,
      houseIcon(id),
      COLLECT_HOUSE_PROFIT,
      () => notify('OPEN_FINISHED_HOUSE_PROFIT_VIEW', id),
      {
        house: houseName(id),
      },
    ),
  );
  // A finished house's own row leads on.
  return houseFinished ? profits : [...housesToBuild().map(goToHouse), ...profits];
}

/**
 * Gives one row at most: a special share goes before a house, and a house before an area. The id
 * sent along is the special one, or is derived from the shared task.
 */
function shareRows(): TaskListRow[] {
  const { shares } = homeData();
  const share = (type: TaskListItemType, reformType: ReformType, relatedId: number) => [
    row(type, 'icons/share.png', SHARE_FURNISHING, () =>
      notify('SHARE_REFORM_LOGIC', { reformType, relatedId }),
    ),
  ];
  if (shares.specialShare) return share(Type.shareSpecial, 'special', shares.specialShareId);
  if (shares.houseShare) return share(Type.shareHouse, 'house', houseOfTask(shares.taskId));
  return shares.areaShare ? share(Type.shareArea, 'area', areaOfTask(shares.taskId)) : [];
}
