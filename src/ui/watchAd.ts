import { ConstVal } from '#config/ConstVal';
import { NO_ADS_LEFT } from '#config/TextId';
import { tip } from '#config/tip';
import { holdClicks, type Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { type WatchADType, watchADClientLog } from '#platform/share/watchAdLog';
import { watchedAds } from '#platform/watchedAds';

export interface RewardedAd {
  pos: AD_POS;
  /** Take no click until the ad has ended: its button, and whatever would make the ad worthless. */
  hold: readonly Node[];
  /** The page, its control and the purpose in the log. `place` names both, unless it is given. */
  log?: { page: string; control: string; type: WatchADType; place?: string };
  /** How many ads are paid each day at this position. None plays beyond that. */
  limit?: number;
  /** The ad wasn't watched to its end, or didn't play because `noneLeft` today. */
  skipped?: (noneLeft: boolean) => void;
}

/**
 * Plays a rewarded ad. `watched` claims its reward, with `needReSend: true`, since a watched ad can't be repeated. While
 * ads are switched off, it runs without one. Exactly one of `watched` and `skipped` runs, even if the page has closed.
 */
export function watchAd(ad: RewardedAd, watched: () => void): void {
  const release = holdClicks(...ad.hold);
  const skipped = (noneLeft: boolean) => {
    release();
    ad.skipped?.(noneLeft);
  };
  const play = () => {
    const ads = watchedAds();
    const ended = () => {
      release();
      watched();
    };
    ads.success_view_ad = false;
    const channel = sdkPlatform();
    if (!channel || !ConstVal('CAN_WATCH_AD')) return ended();
    log('watching', ad);
    channel.reqWatchAd(
      ad.pos,
      () => {
        log('watched', ad);
        ads.success_view_ad = true;
        ended();
      },
      () => skipped(false),
    );
  };
  ifAdsLeft(ad, play, () => skipped(true));
}

/** Asks the server whether another ad is paid today, and says so if not. An unknown count stops nobody. */
export function ifAdsLeft(
  { pos, limit }: Pick<RewardedAd, 'pos' | 'limit'>,
  then: () => void,
  otherwise?: () => void,
): void {
  if (limit === undefined) return then();
  const counted = ({ cnt }: { cnt: number }) => {
    if (cnt < limit) return then();
    tip(NO_ADS_LEFT, 'watch strength ad limit');
    otherwise?.();
  };
  GameMessageMgr.ask('ad/get_ad_cnt', { pos }, counted, { isReadOnly: true, onRefused: () => then() });
}

function log(behavior: 'watching' | 'watched', { log }: RewardedAd): void {
  if (!log) return;
  const { page, control, type, place = `${page} ${control}` } = log;
  watchADClientLog(behavior, page, control, `${behavior}AD at ${place}`, type);
}
