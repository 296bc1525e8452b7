import { ConstVal } from '#config/ConstVal';
import type { Node } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import type { WatchADType } from '#platform/share/watchAdLog';
import { watchAd } from '#ui/watchAd';
import { sendReqAdCnt, sendReqWatchAds } from './adRequests';

export interface StrengthAd {
  pos: AD_POS.NO_STRENGTH_AD | AD_POS.NORMAL_STRENGTH_AD;
  /** The name of the page and the ad's purpose in the log. */
  page: string;
  type: WatchADType;
  hold: Node[];
  /** The server has answered, or no ad is left today. */
  ended?: (ok: boolean) => void;
}

const LIMITS = {
  [AD_POS.NO_STRENGTH_AD]: 'STRENGTH_AD_CNT',
  [AD_POS.NORMAL_STRENGTH_AD]: 'VIDEO_STRENGTH_WATCH_LIMIT',
} as const;

/** Plays a rewarded ad and claims its strength. */
export function watchStrengthAd({ pos, page, type, hold, ended }: StrengthAd): void {
  const log = { page, control: 'watch btn', type, place: `${page} AD watch btn` };
  const limit = ConstVal(LIMITS[pos], Number.POSITIVE_INFINITY);
  const skipped = (noneLeft: boolean) => {
    if (!noneLeft) return;
    sendReqAdCnt(pos);
    ended?.(false);
  };
  watchAd({ pos, hold, log, limit, skipped }, () => sendReqWatchAds(pos, ended, hold));
}
