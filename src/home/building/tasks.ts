/*
 * Claims the gift of a finished task and moves the home on to its next task or area. Reward states
 * are stored from replies and refusals alike. Where to go next depends on the kind of house and on
 * whether its area is finished: the player either gets the next task directly or is first asked to
 * choose an area.
 */
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { homeData } from '../data/homeData';
import { isMansion } from '../data/PlayerHomeData';
import { checkMansionIcon, sendReqNextMansionTask } from '../mansion/mansion';
import { askOwnHome } from './askOwnHome';
import { chooseAreaLogic, nextTaskReturn } from './newTask';
import { type RefusalOf, showReasonBox } from './refusals';
import type { TaskRewardReply } from './wire';

/** Claims a finished task's gift, which `SHOW_HOME_GIFT` then announces. */
export function sendReqGetTaskReward(task_id: number, hold?: Node | Node[]): void {
  askOwnHome('home/get_task_reward', { task_id }, reponseGetTaskReward, {
    needReSend: true,
    hold,
    // This path only hands the reward over to be shown. It neither stores the reward state nor
    // sends `SHOW_HOME_GIFT`.
    onLeft: ({ reward }) => notify('COMMON_GET_AWARD', { data: reward }),
    onRefused: (refusal) => {
      // A refusal can also bring reward states. They are stored before the refresh, so that the
      // list is redrawn from them.
      storeRewardState(refusal);
      notify('FORCE_REFRESH_TASK_LIST');
      showReasonBox(refusal);
    },
  });
}

function reponseGetTaskReward(reply: TaskRewardReply): void {
  const { task_id: taskId, reward, reward_type: rewardType } = reply;
  storeRewardState(reply);
  // An empty reward updates the state without announcing a gift.
  if (reward.length > 0) notify('SHOW_HOME_GIFT', { taskId, reward, rewardType });
  checkMansionIcon();
}

function storeRewardState(details: TaskRewardReply | RefusalOf<TaskRewardReply>): void {
  const { task_id = 0, reward_state, big_reward_state } = details;
  const home = homeData();
  home.updateTaskState(task_id, reward_state, big_reward_state);
  const task = home.taskInfo.get(task_id);
  // The share is marked only for the home's current task, and only if that task is loaded.
  if (task && task_id === home.taskId) home.shares.markShare(task);
}

/** Goes on from the shown house's finished task. A finished house has nothing to go on to. */
export function goOnFromTask(): void {
  const { houseId, areaFinished, houseFinished } = homeData();
  if (houseFinished) return;
  if (isMansion(houseId)) {
    // A mansion with a finished area asks by notification, with its house id; an unfinished one
    // requests its next task. The other houses send requests without an id.
    if (areaFinished) notify('QUERY_MANSION_AREA', houseId);
    else sendReqNextMansionTask(houseId);
  } else if (areaFinished) sendReqQueryArea();
  else askOwnHome('home/next_task', {}, nextTaskReturn, { needReSend: true });
}

export function sendReqQueryArea(): void {
  askOwnHome('home/query_area', {}, ({ options }) => notify('QUERY_AREA_LOGIC', options));
}

export function sendReqChooseArea(area_id: number): void {
  askOwnHome('home/choose_area', { area_id }, chooseAreaLogic, { needReSend: true });
}
