/*
 * Pays for building steps and carries the result into the home. A reply is stored first and
 * announced afterwards, and then the next task or a first colour may be requested without the
 * player's doing. Refusals which say that the step is already done, or that the task has moved on,
 * take the same path as a success, so the home catches up with the server. Other refusals end in a
 * message or an offer.
 */
import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getSubTaskInfo } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { MarketGoodType } from '#market/marketTypes';
import { showReason } from '#net/GameMessageMgr';
import { PetInitStatus } from '#player/records/homePet';
import { homeData } from '../data/homeData';
import { REASON, STEP_SHORT_CODE, STORY_STEP, taskOfStep } from '../data/rules';
import type { BuiltPos } from '../data/wire';
import { checkMansionIcon } from '../mansion/mansion';
import { isColorPos } from '../tables/colors';
import { getPosIdByPrefixLevelColor } from '../tables/positions';
import { getTaskInfo } from '../tables/tasks';
import { askOwnHome } from './askOwnHome';
import { sendReqAutoSetTaskPosColor } from './colors';
import { coinsAreShort, hasReason, offerTickets, type RefusalOf, showReasonBox } from './refusals';
import type { DoTaskReply } from './wire';

/**
 * The keys are refusal codes, and the values are the kinds of goods to offer for them.
 * `doTaskRefused` passes its `ret_code` to be looked up here.
 */
const TICKETS = {
  [STEP_SHORT_CODE.mansion]: MarketGoodType.MANSION_TICKET,
  [STEP_SHORT_CODE.advanced]: MarketGoodType.ADV_MANSION_TICKET,
};

/** Pays for a step of the current task. The controls in `hold` are disabled until the response. */
export function sendRequestDoTask(sub_task_id: number, hold?: Node | Node[]): void {
  askOwnHome('home/do_task', { sub_task_id, op_args: [] }, reponseDoTask, {
    needReSend: true,
    hold,
    onRefused: (refusal) => doTaskRefused(sub_task_id, refusal),
  });
}

/**
 * Only a plain success comes through here. A refusal that counts as done calls `doTaskReturn`
 * directly, without the mansion icon check and the ticket sync.
 */
function reponseDoTask(reply: DoTaskReply): void {
  doTaskReturn(reply);
  checkMansionIcon();
  notify('REQ_SYNC_PROP', [T.MANSION_TICKET, T.ADV_MANSION_TICKET]);
}

/** The story that a finished step sets off, if any. The overlay tells it once the new furniture has its colour. */
export function tellStepStory(subTaskId: number): void {
  if (subTaskId === STORY_STEP.mansionRumour) notify('TRIGGER_DIALOG', { mainId: '70002' });
  if (subTaskId === STORY_STEP.mansionLetter) {
    notify('TRIGGER_DIALOG', { mainId: '70003', endNotification: 'SHOW_MANSION_LETTER' });
  }
}

function doTaskRefused(subTaskId: number, refusal: RefusalOf<DoTaskReply>): void {
  const wasDone = hasReason(refusal, REASON.alreadyDone) || hasReason(refusal, REASON.taskMovedOn);
  // `areaAllsubtasks` is a list of lists, hence the flattening. A step outside it gets the general
  // reason box instead of the coin shortage handling.
  const isLoaded = homeData().areaAllsubtasks.flat().includes(subTaskId);
  // The cast relies on these two refusals carrying the same fields as a successful reply.
  if (wasDone) doTaskReturn(refusal as DoTaskReply);
  else if (hasReason(refusal, REASON.coinsShort) && isLoaded) coinsAreShort(refusal, subTaskId);
  else if (hasReason(refusal, REASON.notCurrentTask)) showReason(refusal);
  else showReasonBox(refusal);
  // This runs after whichever branch was taken above, as it depends on the code alone.
  offerTickets(refusal.ret_code, TICKETS);
}

function doTaskReturn({ sub_task_id: subTaskId, pos_info, task_info }: DoTaskReply): void {
  const home = homeData();
  notify('REQ_SYNC_PROP', [T.COIN]);
  home.updateCurTaskInfo(task_info);
  // The colour isn't stored: the player chooses it next.
  for (const { pos_id, level, cleaned, added } of pos_info) home.updatePos(pos_id, { level, cleaned, added });
  // The step is stored before `DO_TASK_RET` goes out, because listeners such as the task button's
  // badge work out their state from the home.
  home.updateSubTask(taskOfStep(subTaskId), subTaskId, true);
  if (subTaskId === STORY_STEP.dogFound) notify('REQ_PET_INIT_CHANGE', PetInitStatus.IN_BOX);

  const posList = pos_info.map(({ pos_id, cleaned, level, color }) => ({
    posId: pos_id,
    isCleaned: cleaned === 1,
    level,
    color,
  }));
  notify('DO_TASK_RET', { subTaskId, subTaskInfo: getSubTaskInfo(subTaskId), posList });
  notify('UPDATE_STAR_AFTER_TASK_DONE', subTaskId);

  const task = getTaskInfo(task_info.task_id);
  // A finished task with a reward of either kind waits until the gift is claimed. Without one
  // there is nothing to claim, so the next task is requested at once. A task missing from the
  // table counts as having no reward.
  if (task_info.finished > 0 && !task?.reward && !task?.bigReward) notify('REQ_NEXT_TASK');
  // At 0, each position that still awaits its first colour has one requested for it here.
  if (ConstVal('IF_OPEN_CHANGE_COLOR') === 0) {
    for (const { pos_id } of pos_info.filter(awaitsFirstColor)) sendReqAutoSetTaskPosColor(pos_id);
  }
}

function awaitsFirstColor({ pos_id, level }: BuiltPos): boolean {
  const hasColors =
    isColorPos(pos_id) && getPosIdByPrefixLevelColor(pos_id, level, undefined, true).length > 0;
  // An unknown position yields undefined rather than 0, so it doesn't count as waiting. The loop
  // in `doTaskReturn` passes no paid colours, so storing the new level doesn't disturb this test.
  return hasColors && homeData().posInfo.get(pos_id)?.paidColor.length === 0;
}
