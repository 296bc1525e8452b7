import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { gameConfig } from '#core/gameConfig';
import { device, EventDispatcher, host, type Node } from '#engine';
import { CHANNEL_NAME_MAP } from './channelNames';
import type { ScreenRecorder } from './channels/byteDance/ScreenRecorder';
import { GET_CONF_ADD_TYPE } from './GET_CONF_ADD_TYPE';
import { type HostProfile, type LaunchOptions, type MiniHost, miniHost } from './miniHost';
import { attempt } from './native/attempt';
import type { PlatformBridge } from './native/PlatformBridge';
import { type SystemInfo, unknownSystem } from './SystemInfo';

/** The queries that the game makes about its host, with default results that each channel can override. */
export abstract class HostDefaults extends EventDispatcher {
  /**
   * On hosts with group chats: moves the player into a group's chat, a new one if `contextId` is empty. `joined` receives the
   * chat's id.
   */
  joinGroupChat?(groupId: string, contextId: string, joined: (contextId: string) => void): void;

  /** The device information reported by the host. */
  protected platformSystemInfo: SystemInfo | null = null;

  /** The loudest volume that the host plays. */
  readonly maxVolume: number = 2;
  /** Set after the login, on hosts that record the screen. */
  screenRecorder?: ScreenRecorder;

  /** Runs the callback once the channel knows the player's language. */
  onLanguageInitReady(ready: () => void): void {
    ready();
  }
  getLocale(): GameLanguageSupport {
    return GameLanguageSupport.CN;
  }
  /** Requests device information from the host. Despite the name, the result may arrive later. */
  getSystemInfoSync(): void {}
  /** Prefers a synchronous result, because the low-end device check runs right after start-up. */
  protected readSystemInfo(host: MiniHost | null): void {
    const onInfo = (info?: Partial<SystemInfo>) => {
      if (info) this.platformSystemInfo = { ...unknownSystem(), ...info };
    };
    attempt(() => onInfo(host?.getSystemInfoSync?.()), undefined);
    host?.getSystemInfo?.({ success: onInfo });
  }
  getPlatformSystemInfo(): SystemInfo {
    return this.platformSystemInfo ?? unknownSystem();
  }
  onIOS(): boolean {
    return device.ios;
  }
  /** Whether the app is in a store review. */
  isAudit(): boolean {
    return false;
  }
  isAppSDK(): boolean {
    return false;
  }
  isLowPerformance(): boolean {
    return false;
  }
  /** Asks the host to collect garbage, where it can. */
  triggerGC(): void {
    attempt(() => miniHost()?.triggerGC?.(), undefined);
  }
  vibrateShort(): void {
    miniHost()?.vibrateShort?.({});
  }
  /** Writes to the host's own log. */
  doLog(_text: string, _level: string): void {}

  // Addresses of tables, resources and servers.

  getConfType(): GAME_CONF_TYPE {
    return GAME_CONF_TYPE.SERVER_CONF_SAVE;
  }
  /** Whether the configuration specifies a CDN. If not, resources are served next to the game. */
  configCDN(): boolean {
    return /^https?:/.test(gameConfig.cdn_list[0] ?? '');
  }
  /** Whether the native shell specifies the CDN. */
  sdkCDN(): boolean {
    return false;
  }
  /** The folder of the configuration tables on the CDN. */
  confsCDNPath(): string {
    return 'confs/';
  }
  /** Returns this channel's name, without extension, for a build file such as "version". */
  getVersionFileName(name: string): string {
    return name;
  }
  /** Returns the base URL of the native shell's patch files. */
  getPatchBaseUrl(): string {
    return '';
  }
  getConfAddrUrl(type: GET_CONF_ADD_TYPE): string {
    return gameConfig.addr_list[type] ?? '';
  }
  getConfCdnUrl(type: GET_CONF_ADD_TYPE): string {
    return gameConfig.cdn_list[type] ?? '';
  }
  getClientVersion(): string {
    return gameConfig.clientVer;
  }
  /** Whether this is a test build, whose login probes for an internal host. */
  get isAutoCheckDebug(): boolean {
    return gameConfig.auto_check_debug;
  }
  /** The address of a file that only an internal host has. */
  checkInnerHost(): string {
    return `${this.getConfCdnUrl(GET_CONF_ADD_TYPE.INNER)}checkEnv.txt`;
  }
  checkCleanLocalInvalideFiles(): void {}
  onConfLoaded(): void {}

  // How the game was opened.

  getLaunchOptionsSync(): LaunchOptions | null {
    return host.page ? { query: host.page.query() } : null;
  }
  /** The launch scene of a game that was opened from a group chat. */
  getGroupScene(): number | undefined {
    return undefined;
  }
  /** The host's menu button, in the coordinates of its window. */
  getMenuButtonRect(): { left: number; bottom: number } | null {
    return attempt(() => miniHost()?.getMenuButtonBoundingClientRect?.(), null) ?? null;
  }
  /** Whether players share without leaving the game. Then only the share's callbacks tell whether it was sent. */
  sharesInside(): boolean {
    return false;
  }
  /** Whether a share may carry a picture that was taken on this device. The game's chats only show the game's own. */
  takesCaptures(): boolean {
    return !this.sharesInside();
  }
  supportShareDesktopIcon(): boolean {
    return false;
  }
  isEnterFromDesktopIcon(): boolean {
    return false;
  }

  /** Returns the name of the host's store. */
  getChannelName(): string {
    return gameConfig.app_channel;
  }
  /** Returns the server's name for this channel, or '' if it has none. */
  getChannelAlias(): string {
    return CHANNEL_NAME_MAP[this.getChannelName()] ?? '';
  }
  /** Returns the bridge to the native shell, if any. */
  getBridgeWrapper(): PlatformBridge | null {
    return null;
  }
  /** Shows a banner ad over a node. */
  watchBannerAD(_target: Node, _success?: () => void, fail?: () => void): void {
    fail?.();
  }
  hideBannerAD(): void {}

  /** Whether the host has a customer service of its own: `openCustomerService` opens it, or else its native button. */
  hasCustomerService(): boolean {
    return false;
  }
  openCustomerService(_options?: object): void {}
  /** Creates the host's own customer service button over the game, if it has one. Coordinates are screen pixels. */
  checkCreateKefuButton(_left: number, _top: number): void {}
  checkDestroyKefuButton(): void {}

  /** Gets the player's profile, signed by the host; null if the player denies access. */
  getProfileData(done: (profile: HostProfile | null) => void): void {
    done(null);
  }
  /** Whether the player can subscribe to the game's messages on the host's messenger. */
  canSubscribeBot(): Promise<boolean> {
    return Promise.resolve(false);
  }
  /** Ends in `BOT_UPDATE`, whether or not the player subscribes. */
  trySubscribeBot(): void {}
}
