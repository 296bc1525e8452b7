/*
 * Sends the mansion's requests and applies their replies. A reply is first stored in
 * `MansionManager` or `homeData`, and then announced by notifications, several of which carry no
 * data, so listeners have to find the new state already in place. Two of the requests are steps of
 * entering the home, which stay on the logic stack until they are explicitly removed. Opening the
 * mansion builds on a letter that was loaded before.
 */
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { Handler } from '#engine';
import { quietly } from '#net/GameMessageMgr';
import { LogicStack } from '#scene/LogicStack';
import { showNext } from '#scene/view/PopUpQueue';
import { askOwnHome } from '../building/askOwnHome';
import { sendReqCurHouseProgress } from '../building/houses';
import { chooseAreaLogic, nextTaskReturn } from '../building/newTask';
import { showReasonBox } from '../building/refusals';
import type { NewTaskReply } from '../building/wire';
import { homeData } from '../data/homeData';
import { MansionManager } from './MansionManager';
import type { MansionIcon, MansionLetter, MansionOpened } from './wire';

export const endLetterStep = (): void => LogicStack.removeStack('HOME_SCENE_PRECHECK', 'SHOW_MANSION_LETTER');
export const endFirstEnterStep = (): void =>
  LogicStack.removeStack('HOME_SCENE_PRECHECK', 'FIRST_ENTER_GUIDE');

/** The entry step `SHOW_MANSION_LETTER`: loads the invitation, and opens it if it is new. Closing it ends the step. */
export function sendReqMansionLetter(): void {
  // A refusal must end the step as well, or it would stay on the stack.
  askOwnHome('home/show_mansion_letter', {}, responseShowMansionLetter, { onRefused: endLetterStep });
}

function responseShowMansionLetter(letter: MansionLetter): void {
  // The value 0 means new. The invitation is then queued and the step stays open; with any other
  // value, such as 1, only the icon is updated and the step ends below.
  const isNew = letter.mansion_letter === 0;
  MansionManager.getInstance().data = letter;
  if (isNew) showNext(() => notify('OPEN_MANSION_INVITATION', false), getRunningScene());
  notify('UPDATE_MANSION_INVITATION');
  if (!isNew) endLetterStep();
}

/** Opens the invitation, whether or not it is new. */
export function sendReqReadInvitation(): void {
  askOwnHome('home/show_mansion_letter', {}, (letter) => {
    MansionManager.getInstance().data = letter;
    notify('OPEN_MANSION_INVITATION', true);
  });
}

export function markMansionOpen(): void {
  askOwnHome('home/mark_mansion_open', {}, responseMarkMansionOpen, {
    needReSend: true,
    // This handler only shows the award. Unlike the full response, it leaves the home's data alone
    // and asks for no progress.
    onLeft: ({ item_list }) => notify('COMMON_GET_AWARD', { data: item_list }),
  });
}

function responseMarkMansionOpen(reply: MansionOpened): void {
  const letter = MansionManager.getInstance().data;
  // The letter has to be loaded by now: without it, none of the steps below run.
  if (!letter) return;
  const { mansion_open_info: mansion, item_list } = reply;
  // Changed locally, so that the icon is updated without asking for the letter again.
  letter.invitation_icon_visible = 0;
  notify('UPDATE_MANSION_INVITATION');
  // Stored before the notification and `chooseAreaLogic`, so that both find the new mansion in the
  // home's data.
  homeData().mansionData[mansion.mansion_id] = mansion;
  notify('UNLOCK_NEW_HOUSE_SUCCESS');
  chooseAreaLogic(reply);
  // The progress request waits for the award's callback, and `once` keeps it from being sent
  // twice.
  notify('COMMON_GET_AWARD', {
    data: item_list,
    callback: Handler.once(null, () => sendReqCurHouseProgress(mansion.mansion_id)),
  });
}

export function sendReqQueryMansionArea(mansion_id: number): void {
  askOwnHome('home/query_mansion_area', { mansion_id }, (areas) => {
    // An empty list of options opens nothing.
    if (areas.options.length > 0) notify('SHOW_CHOOSE_MANSION_AREA', areas);
  });
}

export function sendReqChooseMansionArea(area_id: number): void {
  askOwnHome('home/choose_mansion_area', { area_id }, responseChooseMansionArea, { needReSend: true });
}

function responseChooseMansionArea(reply: NewTaskReply): void {
  // First, as it would also cancel the list that opens for the new area.
  notify('TRY_CLOSE_TASK_LIST');
  chooseAreaLogic(reply);
  // The stored icon belongs to the previous area, so it is requested anew.
  checkMansionIcon();
}

export function sendReqNextMansionTask(mansion_id: number): void {
  askOwnHome('home/next_mansion_task', { mansion_id }, nextTaskReturn, {
    needReSend: true,
    onRefused: showReasonBox,
  });
}

/** Refreshes the mansion's task icon. A player without a mansion has none. */
export function checkMansionIcon(): void {
  const store = (icon: MansionIcon) => {
    MansionManager.getInstance().icon_data = icon;
    notify('UPDATE_MANSION_TASK_ICON');
  };
  // Without a mansion nothing is sent, and the stored icon stays as it was, with no notification.
  if (homeData().newestMansion) askOwnHome('home/check_mansion_icon', {}, store, quietly);
}

const WELCOME = { mainId: '70011', endNotification: 'REMOVE_FIRST_ENTER_GUIDE' } as const;

/** The entry step `FIRST_ENTER_GUIDE`: welcomes the player to their mansion, once. */
export function sendReqFirstEnterGuide(): void {
  const respond = ({ first_enter_guide }: { first_enter_guide: number }) => {
    // Only 1 starts the welcome. The step then stays open here, and `WELCOME` gives the dialog a
    // notification to end with. Any other value, such as 0, ends the step at once, just as a
    // refusal does.
    if (first_enter_guide !== 1) endFirstEnterStep();
    else showNext(() => notify('TRIGGER_DIALOG', WELCOME), getRunningScene());
  };
  askOwnHome('home/first_enter_guide', {}, respond, { onRefused: endFirstEnterStep });
}
