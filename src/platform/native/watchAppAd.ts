/*
 * Runs one rewarded-ad request from the free path to the last callback. An ad that is ready is
 * shown at once; otherwise loading comes first and showing follows from its callback. Every
 * outcome ends in `success` or `fail`, and the steps are reported along the way.
 */
import { NO_AD } from '#config/TextId';
import { tip } from '#config/tip';
import { GameLogger } from '#log/GameLogger';
import type { AD_POS } from '../AD_POS';
import { TelvoMgr } from '../reports/TelvoMgr';
import { Telvotype } from '../reports/Telvotype';
import { AppAD } from './AppAD';
import { AppNacreMarket } from './AppNacreMarket';
import type { AppSDK } from './AppSDK';

/** Shows a rewarded ad, loading one first if none is ready. Without ads in the shell, the reward is free. */
export function watchAppAd(channel: AppSDK, pos: AD_POS, success?: () => void, fail?: () => void): void {
  const unit = channel.getADUnitID();
  const ads = AppAD.getInst();
  // An id that is not a number gives NaN, which differs from 0, so it counts as an ad unit.
  if (Number(unit) === 0 || !ads.adDeviceEnable) return success?.();
  const report = (type: Telvotype) => TelvoMgr.getInstance().postIOSAdToTelvo(pos, type);
  const loadNext = () => channel.preloadAD && ads.loadAd();

  const ended = (watched: boolean) => {
    if (watched) {
      success?.();
      report(Telvotype.onAdRewarded);
    } else fail?.();
    report(Telvotype.onAdClosed);
    loadNext();
  };
  const failed = (reason: string) => {
    report(Telvotype.ShowAdFail);
    GameLogger.Log(`the ad failed: ${reason}`);
    fail?.();
    loadNext();
  };
  const show = () => {
    // An earlier request has taken the ad.
    if (ads.isShowing) return fail?.();
    report(Telvotype.OnAdOpened);
    ads.showAd(ended, failed);
  };
  const notLoaded = (reason: string) => {
    GameLogger.Log(`no ad could be loaded: ${reason}`);
    tip(NO_AD);
    fail?.();
  };

  report(Telvotype.ShowAd);
  AppNacreMarket.setPropStr(AppNacreMarket.KEY.AD_UNIT_ID, String(unit));
  // An ad that is already showing also leads to `show`, which then fails this request instead of
  // starting a load.
  if (ads.isReady || ads.isShowing) show();
  else ads.loadAd(show, notLoaded);
}
