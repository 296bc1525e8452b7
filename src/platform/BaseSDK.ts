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
import { clearAllLocalUserData, downloadFiles } from './files';
import { HostDefaults } from './HostDefaults';
import { startHostServices } from './hostServices';
import { HUAWEI, setHuaweiAccount } from './huaweiAccount';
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
import { type Area, shareCapture, upperPart } from './share/captures';
import { type ShareMessage, type ShareMeta, share } from './share/share';
import { findTessik, type Tessik } from './Tessik';

declare module '#engine/kernel/Events' {
  /** Raised on the channel. */
  interface Events {
    /** The breeding guide has taken its first step: a good moment to ask for a rating. */
    ASK_FOR_EVALUATE: [];
    /** The player lets the game use his profile. */
    EVENT_USER_AUTHORIZE: [userInfo: object];
    /** The game server knows the player's profile. */
    AUTH_CONFIRMED: [];
    EVENT_PREPARE_PAY_DONE: [order: object];
  }
}

/** The game's id on the billing side. */
const GAME_ID = 'donut';
type Done = () => void;

/**
 * The channel: everything that differs between the hosts that the client runs in. One object stands for the host of
 * this run; `sdkPlatform()` gives it. Each kind of host has a class that adds the host's own login, payment, shares
 * and ads to what is the same everywhere.
 */
export abstract class BaseSDK extends HostDefaults {
  /** What goes with every order. */
  channelConfig = new ChannelArgs();
  protected tessik: Tessik | null = null;
  private readonly entries = new SpecialEntries();
  private readonly localArgs = new Map<string, unknown>();

  /** Prepares the channel; start-up calls it once, as soon as the channel is there. */
  init(): void {
    this.onInit();
    this.tessik = findTessik();
    if (!this.tessik) GameLogger.Log('this host has no SDK of the maker');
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
    if (this.tessik && this.getChannelName() === HUAWEI) setHuaweiAccount(this.tessik);
    this.getSystemInfoSync();
  }

  /** Starts what the host does for every game. */
  onInit(): void {
    const host = miniHost();
    if (host) startHostServices(host);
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

  /** Values for the run: the chosen server, say. */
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

  /** The id of the text that stands for this one on the channel. */
  getChannelTextID(textId: number): number {
    if (cur_sdk() === SDK_TYPE.SDK_WXIN) return textId;
    return Number(getGeneralConfig('channel/text_map')?.[textId] ?? textId);
  }

  // The login.

  /** Signs in to the host; ends in `EVENT_USER_INFO_RET` or `EVENT_LOGIN_FAILED`. */
  abstract doLogin(): void;

  /** Signs in to the game server, where the channel has a request of its own for that. */
  doAuth?(): void;

  /** Adds the server, or the role on it, that the player has chosen. */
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

  /** Forgets the host's login, which the game server or the host has refused. */
  clearAuthData(): void {}
  updateNickNameAndAvatarIcon(): void {}

  // Files.

  /** Brings files onto the device ahead of their use; `done` gets whether every one came. */
  downloadFiles<O extends object>(
    paths: readonly string[],
    owner: O,
    done: (this: O, ok: boolean) => void,
    progress?: (part: number) => void,
  ): void {
    downloadFiles(paths, owner, done, progress);
  }

  /** Removes the files that the host keeps; gives 0 when they are gone, 1 when nothing was removed. */
  clearAllLocalUserData(done: (code: 0 | 1) => void = () => {}): void {
    clearAllLocalUserData(done);
  }

  /** Whether downloads are kept for the next run. */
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

  /** The host's own share sheet. */
  do_channel_share(
    _at: Point,
    _title: string,
    _query: string,
    _picture: string,
    _ok?: Done,
    fail?: Done,
  ): void {
    fail?.();
  }

  /** Asks a followed player for help. */
  do_req_help(_at: Point, title: string, query: string, picture: string, success?: Done, fail?: Done): void {
    notify('SHARE_TO_FOLLOWED', { meta: this.genShareMetaData(title, query, picture), success, fail });
  }

  genShareMetaData(title: string, query: string, url: string): ShareMeta {
    return { title, url, ...(query && { query }) };
  }

  shareWithCurSceneCapture(shareId: string, title: string, query: string, success?: Done, fail?: Done): void {
    shareCapture(this, { shareId, title, query }, { area: upperPart(), quality: 0.7 }, success, fail);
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

  /** Has the player watch an ad for a reward; `success` gives it. */
  reqWatchAd(pos: AD_POS, success?: Done, fail?: Done): void {
    if (currentPlayer()?.hasBuff(BUFF.BUFF_VIP_AD_FREE)) success?.();
    else this.watchAD(pos, success, fail);
  }

  /** The host's ad player. Where there is none, nobody goes without the reward. */
  watchAD(_pos: AD_POS, success?: Done, _fail?: Done): void {
    success?.();
  }
  initPreLoadAd(): void {}

  // Payments. Every order ends in `SEND_ORDER_PAY` or `ORDER_FAILED`.

  payable(): boolean {
    return false;
  }

  createOrder(goodsId: string, goodsCount = 1, extInfo?: object): void {
    createOrder(this, goodsId, goodsCount, extInfo);
  }

  /** The order service has answered. */
  onCreateOrder(response: string, goodsId: string, goodsCount: number, order: OrderWatch): void {
    payOrder(this, response, goodsId, goodsCount, order);
  }

  /** The host's payment of a created order. */
  pay({ order }: PayArgs): void {
    order.failed('this channel has no payment');
  }
  testPay(): void {}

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

  /** Tells the billing side which host the player is on; before every login. */
  initJFPurchaseURL(): void {
    this.setChannelArgs('hostid', payHostId(cur_sdk(), debugMode.IS_DEBUG));
    this.tessik?.setPropStr('TESSIK_JF_GAS3_URL', payService.purchaseUrl);
  }
  initJFLoginURL(): void {
    this.tessik?.setPropStr('TESSIK_JF_GAS3_URL', payService.loginUrl);
  }
}
