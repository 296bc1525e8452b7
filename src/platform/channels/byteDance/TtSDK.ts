/*
 * Connects the game to the ByteDance host for login, payment, sharing, screen recording, ads and
 * the customer service button. `doLogin` stores what `HostLogin` collects and raises
 * `EVENT_USER_INFO_RET`; `doAuth` sends the stored login, so it can't run earlier. A payment takes
 * two steps: `pay` has the order prepared on the server, and the event that follows starts the
 * host's payment through the listener added in `init`.
 */
import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { MENU_SHARE_TITLE } from '#config/TextId';
import { gameConfig } from '#core/gameConfig';
import { clock, device, formatUrl, type Node, type Point } from '#engine';
import type { AD_POS } from '../../AD_POS';
import type { Done } from '../../BaseSDK';
import { type MiniHost, miniHost, type UserInfoButtonOptions } from '../../miniHost';
import type { PayArgs } from '../../pay/createOrder';
import { orderByTessik } from '../../pay/tessikOrder';
import { shareImages } from '../../share/shareImages';
import { AdRequest } from '../ads/AdRequest';
import { Banner } from '../ads/Banner';
import { followVideo, rewardNextFrame } from '../ads/video';
import { hostNamed } from '../hostInterface';
import { beginLogin, loginFailed, signIn } from '../login';
import { orderInSession } from '../orders';
import { openShareSheet } from '../shares';
import type { ByteDanceLogin } from '../wire';
import { WxUtils } from '../wx/WxUtils';
import { doPay, preparePay } from './gamePayment';
import { HostLogin } from './login';
import { ScreenRecorder } from './ScreenRecorder';

export interface ByteDanceHost extends MiniHost {
  createContactButton?(options: UserInfoButtonOptions): { destroy(): void };
}

/** The ByteDance mini-game channel. */
export class TtSDK extends WxUtils {
  /**
   * Has no value until a login is done, and `doAuth` reads it without a check.
   */
  private authData!: ByteDanceLogin;
  private readonly banner = new Banner();
  private kefuButton?: { destroy(): void };

  override init(): void {
    Object.assign(device, { pc: false, mobile: true });
    super.init();
    // Without this listener a prepared order would never reach the host's payment.
    this.on('EVENT_PREPARE_PAY_DONE', this, (args) => doPay(this, args));
    void this.startTessik();
  }

  override getConfType(): GAME_CONF_TYPE {
    return GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE;
  }
  override isEnterFromDesktopIcon(): boolean {
    return true;
  }

  override doLogin(): void {
    const host = miniHost();
    const ifNewest = beginLogin(this);
    const failed = (error: unknown) => loginFailed(this, 'TT', error);
    if (!host?.login) return failed('this host has no accounts');
    // Replaces the whole record, so nothing of an earlier login stays in it.
    const done = ifNewest((login: ByteDanceLogin) => {
      this.authData = login;
      this.event('EVENT_USER_INFO_RET');
    });
    new HostLogin(host, ifNewest, done, failed).attempt();
  }

  override doAuth(): void {
    signIn(this, 'auth/do_auth_tt', this.authData.session_code, this.authData);
    const host = miniHost()!;
    host.onShareAppMessage?.(() => ({
      title: GameLanguage.getTextById(MENU_SHARE_TITLE),
      imageUrl: formatUrl(shareImages.urlOf('main_share/00001.jpg')),
      query: '',
    }));
    // `doAuth` runs again after a reconnect. A second recorder would add its own listeners to the
    // host's, and each recording would be announced twice.
    if (host.getGameRecorderManager)
      this.screenRecorder ??= new ScreenRecorder(host.getGameRecorderManager());
  }

  override payable(): boolean {
    return this.getPlatformSystemInfo().platform.toLowerCase() !== 'ios';
  }
  override createOrder(goodsId: string, _goodsCount = 1, extInfo?: object): void {
    orderInSession(goodsId, () => orderByTessik(this, goodsId, extInfo));
  }
  override pay(args: PayArgs): void {
    preparePay(this, args);
  }
  override testPay(): void {
    this.createOrder('1234', 10);
  }

  override do_channel_share(
    _at: Point,
    title: string,
    query: string,
    imageUrl: string,
    success?: Done,
    fail?: Done,
  ): void {
    const templateId = gameConfig.channel_settings.share_template;
    openShareSheet(miniHost(), { title, templateId, imageUrl, query, desc: title }, success, fail);
  }

  /** The host loads its videos in advance. If none is ready and none can be loaded, the reward is granted. */
  override watchAD(_pos: AD_POS, success?: Done, fail?: Done): void {
    // Stars aren't checked here, so beginners watch ads too.
    const ad = miniHost()?.createRewardedVideoAd?.({ adUnitId: gameConfig.channel_settings.ad_unit });
    if (!ad) return success?.();
    const request = new AdRequest(success, fail);
    // The error listener does nothing on purpose: a video that isn't ready makes `show` reject,
    // and the request has to survive that so that loading can be tried. Failures are handled
    // through the promises below.
    followVideo(ad, request, rewardNextFrame(request), () => {});
    if (request.destroyed) return;
    const show = async () => {
      // The request may have been given up while the video was loading. A video that arrives after
      // that isn't shown.
      if (request.destroyed) return;
      request.shown();
      return ad.show();
    };
    const loadAndShow = () => {
      // Replaces the long limit that `shown` has just set for the failed attempt by the 15,000 ms
      // for loading. If they run out, the reward is granted.
      request.loading(request.waived);
      return ad.load().then(show);
    };
    // The first `catch` handles a video that wasn't ready, the second one a failure of loading or
    // of the second `show`.
    show()
      .catch(loadAndShow)
      .catch(() => clock.frameOnce(1, request, request.rewarded));
  }

  override watchBannerAD(target: Node): void {
    if (ModuleSwitchMgr.isModuleOpen('BANNER_OPEN'))
      this.banner.show(gameConfig.channel_settings.banner_unit, target);
  }
  override hideBannerAD(): void {
    this.banner.hide();
  }

  override hasCustomerService(): boolean {
    return hostNamed<ByteDanceHost>('tt')?.createContactButton !== undefined;
  }
  override checkCreateKefuButton(left: number, top: number): void {
    // Removes the previous button first, since its reference is about to be overwritten and it
    // could no longer be destroyed.
    this.checkDestroyKefuButton();
    // The size is meant for a screen 720 wide. At a width of 360 the scale is 0.5 and the button
    // measures 85 by 39. `left` and `top` are passed on unscaled.
    const scale = this.getPlatformSystemInfo().screenWidth / 720;
    this.kefuButton = hostNamed<ByteDanceHost>('tt')?.createContactButton?.({
      type: 'image',
      image: formatUrl('wxlocal/btn_kefu.png'),
      withCredentials: true,
      style: { left, top, width: 170 * scale, height: 78 * scale, borderWidth: 0 },
    });
  }
  override checkDestroyKefuButton(): void {
    this.kefuButton?.destroy();
    this.kefuButton = undefined;
  }
}
