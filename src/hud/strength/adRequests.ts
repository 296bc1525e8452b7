import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { Handler, type Node } from '#engine';
import { GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { AD_POS } from '#platform/AD_POS';
import { watchedAds } from '#platform/watchedAds';
import { PlayerProxy } from '#player/PlayerProxy';

declare module '#core/Notifications' {
  interface Notifications {
    /** The number of ads watched at this position has been loaded. */
    UPDATE_AD_CNT: AD_POS;
  }
}

const { NO_STRENGTH_AD, NORMAL_STRENGTH_AD } = AD_POS;

/** Reports a watched ad and shows its reward. `ended` receives whether the server accepted it. */
export function sendReqWatchAds(pos: AD_POS, ended?: (ok: boolean) => void, hold: Node[] = []): void {
  const accepted = ({ reward }: { reward: ItemAmount[] }) => {
    ended?.(true);
    if (pos === NO_STRENGTH_AD) sendReqAdCnt(NO_STRENGTH_AD);
    if (pos === NO_STRENGTH_AD || pos === NORMAL_STRENGTH_AD) showStrength(pos, reward);
  };
  const onRefused = (refusal: Refusal) => {
    forgetAd();
    ended?.(false);
    showReason(refusal);
    // The count may be out of date, or the ad may have been counted although its reply was lost.
    sendReqAdCnt(pos);
  };
  GameMessageMgr.ask('ad/view_ad', { pos }, accepted, { needReSend: true, hold, onRefused });
}

export function sendReqAdCnt(pos: AD_POS): void {
  const { records } = PlayerProxy.getCurPlayerProxy();
  const store = ({ cnt }: { cnt: number }) => {
    records.updateViewAdData(pos, cnt);
    notify('UPDATE_AD_CNT', pos);
  };
  GameMessageMgr.ask('ad/get_ad_cnt', { pos }, store, readQuietly);
}

function showStrength(pos: AD_POS, reward: ItemAmount[]): void {
  const callback = Handler.once(null, () => {
    if (pos === NORMAL_STRENGTH_AD) notify('CHECK_SHOW_AD_VIP', pos);
    forgetAd();
  });
  if (reward.length > 0) notify('COMMON_GET_AWARD', { data: reward, callback });
  notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.STRENGTH]);
  sendReqAdCnt(NORMAL_STRENGTH_AD);
}

function forgetAd(): void {
  watchedAds().success_view_ad = false;
}
