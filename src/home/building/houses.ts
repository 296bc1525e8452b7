import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { HOUSE_UNLOCK_FAILED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import type { Node } from '#engine';
import { GameMessageMgr, quietly, readQuietly } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { LogicStack } from '#scene/LogicStack';
import { showNext } from '#scene/view/PopUpQueue';
import { homeData } from '../data/homeData';
import { askOwnHome } from './askOwnHome';
import { offerCoins } from './refusals';

/** Shows another house of the same home. `callback` runs once it is usable, and never if the house doesn't change. */
export function changeViewHouse(houseId: number, callback?: () => void): void {
  const home = homeData();
  if (!home.changeHouse(houseId)) return;
  const { houseUserId, isOwnHouse } = home;
  // First, so that the server knows the house when the entry checks ask about it.
  if (isOwnHouse) notify('MARK_LAST_HOUSE_ID', houseId);
  notify('CHANGE_HOUSE', { houseUserId, isOwnHouse, callback });
}

/** Shows a house in which there is something to do, and lists it. */
export function goToWork(houseId: number): void {
  // The story of a new house leads to the choice of its first area.
  changeViewHouse(houseId, () => homeData().asksForFirstArea || notify('TRY_OPEN_TASK_LIST'));
}

export function sendReqUnlockNewHouse(house_id: number): void {
  const onRefused = ({ lost }: Refusal) => {
    tip(HOUSE_UNLOCK_FAILED, '__unlock_new_house_fail');
    if (!lost) offerCoins();
  };
  askOwnHome('home/unlock_house', { house_id }, responseUnlockNewHouse, { needReSend: true, onRefused });
}

function responseUnlockNewHouse({ house_open_info }: { house_open_info: number[] }): void {
  homeData().maxHouseId = Math.max(...house_open_info);
  notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
  notify('UNLOCK_NEW_HOUSE_SUCCESS');
}

/** Opens the page that shows how far a house has come. */
export function sendReqCurHouseProgress(houseId: number): void {
  askOwnHome('home/query_house_progress', { house_id: houseId }, (progress) =>
    notify('OPEN_PROGRESS_HOUSE_PROFIT_VIEW', { houseId, progress }),
  );
}

export function sendQueryDayFinishedHouseReward(): void {
  askOwnHome('home/query_day_reward', {}, ({ house_list }) => setWaitingRewards(house_list), readQuietly);
}

function setWaitingRewards(houseIds: readonly string[]): void {
  homeData().dayFinishedHouseReward = houseIds;
  notify('QUERY_DAY_FINISHED_HOUSE_PROFIT_REWARD', houseIds);
}

/** Claims a finished house's reward of the day. */
export function sendReqGetDayFinishedHouseReward(house_id: number, hold?: Node | Node[]): void {
  GameMessageMgr.ask(
    'home/get_day_reward',
    { house_id },
    ({ reward_list }) => {
      notify('COMMON_GET_AWARD', { data: reward_list });
      setWaitingRewards(homeData().dayFinishedHouseReward.filter((id) => id !== String(house_id)));
      sendQueryDayFinishedHouseReward();
    },
    { needReSend: true, hold },
  );
}

const SECOND_HOUSE_STORY = { mainId: '70001', endNotification: 'REMOVE_2ND_HOUSE_DIALOG' } as const;

/** The entry step `SHOW_2ND_HOUSE_DIALOG`: tells the story of the second house if it is due. */
export function sendReq2ndHouseDialog(): void {
  const respond = ({ is_show }: { is_show: number }) => {
    if (is_show === 1) endDialogStep();
    else showNext(() => notify('TRIGGER_DIALOG', SECOND_HOUSE_STORY), getRunningScene());
  };
  askOwnHome('home/query_2nd_house_dialog', {}, respond, { onRefused: endDialogStep });
}

export function remove2ndHouseDialog(): void {
  GameMessageMgr.ask('home/mark_2nd_house_dialog', {}, undefined, quietly);
  endDialogStep();
}

function endDialogStep(): void {
  LogicStack.removeStack('HOME_SCENE_PRECHECK', 'SHOW_2ND_HOUSE_DIALOG');
}
