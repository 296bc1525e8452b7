import { BUFF } from '#config/BUFF';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { currentPlayer } from '#core/currentPlayer';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import type { Node, Point } from '#engine';
import { engineVersion, host } from '#engine';
import { debugMode } from '#log/debugMode';
import { GameLogger } from '#log/GameLogger';
import type { ChosenRole } from '#net/requests/connection';
import type { AD_POS } from './AD_POS';
import { applyLogin, type LoginDetails } from './applyLogin';
import { ChannelArgs, type ChannelValue } from './ChannelArgs';
import { AdRequest } from './channels/ads/AdRequest';
import { clearAllLocalUserData, downloadFiles } from './files';
import { HostDefaults } from './HostDefaults';
import { startHostServices } from './hostServices';
import { miniHost } from './miniHost';
import { createOrder, type PayArgs, payOrder } from './pay/createOrder';
import { payHostId } from './pay/hostIds';
import type { OrderWatch } from './pay/OrderWatch';
import { payService } from './pay/payService';
import { SDK_TYPE } from './SDK_TYPE';
import type { SPECIAL_ENTRY } from './SPECIAL_ENTRY';
import { SpecialEntries } from './SpecialEntries';
import { cur_sdk } from './sdkPlatform';
import { serverLink } from './serverLink';
import { type Area, shareCapture } from './share/captures';
import { copyLink } from './share/copyLink';
import { type ShareMessage, type ShareMeta, share } from './share/share';
import { findTessik, setAccount, type Tessik } from './Tessik';

declare module '#engine/kernel/Events' {
  /** Raised on the channel. */
  interface Events {
    /** The first step of the breeding guide is done: a good moment to prompt for a rating. */
    ASK_FOR_EVALUATE: [];
    /** The player has allowed the game to use their profile. */
    EVENT_USER_AUTHORIZE: [userInfo: object];
    /** The game server has received the player's profile. */
    AUTH_CONFIRMED: [];
    /** The server is ready for the host payment of an order. */
    EVENT_PREPARE_PAY_DONE: [args: PayArgs];
  }
}

/** The game's id in the billing service. */
const GAME_ID = 'donut';
export type Done = () => void;

/**
 * Base class of channels. A channel covers everything that differs between hosts: each subclass adds its host's login,
 * payments, shares and ads to the common behaviour. `sdkPlatform()` returns the channel of this run.
 */
export abstract class BaseSDK extends HostDefaults {
  /** The arguments sent with every order. */
  channelConfig = new ChannelArgs();
  protected tessik: Tessik | null = null;
  private readonly entries = new SpecialEntries();
  private readonly localArgs = new Map<string, unknown>();

  /** Initialises the channel. Start-up calls it once, right after creating the channel. */
  init(): void {
    this.onInit();
    this.tessik = findTessik();
    if (!this.tessik) GameLogger.Log('this host has no publisher SDK');
    const args = new ChannelArgs(this.tessik);
    this.channelConfig = args;
    args.set('gameid', GAME_ID);
    args.set('app_version', gameConfig.clientVer);
    args.set('engine_version', engineVersion);
    args.set('deviceid', '1111');
    args.set('udid', '2222');
    args.set('platform', 'web');
    for (const key of ['app_channel', 'login_channel', 'pay_channel', 'ff_channel']) {
      args.set(key, this.getChannelName());
    }
    args.set('old_accountid', '');
    if (this.tessik) setAccount(this.tessik);
    this.getSystemInfoSync();
  }

  /** Starts the host's standard services. */
  onInit(): void {
    const host = miniHost();
    if (host) startHostServices(host);
  }

  /** Starts the publisher's SDK. Resolves with false if it is missing or fails. */
  protected async startTessik(): Promise<boolean> {
    try {
      await this.tessik?.tsInit();
      return this.tessik !== null;
    } catch (error) {
      GameLogger.LogError(`tsInit fail:${JSON.stringify(error)}`);
      return false;
    }
  }

  getTessik(): Tessik | null {
    return this.tessik;
  }

  setChannelArgs(key: string, value: ChannelValue): void {
    this.channelConfig.set(key, value);
  }
  getAid(): ChannelValue | undefined {
    return this.channelConfig.get('aid');
  }
  getOldAccountid(): string {
    return String(this.channelConfig.get('old_accountid') ?? '');
  }

  /** Returns a value kept for this run only, such as the chosen server. */
  getLocalArgs(key: string): unknown {
    return this.localArgs.get(key);
  }
  setLocalArgs(key: string, value: unknown): void {
    this.localArgs.set(key, value);
  }

  hasSpecialEntry(entry: SPECIAL_ENTRY): boolean {
    return this.entries.has(entry);
  }
  addSpecialEntry(entry: SPECIAL_ENTRY): void {
    this.entries.add(entry);
  }
  removeSpecialEntry(entry: SPECIAL_ENTRY): void {
    this.entries.delete(entry);
  }
  setSpecialEntryFromConf(): void {
    this.entries.followSwitches();
  }

  /** Maps a text id to this channel's replacement, if it has one. */
  getChannelTextID(textId: number): number {
    if (cur_sdk() === SDK_TYPE.SDK_WXIN) return textId;
    return Number(getGeneralConfig('channel/text_map')?.[textId] ?? textId);
  }

  // The login.

  /** Signs in to the host; ends in `EVENT_USER_INFO_RET` or `EVENT_LOGIN_FAILED`. */
  abstract doLogin(): void;

  /** Signs in to the game server, on channels that have their own auth request. */
  doAuth?(): void;

  /** Adds the player's chosen server or role to the auth record. */
  checkAuthData(record: ChosenRole): void {
    const lsid = this.getLocalArgs('select_lsid');
    const userId = this.getLocalArgs('select_user_id');
    if (typeof lsid === 'number') record.select_lsid = lsid;
    else if (userId) record.select_user_id = String(userId);
  }

  /** The device record that goes with the login. */
  getDiInfo(): Record<string, unknown> {
    const username = currentPlayer()?.nickname;
    const { clientVer } = serverLink.now;
    return { ...(username && { username }), clientVer, channel: gameConfig.app_channel, system: 'android' };
  }

  /** The game server has accepted the login. */
  onAuthSuccess(data?: LoginDetails): void {
    if (!data) return GameLogger.LogError('login response data erorr');
    applyLogin(this, data);
    this.setLocalArgs('select_lsid', '');
    this.setLocalArgs('select_user_id', '');
    this.updateNickNameAndAvatarIcon();
    notify('DO_AUTH_SUCCESS');
  }

  /** Clears the host login after the game server or the host has rejected it. */
  clearAuthData(): void {}
  updateNickNameAndAvatarIcon(): void {}

  // Files.

  /** Downloads files to the device in advance. `done` receives whether all succeeded. */
  downloadFiles<O extends object>(
    paths: readonly string[],
    owner: O,
    done: (this: O, ok: boolean) => void,
    progress?: (part: number) => void,
  ): void {
    downloadFiles(paths, owner, done, progress);
  }

  /** Clears the host's file cache. `done` receives 0 on success, or 1 if nothing was removed. */
  clearAllLocalUserData(done: (code: 0 | 1) => void = () => {}): void {
    clearAllLocalUserData(done);
  }

  /** Sets whether downloads are cached for later runs. */
  switchAutoCacheFile(on: boolean): void {
    if (host.fileCache) host.fileCache.autoCacheFile = on;
  }

  getSavedFileList(): void {
    if (debugMode.IS_DEBUG) host.fileCache?.getSavedFileList();
  }

  override checkCleanLocalInvalideFiles(): void {
    host.fileCache?.checkCleanInvalideLocalFiles();
  }

  // Shares. Both callbacks may be left out, and at most one of them runs.

  share(message: ShareMessage, success?: Done, fail?: Done, button?: Node): void {
    share(this, message, success, fail, button);
  }

  /** The host's own share sheet. A web page has none, and copies a link instead. */
  do_channel_share(
    pos: Point,
    shareTitle: string,
    query: string,
    shareImg: string,
    success?: Done,
    fail?: Done,
  ): void {
    copyLink({ pos, shareTitle, shareImg, query, success, fail });
  }

  /** Asks a followed player for help. */
  do_req_help(
    _at: Point,
    title: string,
    query: string,
    imagePath: string,
    success?: Done,
    fail?: Done,
  ): void {
    notify('SHARE_TO_FOLLOWED', { meta: this.genShareMetaData(title, query, imagePath), success, fail });
  }

  genShareMetaData(title: string, query: string, url: string): ShareMeta {
    return { title, url, ...(query && { query }) };
  }

  shareRecAreaWithCurSceneCapture(
    shareId: string,
    title: string,
    query: string,
    area: Area,
    otherwise: string,
    success?: Done,
    fail?: Done,
  ): void {
    shareCapture(this, { shareId, title, query }, { area, quality: 0.9, otherwise }, success, fail);
  }

  // Ads.

  /** Shows a rewarded ad. The caller grants the reward in `success`. */
  reqWatchAd(pos: AD_POS, success?: Done, fail?: Done): void {
    if (currentPlayer()?.hasBuff(BUFF.BUFF_VIP_AD_FREE)) success?.();
    else this.watchAD(pos, success, fail);
  }

  /** Takes the place of the host's ads on the local page. */
  testAd?: (request: AdRequest) => void;

  /** Plays an ad through the host. Hosts without ads succeed immediately. */
  watchAD(_pos: AD_POS, success?: Done, fail?: Done): void {
    if (this.testAd) this.testAd(new AdRequest(success, fail));
    else success?.();
  }
  initPreLoadAd(): void {}

  // Payments. Every order ends in `SEND_ORDER_PAY` or `ORDER_FAILED`.

  /** Takes the place of the host's payment on the local page. */
  testPayment?: (args: PayArgs) => void;

  payable(): boolean {
    return this.testPayment !== undefined;
  }

  createOrder(goodsId: string, goodsCount = 1, extInfo?: object): void {
    createOrder(this, goodsId, goodsCount, extInfo);
  }

  /** Handles the order service's response. */
  onCreateOrder(response: string, goodsId: string, goodsCount: number, order: OrderWatch): void {
    payOrder(this, response, goodsId, goodsCount, order);
  }

  /** Pays for a created order through the host. */
  pay(args: PayArgs): void {
    if (this.testPayment) this.testPayment(args);
    else args.order.failed('this channel has no payment');
  }
  testPay(): void {}
  /** Whether iOS players can pay through customer service now. */
  checkIosPayByCS(): boolean {
    return false;
  }

  getExtJson(): unknown {
    return undefined;
  }
  getSDKUid(): string {
    return currentPlayer()?.sdkuid ?? '';
  }
  getRoleId(): string {
    return currentPlayer()?.userId ?? '';
  }
  getSDKVersion(): string {
    return '1.0.0';
  }

  /** Points the billing service at the player's host. Called before every login. */
  initJFPurchaseURL(): void {
    this.setChannelArgs('hostid', payHostId(cur_sdk(), debugMode.IS_DEBUG));
    this.tessik?.setPropStr('TESSIK_JF_GAS3_URL', payService.purchaseUrl);
  }
  initJFLoginURL(): void {
    this.tessik?.setPropStr('TESSIK_JF_GAS3_URL', payService.loginUrl);
  }
}
