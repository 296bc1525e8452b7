import { ConstVal } from '#config/ConstVal';
import type { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { type WatchADType, watchADClientLog } from '#platform/share/watchAdLog';
import { watchedAds } from '#platform/watchedAds';
import { sendReqWatchAds } from './adRequests';

export interface StrengthAd {
  pos: AD_POS;
  /** What the log calls the page, and the ad's purpose. */
  viewName: string;
  logType: WatchADType;
  /** The ad wasn't watched to its end, so nothing was sent. */
  skipped?: () => void;
  /** The server has answered. */
  ended?: (ok: boolean) => void;
}

/** Plays a rewarded ad and claims its strength. While ads are switched off, it claims the strength without one. */
export function watchStrengthAd({ pos, viewName, logType, skipped, ended }: StrengthAd): void {
  const log = (behavior: 'watching' | 'watched') =>
    watchADClientLog(behavior, viewName, 'watch btn', `${behavior}AD at ${viewName} AD watch btn`, logType);
  const watched = () => {
    log('watched');
    watchedAds().success_view_ad = true;
    sendReqWatchAds(pos, ended);
  };
  const channel = sdkPlatform();
  watchedAds().success_view_ad = false;
  if (!channel || !ConstVal('CAN_WATCH_AD')) return sendReqWatchAds(pos, ended);
  log('watching');
  channel.reqWatchAd(pos, watched, skipped);
}
