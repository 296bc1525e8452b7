import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Entry } from '#scene/entries';
import { getHourMinuteSecondText } from '#util/time/durations';
import { homeData } from '../data/homeData';
import { getUpgradeMinCoin } from '../data/progress';
import { MansionManager } from '../mansion/MansionManager';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the panel from which other players' yards are visited. */
    SHOW_PET_VISITOR_ENTRY_VIEW: void;
  }
}

const MANSION_ID = 4;

const player = () => PlayerProxy.getCurPlayerProxy();
const mansion = () => MansionManager.getInstance();

/** Whether the task list has something to do: a step that the player can pay for, or a finished task. */
function checkDoTaskBtnArrow(): boolean {
  const home = homeData();
  return !home.houseFinished && (home.taskFinished || player().bag.coin >= getUpgradeMinCoin(home));
}

export const doTaskEntry: Entry = {
  open: () => notify('TRY_OPEN_TASK_LIST'),
  badge: checkDoTaskBtnArrow,
  isLively: checkDoTaskBtnArrow,
  refreshOn: ['UPDATE_COIN', 'DO_TASK_RET', 'NEXT_TASK_RET'],
};

export const visitEntry: Entry = {
  open: () => notify('SHOW_PET_VISITOR_ENTRY_VIEW'),
  isShown: () => player().highestStar >= ConstVal('OPEN_NEXT_RANDOM_HOUSE_STAR', 0),
};

/** Counts down to the mansion's opening, until the player has the stars that open it anyway. */
export const invitationEntry: Entry = {
  open: () => notify('OPEN_MANSION_INVITATION', true),
  isShown: () => mansion().data?.invitation_icon_visible === 1,
  countdown: () =>
    player().highestStar >= ConstVal('HAOZHAI_OPEN_STAR', Number.POSITIVE_INFINITY)
      ? undefined
      : mansion().data?.open_countdown,
  formatTime: getHourMinuteSecondText,
  refreshOn: ['UPDATE_MANSION_INVITATION'],
};

export const mansionTaskEntry: Entry = {
  open() {
    notify('QUERY_MANSION_AREA', MANSION_ID);
    notify('TRY_CLOSE_TASK_LIST');
  },
  isShown: () => mansion().icon_data?.visible === 1,
  badge: () => mansion().icon_data?.passed === 1,
  refreshOn: ['UPDATE_MANSION_TASK_ICON'],
};
