import { ConstVal } from '#config/ConstVal';
import { NO_ADS_LEFT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { AD_POS } from '#platform/AD_POS';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Entry } from '#scene/entries';
import { sendReqAdCnt } from './adRequests';

/** How many strength ads the player has watched today; -1 until the count has been loaded. */
export function getWatchStrengthTVCnt(): number {
  return PlayerProxy.getCurPlayerProxy().records.viewAdData[AD_POS.NORMAL_STRENGTH_AD]?.cnt ?? -1;
}

const isUsedUp = () =>
  getWatchStrengthTVCnt() >= ConstVal('VIDEO_STRENGTH_WATCH_LIMIT', Number.POSITIVE_INFINITY);

function isNeeded(): boolean {
  const { strength } = PlayerProxy.getCurPlayerProxy().bag;
  return strength <= ConstVal('VIDEO_STRENGTH_LOW_THRESHOLD', strength) && !isUsedUp();
}

/** Offers strength for an ad, and draws attention to it when strength is low. */
export const videoEntry: Entry = {
  open() {
    if (getWatchStrengthTVCnt() < 0) sendReqAdCnt(AD_POS.NORMAL_STRENGTH_AD);
    else if (isUsedUp()) tip(NO_ADS_LEFT, 'watch strength ad limit');
    else notify('SHOW_STRENTH_WATCHAD');
  },
  badge: isNeeded,
  isLively: isNeeded,
  refreshOn: ['UPDATE_STRENGTH', 'UPDATE_AD_CNT'],
};
