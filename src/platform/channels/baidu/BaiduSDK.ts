/*
 * Connects the game to the Baidu host for login, payment, play time notices and rewarded videos. A
 * login fills one shared record in steps: first the device's id, then a session code, then the
 * profile if the player grants it. `doAuth` sends that record to the server, so it has to run
 * after those steps. The first successful login also starts listening for the host's play time
 * notice, which later sends the player back to the login page.
 */
import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, Handler } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { AD_POS } from '../../AD_POS';
import type { LoginDetails } from '../../applyLogin';
import type { Done } from '../../BaseSDK';
import type { HostCalls, HostProfile, MiniHost } from '../../miniHost';
import type { PayArgs } from '../../pay/createOrder';
import { serverLink } from '../../serverLink';
import { AdRequest, getsRealAds } from '../ads/AdRequest';
import { playVideo } from '../ads/video';
import { compareVersion } from '../compareVersion';
import { hostNamed } from '../hostInterface';
import { beginLogin, type IfNewest, loginFailed, signIn } from '../login';
import { endingOrder, orderInSession } from '../orders';
import { QQminiCreateUserInfoButton } from '../qq/userInfoButton';
import type { BaiduLogin } from '../wire';
import { WxUtils } from '../wx/WxUtils';

export interface BaiduHost extends MiniHost {
  /** The device's id, which stands in for an account while the player isn't signed in to the app. */
  getSwanId(calls: HostCalls<{ data: { swanid: string; swanid_signature: string } }>): void;
  isLoginSync?(): { isLogin?: boolean };
  requestPolymerPayment?(options: { orderInfo: Record<string, unknown> } & HostCalls): void;
  /**
   * Both the method and its result may be absent, so `followPlayTime` uses an optional call at
   * each step.
   */
  getAntiAddiction?():
    | { onAntiAddiction(listener: (notice: { state: number; msg: string }) => void): void }
    | undefined;
}

const OLDEST_APP = '12.24';
const RETRY_MS = 1000;
const AD_GUARD_MS = 3000;
// biome-ignore format: a word list reads best as a block
const ORDER_FIELDS = [
  'dealId', 'appKey', 'totalAmount', 'tpOrderId', 'dealTitle', 'signFieldsRange', 'rsaSign', 'bizInfo',
];

const swan = () => hostNamed<BaiduHost>('swan');

/** The Baidu mini-game channel. */
export class BaiduSDK extends WxUtils {
  /**
   * One record serves every login of this channel. Each step overwrites only its own fields.
   */
  private readonly authData: BaiduLogin = {
    session_code: '',
    data: '',
    iv: '',
    swanid: '',
    swanid_signature: '',
    is_login_sync: false,
    is_user_info_auth: true,
  };
  /**
   * Minus infinity makes the first request pass the guard whatever the clock says, because the
   * difference is then infinite.
   */
  private lastAdTime = Number.NEGATIVE_INFINITY;
  /**
   * Also tells whether the play time listener is registered. A login without details stores an
   * empty object, so the field still counts as set.
   */
  private lastLogin?: LoginDetails;

  override init(): void {
    // Has to come before the parent's `init`, so that whatever reads the global `wx` from there on
    // gets the Baidu host.
    Object.assign(globalThis, { wx: swan() });
    super.init();
  }

  override getConfType(): GAME_CONF_TYPE {
    return GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE;
  }
  override getChannelName(): string {
    return 'baiduminigame';
  }
  override checkInnerHost(): string {
    return `${gameConfig.channel_settings.web_host}/wechat_game/checkEnv.txt`;
  }
  override isEnterFromDesktopIcon(): boolean {
    return true;
  }

  override doLogin(): void {
    const host = swan();
    const ifNewest = beginLogin(this);
    const fail = ifNewest((error: unknown) => loginFailed(this, 'BD', error));
    if (!host?.login) return fail('this host has no accounts');
    const { host: app, version = '' } = host.getSystemInfoSync?.() ?? this.getPlatformSystemInfo();
    // Only the app named `baiduboxapp` is held to the minimum version. The check comes before any
    // request for an id, so the retry after the dialog can start from the beginning.
    if (app === 'baiduboxapp' && compareVersion(version, OLDEST_APP) < 0) return this.askForUpdate();
    const is_login_sync = host.isLoginSync?.().isLogin ?? false;
    host.getSwanId({
      success: ifNewest(({ data: { swanid, swanid_signature } }) => {
        Object.assign(this.authData, { swanid, swanid_signature, is_login_sync });
        const addProfile = ifNewest((code: string) => this.addProfile(code, ifNewest));
        // A player who is signed in to the app gets a code from the host. For anybody else the
        // signature of the device's id takes the place of the code.
        if (is_login_sync) host.login!({ success: ({ code }) => addProfile(code), fail });
        else addProfile(swanid_signature);
      }),
      fail,
    });
  }

  private askForUpdate(): void {
    // Confirming and declining each get a handler of their own, and both log in again after 1000
    // ms. The version is checked again then, so the dialog returns until the app is new enough.
    const retry = () => Handler.once(this, () => clock.once(RETRY_MS, this, this.doLogin));
    notify('SHOW_MSG', {
      text: '由于系统升级，请前往应用市场进行APP的版本更新',
      buttons: ['确定'],
      title: '温馨提示',
      onConfirm: retry(),
      onDecline: retry(),
    });
  }

  private addProfile(session_code: string, ifNewest: IfNewest): void {
    // Withdraws the consent that the initial value or an earlier login left in the record. It's
    // only set again once the host has returned profile data.
    Object.assign(this.authData, { session_code, is_user_info_auth: false });
    const host = swan()!;
    const fail = ifNewest(() => QQminiCreateUserInfoButton(this, host, this.authData));
    if (!host.getUserInfo) return fail();
    host.getUserInfo({
      withCredentials: true,
      success: ifNewest(({ iv = '', data = '' }: Partial<HostProfile> & { data?: string }) => {
        Object.assign(this.authData, { iv, data, is_user_info_auth: data !== '' });
        this.event('EVENT_USER_INFO_RET');
      }),
      fail,
    });
  }

  override doAuth(): void {
    signIn(this, 'auth/do_auth_bd', this.authData.session_code, this.authData);
  }

  override onAuthSuccess(data?: LoginDetails): void {
    super.onAuthSuccess(data);
    // The host's listener is added once, at the first success. Later logins only replace the
    // details, which `leave` reads when the notice arrives.
    if (!this.lastLogin) this.followPlayTime();
    this.lastLogin = data ?? {};
  }

  /** The host decides when a minor has played long enough. */
  private followPlayTime(): void {
    const leave = ({ state, msg }: { state: number; msg: string }) => {
      GameLogger.Log(`onAntiAddiction ${state} ${msg}`);
      serverLink.now.stop();
      const data = { type: 'ADDICTION_LIMIT', data: this.lastLogin };
      notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.LOGIN, data });
    };
    // An error thrown by the host is only logged, so it can't break off a login that has already
    // succeeded.
    try {
      swan()?.getAntiAddiction?.()?.onAntiAddiction(leave);
    } catch (error) {
      console.error(error);
    }
  }

  override payable(): boolean {
    return swan()?.requestPolymerPayment !== undefined;
  }
  override createOrder(goodsId: string, goodsCount = 1, extInfo?: object): void {
    orderInSession(goodsId, () => super.createOrder(goodsId, goodsCount, extInfo));
  }
  override pay({ order_response, order }: PayArgs): void {
    const etc = (order_response.data?.etc ?? {}) as Record<string, unknown>;
    // Copies just the listed fields. Anything else in `etc` is dropped, and a listed field that
    // the server left out becomes undefined.
    const orderInfo = Object.fromEntries(ORDER_FIELDS.map((field) => [field, etc[field]]));
    swan()!.requestPolymerPayment!({ orderInfo, ...endingOrder(order) });
  }
  override testPay(): void {
    this.createOrder('1234', 1);
  }

  /** A request right after another one is a double tap, and shows no ad. */
  override watchAD(_pos: AD_POS, success?: Done, fail?: Done): void {
    // A refused request doesn't move the guard. After an ad requested at 10,000 ms, a tap at
    // 12,500 ms fails and one at 13,000 ms goes through.
    if (clock.now - this.lastAdTime < AD_GUARD_MS) return fail?.();
    this.lastAdTime = clock.now;
    const host = swan();
    if (!host?.createRewardedVideoAd || !getsRealAds()) return success?.();
    const { ad_unit: adUnitId, ad_app_id: appSid } = gameConfig.channel_settings;
    // The video object is created once and reused, so it keeps the ad unit of the first request.
    // `playVideo` attaches the listeners of each request and removes them at its end.
    this.rewardedVideoAd ??= host.createRewardedVideoAd({ adUnitId, appSid });
    const request = new AdRequest(success, fail);
    playVideo(this.rewardedVideoAd, request, () => request.mute());
  }
}
