import { checkBotVisible, popBotQueryView } from '#account/botQuery/botQuery';
import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { getFromScene, getRunningScene, isStaying } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { guideProxy } from '#hud/guide/GuideProxy';
import { TASK_LIST_NODE } from '#hud/guide/target';
import { checkAnnouncement } from '#login/announcement/showAnnouncement';
import { sendTestLog } from '#net/serviceRequests';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqGetOfflineProfit } from '#player/requests/claims';
import type { EntryChecks } from '#scene/entryChecks';
import { showNext } from '#scene/view/PopUpQueue';
import { sendReq2ndHouseDialog } from '../building/houses';
import { homeData } from '../data/homeData';
import { checkMansionIcon, sendReqFirstEnterGuide, sendReqMansionLetter } from '../mansion/mansion';
import { openTasksInTurn } from '../overlay/tasks/openTasksInTurn';
import { getHouseAndAreaByTaskId } from '../tables/tasks';
import { checkAddApp, checkDesktopIcon } from './launchChecks';

/** The checks of the home itself, and of the features that load before it. */
export const ownChecks: EntryChecks['home'] = {
  SHOW_2ND_HOUSE_DIALOG: sendReq2ndHouseDialog,
  SHOW_MANSION_LETTER: () => {
    checkMansionIcon();
    sendReqMansionLetter();
  },
  FIRST_ENTER_GUIDE: sendReqFirstEnterGuide,
  ANNOUCE_CHECK: checkAnnouncement,
  OFFLINE_PROFIT_CHECK: sendReqGetOfflineProfit,
  ADDAPP_CHECK: checkAddApp,
  ENTER_FROM_DESKTOP_ICON: checkDesktopIcon,
  FACEBOOK_BOT_QUERY: checkBotQuery,
  GUIDE_BREED_PET: () => notify('PET_BREED_GUIDE_CHECK'),
  START_GUIDE: startGuides,
  AUTO_OPEN_TASKLIST: autoOpenTaskList,
};

/** Offers the messenger bot right after login. */
function checkBotQuery(end: () => void): void {
  if (cur_sdk() !== SDK_TYPE.SDK_FACEBOOK || getFromScene() !== SceneEnum.LOGIN) return end();
  const scene = getRunningScene();
  const offer = () => showNext(() => popBotQueryView(end), scene);
  checkBotVisible().then((isOffered) => (isOffered && isStaying(scene) ? offer() : end()), end);
}

/** A quick player has opened the task list during the checks, and it would cover the button that a guide points at. */
function startGuides(end: () => void): void {
  const steps = guideProxy().anyPossibleGuideTask();
  if (steps.some(({ cNodeName }) => cNodeName !== TASK_LIST_NODE)) notify('TRY_CLOSE_TASK_LIST');
  notify('START_TRIGGER_GUIDE');
  end();
}

/** Opens the task list for a beginner whom no guide is about to lead. */
function autoOpenTaskList(end: () => void): void {
  const { taskId, houseId } = homeData();
  const isBeginner = PlayerProxy.getCurPlayerProxy().highestStar <= ConstVal('MAX_AUTO_OPEN_TASK_STAR', 50);
  const isGuided = guideProxy().anyPossibleGuideTask().length > 0;
  if (isBeginner && !isGuided && getHouseAndAreaByTaskId(taskId).houseId === houseId) openTasksInTurn();
  sendTestLog('do precheck auto open tasklist');
  end();
}
