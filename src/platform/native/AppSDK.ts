import { AppProxy } from '#core/AppProxy';
import { currentPlayer } from '#core/currentPlayer';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { type Point, useHost } from '#engine';
import type { AuthReply, ChosenRole } from '#net/requests/connection';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { AD_POS } from '../AD_POS';
import type { LoginDetails } from '../applyLogin';
import { BaseSDK, type Done } from '../BaseSDK';
import type { GET_CONF_ADD_TYPE } from '../GET_CONF_ADD_TYPE';
import type { SystemInfo } from '../SystemInfo';
import { serverLink } from '../serverLink';
import { APP_CHANNEL } from './APP_CHANNEL';
import { AppAD } from './AppAD';
import { AppDetect } from './AppDetect';
import { AppDumpUtil } from './AppDumpUtil';
import { AppLoaderView } from './AppLoaderView';
import { AppNacreMarket } from './AppNacreMarket';
import { AppPush } from './AppPush';
import { AppStorage } from './appStorage';
import { createBridge } from './createBridge';
import { readDevice } from './deviceRecord';
import type { PlatformBridge, ShellConfig } from './PlatformBridge';
import { patchFileName } from './patchFileName';
import { writeRoleProperties } from './roleProperties';
import { nativeRuntime } from './runtime';
import { checkSilentLoadList, pauseSilentLoad, resumeSilentLoad } from './silentLoads';
import { watchAppAd } from './watchAppAd';

/** The app's auth request to the game server. */
export interface AppAuthRecord extends ChosenRole {
  player_id: string;
  session_code: string;
  /** The account credentials from the shell. */
  rawData: string;
  channel: string;
  system_info: SystemInfo;
  engine_ver: string;
}

declare module '#net/Requests' {
  interface Requests {
    'auth/do_auth_app': { args: AppAuthRecord; reply: AuthReply };
  }
}

/** The result codes of a store login. */
export const LOGIN_RET_CODE = {
  /** The session is over: the player has to sign in again. */
  NEED_RELOGIN: 401,
} as const;

const AGREED = 'showCompactViewDone';
/** Shells from this build on handle the user agreement themselves. */
const HANDLES_AGREEMENT = 1401352;

/** Base class of the Android and iOS channels: account, device, market, storage, ads and push notifications. */
export abstract class AppSDK extends BaseSDK {
  /** Another ad is loaded as soon as one has been shown. */
  preloadAD = false;
  protected mBridge: PlatformBridge | null = createBridge();
  protected readonly push = new AppPush(this);
  private appAuthData: AppAuthRecord | null = null;

  constructor() {
    super();
    // From here on, the client's storage is backed by the app's files.
    if (nativeRuntime()?.readText) useHost({ storage: new AppStorage() });
  }

  /** Reads the game configuration from the shell. Start-up calls this before the channel exists. */
  static getGameConfig(callback: (config: ShellConfig) => void): void {
    const bridge = createBridge();
    if (bridge) bridge.getGameConfig(callback);
    else callback({});
  }

  override getBridgeWrapper(): PlatformBridge | null {
    return this.mBridge;
  }
  override isAppSDK(): boolean {
    return true;
  }
  override configCDN(): boolean {
    return false;
  }
  override sdkCDN(): boolean {
    return true;
  }
  override getPatchBaseUrl(): string {
    return this.mBridge?.getPatchBaseUrl() ?? '';
  }
  /** The runtime caches by URL, so each patch has its own manifest, which the boot loader has downloaded. */
  override getVersionFileName(name: string): string {
    const patchVersion = this.mBridge?.getPatchInfoVersion();
    return patchVersion ? patchFileName(name, patchVersion) : name;
  }
  override getClientVersion(): string {
    return nativeRuntime()?.clientVersion ?? super.getClientVersion();
  }
  override getChannelName(): string {
    return this.mBridge?.getLoginChannel() || super.getChannelName();
  }
  override vibrateShort(): void {
    this.mBridge?.vibrate(10);
  }
  /** Whether the login scene shows the inputs for internal servers. */
  checkIsDebug(): boolean {
    return gameConfig.auto_check_debug;
  }

  /** Some stores have servers of their own. */
  override getConfAddrUrl(type: GET_CONF_ADD_TYPE): string {
    return gameConfig.app_channel_addr_list[this.getChannelName()]?.[type] ?? super.getConfAddrUrl(type);
  }

  override getPlatformSystemInfo(): SystemInfo {
    this.platformSystemInfo ??= this.mBridge && readDevice(this.mBridge);
    return super.getPlatformSystemInfo();
  }

  /** The native engine's build number. */
  protected get engineBuild(): number {
    return Number.parseInt(nativeRuntime()?.engineVersion.split('.').at(-1) ?? '', 10) || 0;
  }

  // The login: the store's account first, then the game server.

  doLogin(): void {
    const login = AppProxy.getCurAppProxy()?.appLoginData;
    if (!login) {
      if (this.getChannelName() === APP_CHANNEL.VERRANO) notify('STOP_TIP_LOADING');
      return AppNacreMarket.login({});
    }
    this.appAuthData = {
      player_id: login.sdkUid,
      session_code: login.session,
      rawData: login.sauthJson,
      channel: this.getChannelAlias(),
      system_info: this.getPlatformSystemInfo(),
      engine_ver: nativeRuntime()?.engineVersion ?? '',
    };
    this.event('EVENT_USER_INFO_RET');
  }

  /** Whether the user agreement is shown during the login, as older shells require. */
  protected delayUserProtocal(): boolean {
    return false;
  }

  override doAuth(): void {
    const { appAuthData } = this;
    if (!appAuthData) return;
    if (this.delayUserProtocal() && !LocalStorageMgr.getItem(AGREED)) {
      AppNacreMarket.setPropStr(AppNacreMarket.KEY.UID, appAuthData.player_id);
      AppNacreMarket.showCompact(false);
      return notify('NEED_COMPACT_CONFIRM');
    }
    const record = { ...appAuthData };
    this.checkAuthData(record);
    serverLink.now.signIn('auth/do_auth_app', record.session_code, record);
  }

  /** Called by the shell when its agreement view closes; 2 means declined. */
  onCompactConfirm(code: number): void {
    if (!this.delayUserProtocal() && this.engineBuild >= HANDLES_AGREEMENT) return;
    if (code === 2) return;
    LocalStorageMgr.setItem(AGREED, 1);
    if (!this.appAuthData) return;
    notify('DONE_COMPACT_CONFIRM');
    this.doAuth();
  }

  override onAuthSuccess(data?: LoginDetails): void {
    super.onAuthSuccess(data);
    const player = currentPlayer();
    if (!data || !player) return;
    writeRoleProperties(player, data);
    this.mBridge?.callNative('tessikLoginSuccess');
    this.mBridge?.callNative('uploadUserInfo');
    AppDumpUtil.setPropStr(AppDumpUtil.username, player.sdkuid);
    AppDumpUtil.setPropStr(AppDumpUtil.uid, player.sdkuid);
    AppDetect.setDetectUsername(player.nickname);
    AppDetect.setDetectUid(player.sdkuid);
    this.initPreLoadAd();
    this.push.start();
  }

  override clearAuthData(): void {
    this.appAuthData = null;
    AppProxy.getCurAppProxy()?.clearLoginData();
  }

  override sharesInside(): boolean {
    return true;
  }
  /** The shells have no share sheet, and the app has no address to link to, so a share stays inside the game. */
  override do_channel_share(
    pos: Point,
    shareTitle: string,
    query: string,
    shareImg: string,
    success?: Done,
    fail?: Done,
  ): void {
    notify('SHOW_INNER_SHARE', { pos, shareTitle, shareImg, query, success, fail });
  }

  // Payments and ads.

  override payable(): boolean {
    return true;
  }
  /** The store creates the order itself. */
  override createOrder(goodsId: string, _goodsCount = 1, extInfo?: object): void {
    AppNacreMarket.pay(goodsId, extInfo);
  }

  /** "0" in a build without ads. */
  getADUnitID(): string {
    return gameConfig.channel_settings.ad_unit || '0';
  }
  override watchAD(pos: AD_POS, success?: () => void, fail?: () => void): void {
    watchAppAd(this, pos, success, fail);
  }
  override initPreLoadAd(): void {
    if (this.getADUnitID() === '0' || !AppAD.getInst().adDeviceEnable) return;
    this.preloadAD = true;
    if (!AppAD.getInst().isReady) AppAD.getInst().loadAd();
  }

  // Push notifications, which not every shell supports.

  isQxPushEnable(): boolean {
    return false;
  }
  initQxPush(): void {}
  openNotificationSetting(): void {}
  updateQxPushSwitch(on: boolean): void {
    this.push.switch(on);
  }
  onRegisterNotificationDeviceToken(token: string): void {
    this.push.registered(token);
  }

  userCenterHasNotification(callback: (has: boolean) => void): void {
    this.mBridge?.userCenterHasNotification(callback);
  }
  onExtendFuncCall(text: string): void {
    AppLoaderView.onExtendFuncCall(text);
  }

  // Background downloads, which run while the loader is idle.

  checkSilentLoadList(): void {
    checkSilentLoadList();
  }
  pauseSilentLoad(): void {
    pauseSilentLoad();
  }
  resumeSilentLoad(): void {
    resumeSilentLoad();
  }
}
