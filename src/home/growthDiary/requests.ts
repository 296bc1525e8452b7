import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import type { Node } from '#engine';
import { countOffer } from '#market/offers/unasked';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import { LogicStack } from '#scene/LogicStack';
import { isSceneFree, showNext } from '#scene/view/PopUpQueue';
import { openUnasked } from '#scene/view/unasked';
import type { DiaryReply } from './wire';

const open = (reply: DiaryReply) => notify('SHOW_GROWTH_DIARY_VIEW', reply);

export function queryGrowthGiftpackData(show?: number, answered = open): void {
  GameMessageMgr.ask('growth_diary/query_growth_diary_data', { show }, answered, {
    page: getRunningScene()!,
  });
}

/** Loads the packs again for the open diary. A purchase announces itself once, which a lost connection can swallow. */
export function reloadGrowthGiftpacks(page: Node): void {
  const update = ({ client_data }: DiaryReply) => notify('UPDATE_GROWTH_GIFTPACK', client_data);
  GameMessageMgr.ask('growth_diary/query_growth_diary_data', {}, update, { page, ...quietly });
}

export function signInGrowthGiftpack(giftpack_type: number, hold: Hold): void {
  GameMessageMgr.ask(
    'growth_diary/sign_in',
    { giftpack_type },
    ({ item_list, client_data }) => {
      notify('COMMON_GET_AWARD', { data: item_list });
      notify('UPDATE_GROWTH_GIFTPACK', client_data);
    },
    { needReSend: true, hold },
  );
}

export function setShowTips(): void {
  GameMessageMgr.ask('growth_diary/set_show_tips', {}, undefined, quietly);
}

/** Opens the packs by themselves. While they load, the player may open another page; then they take a new turn. */
function openInTurn(): void {
  const answered = (reply: DiaryReply) => (isSceneFree() ? openUnasked(() => open(reply)) : openInTurn());
  showNext(() => queryGrowthGiftpackData(1, answered), getRunningScene());
}

/**
 * The entry step `POP_IN_HOME`. If the diary is due, it takes the place of all later steps, and opens once a guide that has
 * started before it is over.
 */
export function queryPopInHome(): void {
  const end = () => LogicStack.removeStack('HOME_SCENE_PRECHECK', 'POP_IN_HOME');
  const respond = ({ pop_in_home }: { pop_in_home: number }) => {
    if (pop_in_home !== 1) return end();
    countOffer();
    openInTurn();
    LogicStack.clearStack('HOME_SCENE_PRECHECK');
  };
  GameMessageMgr.ask('growth_diary/pop_in_home', {}, respond, { page: getRunningScene()!, onRefused: end });
}
