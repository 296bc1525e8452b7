import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { MarketMgr } from '#market/MarketMgr';
import { offerRun } from '#market/offers/OfferRun';
import { countOffer } from '#market/offers/unasked';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { sendTestLog } from '#net/serviceRequests';
import type { LaunchOptions } from '#platform/miniHost';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { openView } from '#scene/view/openView';
import { showNext } from '#scene/view/PopUpQueue';
import { ReturnRewardGiftView } from './ReturnRewardGiftView';
import { sendRechargeRecord, sendReqRecommandGiftInfo } from './requests';
import { returnPlayerMgr } from './returnPlayerMgr';
import type { WelcomeInfo } from './wire';

/** Starts the recharge activity that the launch link names. Only one host has such links. */
export function checkReturnPlayer(options?: LaunchOptions | null, ended?: () => void): void {
  sendTestLog('do precheck return player record');
  if (cur_sdk() !== SDK_TYPE.SDK_QQMINI) return ended?.();
  const { activity } = options?.query ?? {};
  if (activity) returnPlayerMgr().linkedActivity = activity;
  sendRechargeRecord(ended);
}

export const checkReturnPlayerRecord = (ended: () => void): void =>
  checkReturnPlayer(sdkPlatform()?.getLaunchOptionsSync(), ended);

/** Greets a player who has been away for long, before anything else goes on in the scene. */
export function greetReturnedPlayer(ended: () => void): void {
  const scene = getRunningScene();
  const greet = (info: WelcomeInfo) => {
    if (info.reward_id === 0) return ended();
    returnPlayerMgr().greetedIn = scene;
    sendReqRecommandGiftInfo(); // the gift follows the greeting
    offerRun().scene_first_check = true; // so the scene makes no offer of its own
    const opened = (view: ReturnRewardGiftView) => view.updateView(info);
    showNext(() => openView(ReturnRewardGiftView, { layer: UI_ZORDER_POPUP, opened, ended }), scene);
  };
  GameMessageMgr.ask('back_flow_play/query_back_flow_info', {}, greet, {
    isReadOnly: true,
    onRefused: ended,
  });
}

export function sweepHome(ended: () => void): void {
  const sweep = ({ pos_list }: { pos_list: string[] }) => {
    if (pos_list.length > 0) notify('DO_RET_REWARD_CLEAN', { pos_list });
    ended();
  };
  GameMessageMgr.ask('back_flow_play/query_has_furniture_need_clean', {}, sweep, { onRefused: ended });
}

/** Shows the recharge tasks once a day, but not on top of the greeting. */
export function checkPopFirstShow(ended: () => void): void {
  const { isRechargeActive, recharge, greetedIn } = returnPlayerMgr();
  const scene = getRunningScene();
  const isDue = isRechargeActive && recharge?.is_day_first && MarketMgr.getInstance().isShopOpened();
  if (!isDue || greetedIn === scene) return ended();
  countOffer();
  notify('SHOW_PLAYER_RECHARGE_VIEW', { ended });
}
