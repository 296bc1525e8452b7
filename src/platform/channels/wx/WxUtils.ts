/*
 * Connects the game to a mini-game host's global API, looked up through `miniHost()` at each use.
 * `init` reads the launch options once and subscribes to network, show and hide events. Login
 * takes two steps, a code and then the profile, and ends with `EVENT_USER_INFO_RET`, which carries
 * both. Where the host or an operation is missing, most methods fall back to `BaseSDK`.
 */
import type { GameLanguageSupport } from '#config/GameLanguageSupport';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { DESIGN_HEIGHT, DESIGN_WIDTH, type Point } from '#engine';
import type { AD_POS } from '../../AD_POS';
import { BaseSDK, type Done } from '../../BaseSDK';
import { type HostCalls, type HostProfile, type LaunchOptions, miniHost } from '../../miniHost';
import { pageLanguage } from '../../pageLanguage';
import type { PayArgs } from '../../pay/createOrder';
import { queryText } from '../../share/query';
import { AdRequest, getsRealAds } from '../ads/AdRequest';
import { playVideo, type VideoAd } from '../ads/video';
import { beginLogin, type IfNewest, loginFailed, removeProfileButton, showProfileButton } from '../login';
import { endingOrder } from '../orders';
import { offerForward, openShareSheet } from '../shares';
import { type CustomerServiceOptions, openConversation } from './customerService';

declare module '../../miniHost' {
  // The operation is optional because `payable` and `pay` test for it to choose between the host's
  // payment and the base class's.
  interface MiniHost {
    requestMidasPayment?(options: { outTradeNo: string; [more: string]: unknown } & HostCalls): void;
  }
}

/** The width of the canvas on which the host draws friend data. */
const FIXED_ODT_CANVAS_WIDTH = 720;
/** The launch scene of a card in a group chat. */
const GROUP_SCENE = 1044;

/** The WeChat mini-game channel, and the base of hosts with the same API. Without a host, it serves the local page. */
export class WxUtils extends BaseSDK {
  /**
   * Created for the first ad and reused for later ones.
   */
  protected rewardedVideoAd?: VideoAd;
  /**
   * Holds the options of the first launch. Those that come with a later show event are passed on
   * but not stored here.
   */
  private launchOptions: LaunchOptions | null = null;
  private networkType?: string;

  override init(): void {
    super.init();
    const host = miniHost();
    if (!host) return;
    host.setPreferredFramesPerSecond?.(60);
    this.launchOptions = host.getLaunchOptionsSync?.() ?? null;
    const canvas = host.getOpenDataContext?.().canvas;
    if (canvas) {
      canvas.width = FIXED_ODT_CANVAS_WIDTH;
      // Keeps the design's proportions at the fixed width: a design of 360 by 640 would give 720 *
      // 640 / 360 = 1280.
      canvas.height = (FIXED_ODT_CANVAS_WIDTH * DESIGN_HEIGHT) / DESIGN_WIDTH;
    }
    offerForward(host, queryText);
    // Accepts both spellings of the field, and keeps the last known type if a report has neither.
    const noteNetwork = (state: { networkType?: string; network_type?: string }) => {
      this.networkType = state.network_type || state.networkType || this.networkType;
    };
    host.getNetworkType?.({ success: noteNetwork });
    host.onNetworkStatusChange?.(noteNetwork);
    host.onHide?.(() => notify('PLATFORM_ON_HIDE'));
    host.onShow?.((options) => notify('PLATFORM_ON_SHOW', options));
  }

  override getLocale(): GameLanguageSupport {
    return miniHost() ? super.getLocale() : pageLanguage();
  }

  override getSystemInfoSync(): void {
    this.readSystemInfo(miniHost());
  }

  override getLaunchOptionsSync(): LaunchOptions | null {
    return this.launchOptions ?? super.getLaunchOptionsSync();
  }

  override getGroupScene(): number | undefined {
    return miniHost() ? GROUP_SCENE : super.getGroupScene();
  }

  /**
   * Of the base record, only `username` and `clientVer` are kept. The fields after the spread win
   * over equally named system fields. `networkType` is undefined until the host has first reported
   * it.
   */
  override getDiInfo(): Record<string, unknown> {
    if (!miniHost()) return super.getDiInfo();
    const { username, clientVer } = super.getDiInfo();
    const { networkType } = this;
    return { ...this.getPlatformSystemInfo(), username, clientVer, networkType, channel: 'wx' };
  }

  /** Gets a code from the host, then the player's signed profile. */
  doLogin(): void {
    const host = miniHost();
    // The same `ifNewest` wraps the callbacks of both steps, so it has to be passed on to
    // `doGetUserInfo` rather than created anew there.
    const ifNewest = beginLogin(this);
    const fail = ifNewest((error: unknown) => loginFailed(this, 'WX', error));
    if (!host?.login) return fail('this host has no accounts');
    host.login({ success: ifNewest(({ code }) => this.doGetUserInfo(code, ifNewest)), fail });
  }

  /** A player who hasn't allowed the profile yet has to tap the host's button. It stays until they consent. */
  private doGetUserInfo(sessionCode: string, ifNewest: IfNewest): void {
    const host = miniHost()!;
    // Serves both the direct answer and the button. An absent signature or profile text becomes an
    // empty string, so the event always has all three fields.
    const done = ifNewest(({ signature = '', rawData = '' }: Partial<HostProfile>) => {
      removeProfileButton();
      this.event('EVENT_USER_INFO_RET', { sessionCode, signature, rawData });
    });
    // A tap without a profile leaves the button in place for another try. If no button can be
    // shown, login goes on with an empty profile instead of stopping here.
    const fail = ifNewest(() => {
      if (!showProfileButton(host, 'wxlocal/wx_login_btn.png', (profile) => profile && done(profile)))
        done({});
    });
    // A host without `getUserInfo` goes straight to the button.
    if (host.getUserInfo) host.getUserInfo({ withCredentials: true, success: done, fail });
    else fail();
  }

  override watchAD(pos: AD_POS, success?: Done, fail?: Done): void {
    const host = miniHost();
    // Tests the host's ad support and `getsRealAds` before creating an ad, and otherwise leaves
    // the request to the base class.
    if (!host?.createRewardedVideoAd || !getsRealAds()) return super.watchAD(pos, success, fail);
    this.rewardedVideoAd ??= host.createRewardedVideoAd({ adUnitId: gameConfig.channel_settings.ad_unit });
    playVideo(this.rewardedVideoAd, new AdRequest(success, fail));
  }

  override do_channel_share(
    at: Point,
    title: string,
    query: string,
    imageUrl: string,
    success?: Done,
    fail?: Done,
  ): void {
    if (miniHost()) openShareSheet(miniHost(), { title, imageUrl, query }, success, fail);
    else super.do_channel_share(at, title, query, imageUrl, success, fail);
  }

  override payable(): boolean {
    // True if either payment route is available, in the same order in which `pay` tries them.
    return miniHost()?.requestMidasPayment !== undefined || super.payable();
  }

  override pay(args: PayArgs): void {
    const host = miniHost();
    if (!host?.requestMidasPayment) return super.pay(args);
    // `outTradeNo` carries the order's `sn`, which ties the host's payment to that order. `data`
    // may be absent, and then `buyQuantity` is undefined. The options from `endingOrder` are
    // spread last, so they would replace equal names above.
    host.requestMidasPayment({
      mode: 'game',
      currencyType: 'CNY',
      offerId: gameConfig.channel_settings.pay_id,
      buyQuantity: args.order_response.data?.buyQuantity,
      outTradeNo: args.order_response.sn,
      ...endingOrder(args.order),
    });
  }

  override hasCustomerService(): boolean {
    return miniHost()?.openCustomerServiceConversation !== undefined;
  }
  override openCustomerService(options: CustomerServiceOptions = {}): void {
    openConversation(options);
  }
}
