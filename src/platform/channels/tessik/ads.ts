/*
 * Plays a rewarded ad in two SDK calls, `loadAd` and then `showAd`, and reports each result to the
 * `AdRequest`.
 */
import { gameConfig } from '#core/gameConfig';
import type { BaseSDK } from '../../BaseSDK';
import { serverLink } from '../../serverLink';
import { watchedAds } from '../../watchedAds';
import type { AdRequest } from '../ads/AdRequest';

/** Loads and shows a rewarded ad through the publisher's SDK. A build without an ad unit grants every reward. */
export function watchTessikAd(channel: BaseSDK, request: AdRequest): void {
  const adUnitId = gameConfig.channel_settings.ad_unit;
  // `args` comes last, so it can replace the blank goods fields. The result is undefined without
  // an SDK.
  const call = (methodId: string, args: object) =>
    channel
      .getTessik()
      ?.tsExtendFunc({ methodId, channel: channel.getChannelName(), goodsId: '', goodsCount: 0, ...args });
  // An ad unit of '0' counts as none.
  const loading = adUnitId && adUnitId !== '0' ? call('loadAd', { adUnitId }) : undefined;
  watchedAds().canRealWatchAD = loading !== undefined;
  if (!loading) return request.rewarded();
  const show = () => {
    // The request may have been destroyed while the ad was loading.
    if (request.destroyed) return;
    request.shown();
    request.mute();
    // A `showAd` that returns nothing becomes a rejection, so the request still ends, through
    // `failed`.
    const showing = call('showAd', { userip: serverLink.now.clientIP }) ?? Promise.reject('not offered');
    showing.then(
      () => request.rewarded(),
      (error) => request.failed(error),
    );
  };
  loading.then(show, (error) => request.unavailable(error));
}
