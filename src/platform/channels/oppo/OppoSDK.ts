/*
 * Connects login, payment, sharing and ads to the Oppo host. `doLogin` stores the host's user,
 * whose token `doAuth`, `getExtJson` and `pay` read later, so a login has to succeed before
 * `doAuth`. Rewarded videos also wait for the ad service that `onInit` starts. Both kinds of ad
 * are loaded first and shown from their load listener, which checks whether the ad is still
 * wanted.
 */
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { device, type Point } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { AD_POS } from '../../AD_POS';
import { BaseSDK, type Done } from '../../BaseSDK';
import { GamePerformace, GamePerformaceLevel } from '../../GamePerformace';
import { applyUpdatesAtOnce } from '../../hostServices';
import { type LaunchOptions, miniHost } from '../../miniHost';
import type { PayArgs } from '../../pay/createOrder';
import { AdRequest, getsRealAds } from '../ads/AdRequest';
import { followVideo, rewardNextFrame, type VideoAd } from '../ads/video';
import { beginLogin, loginFailed, signIn } from '../login';
import { endingOrder } from '../orders';
import { openShareSheet } from '../shares';
import { type InsertAd, type OppoUser, oppoHost } from './OppoHost';

/** The Oppo quick-game channel. */
export class OppoSDK extends BaseSDK {
  private user?: OppoUser;
  /**
   * Turns true only when the ad service reports success. Until then `watchAD` calls `success`
   * without a video.
   */
  private adsAvail = false;
  private videoAd?: VideoAd;
  /** The request for which the host loads a video. */
  private awaited?: AdRequest;
  private insertAd?: InsertAd;

  override onInit(): void {
    // Set before the host is looked up, so the device flags and the performance level hold even
    // without a host.
    Object.assign(device, { android: true, mobile: true, ios: false, pc: false });
    GamePerformace.performaceLevel = GamePerformaceLevel.MIDDLE;
    const host = oppoHost();
    if (!host) return;
    host.initAdService?.({
      appId: gameConfig.app_id,
      isDebug: true,
      success: () => {
        this.adsAvail = true;
      },
      fail: (error) => GameLogger.Log(`init adservice fail:${JSON.stringify(error)}`),
    });
    host.onHide?.(() => notify('PLATFORM_ON_HIDE'));
    host.onShow?.((options) => notify('PLATFORM_ON_SHOW', options));
    applyUpdatesAtOnce(host);
  }

  override getSystemInfoSync(): void {
    this.readSystemInfo(miniHost());
  }
  override getLaunchOptionsSync(): LaunchOptions | null {
    return oppoHost()?.getLaunchOptionsSync?.() ?? null;
  }
  override isEnterFromDesktopIcon(): boolean {
    return true;
  }

  doLogin(): void {
    const host = oppoHost();
    const ifNewest = beginLogin(this);
    const fail = ifNewest((error: unknown) => loginFailed(this, 'Oppo', error));
    // Without a host the login still ends through `fail`, which runs at once because this login is
    // the newest.
    if (!host) return fail('this host has no accounts');
    const success = ifNewest((user: OppoUser) => {
      this.user = user;
      this.event('EVENT_USER_INFO_RET');
    });
    host.login({ pkgName: gameConfig.channel_settings.package_name, success, fail });
  }

  override doAuth(): void {
    const pkg_name = gameConfig.channel_settings.package_name;
    // Needs the user that `doLogin` has stored. The token serves as the session code, and the
    // whole user goes along as JSON.
    signIn(this, 'auth/do_auth_op', this.user!.token, { pkg_name, rawData: JSON.stringify(this.user) });
  }

  override payable(): boolean {
    return true;
  }
  override getExtJson(): object {
    const { app_version, engine_version } = this.channelConfig.all();
    return { openId: this.user?.token, appVersion: app_version, engineVersion: engine_version };
  }
  override pay({ order_response: { data }, order }: PayArgs): void {
    oppoHost()?.pay({
      appId: Number(gameConfig.app_id),
      pkgName: gameConfig.channel_settings.package_name,
      token: this.user?.token,
      timestamp: Number(data?.etc),
      orderNo: data?.orderNo,
      paySign: data?.signature,
      ...endingOrder(order),
    });
  }
  override testPay(): void {
    this.createOrder('1234', 1);
  }

  /**
   * True when the host has no share sheet; `do_channel_share` then leaves the share to the game's
   * own panel by a notification.
   */
  override sharesInside(): boolean {
    return miniHost()?.shareAppMessage === undefined;
  }
  override do_channel_share(
    pos: Point,
    title: string,
    query: string,
    imageUrl: string,
    success?: Done,
    fail?: Done,
  ): void {
    if (!this.sharesInside()) openShareSheet(miniHost(), { title, imageUrl, query }, success, fail);
    else notify('SHOW_INNER_SHARE', { pos, shareTitle: title, shareImg: imageUrl, query, success, fail });
  }

  override watchAD(_pos: AD_POS, success?: Done, fail?: Done): void {
    const host = oppoHost();
    // When no real video can be shown, the player gets the reward at once instead of a failure.
    if (!host?.createRewardedVideoAd || !this.adsAvail || !getsRealAds()) return success?.();
    const posId = gameConfig.channel_settings.ad_unit;
    // One ad object serves all requests, and its load listener is attached only once. The listener
    // therefore can't hold a request of its own and reads the current one from `awaited`.
    this.videoAd ??= whenLoaded(host.createRewardedVideoAd({ posId }), (ad) => this.showVideo(ad));
    const request = new AdRequest(success, fail);
    followVideo(this.videoAd, request, rewardNextFrame(request), (error) => request.failed(error));
    // A request that has already ended must neither replace the awaited one nor start a load.
    if (request.destroyed) return;
    // Stored before the load starts, so that the listener finds the request however soon the host
    // responds.
    this.awaited = request;
    void this.videoAd.load();
  }

  private showVideo(ad: VideoAd): void {
    const request = this.awaited;
    // Cleared before showing, so that a second load event for the same request finds nothing to
    // show.
    this.awaited = undefined;
    if (!request || request.destroyed) return;
    request.shown();
    void ad.show();
  }

  /** An interstitial ad takes the place of banners. One that loads after it has been hidden isn't shown. */
  override watchBannerAD(): void {
    const host = oppoHost();
    if (!host?.createInsertAd) return;
    const posId = gameConfig.channel_settings.banner_unit;
    // Repeated calls reuse the ad and load it again. After a hide and a new call the field holds
    // another ad, so a late load of the old one fails the comparison.
    this.insertAd ??= whenLoaded(host.createInsertAd({ posId }), (ad) => this.insertAd === ad && ad.show());
    this.insertAd.load();
  }
  override hideBannerAD(): void {
    this.insertAd?.destroy();
    this.insertAd = undefined;
  }
}

/**
 * Passes the ad to `show` itself, because the caller's field isn't assigned until this function
 * has returned.
 */
function whenLoaded<A extends VideoAd | InsertAd>(ad: A, show: (ad: A) => unknown): A {
  ad.onLoad(() => show(ad));
  return ad;
}
