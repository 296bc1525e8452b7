import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { gameConfig } from '#core/gameConfig';
import { device, EventDispatcher, type Node } from '#engine';
import { CHANNEL_NAME_MAP } from './channelNames';
import { GET_CONF_ADD_TYPE } from './GET_CONF_ADD_TYPE';
import type { HostProfile, LaunchOptions } from './miniHost';
import type { PlatformBridge } from './native/PlatformBridge';
import { type SystemInfo, unknownSystem } from './SystemInfo';

/** What the game asks about its host, with the answers of a host that has nothing of its own to say. */
export abstract class HostDefaults extends EventDispatcher {
  /** What the host has told of the device. */
  protected platformSystemInfo: SystemInfo | null = null;

  /** Corrects the device's flags where the host knows better. */
  initBrowser(): void {}
  /** Runs the callback once the channel knows the player's language. */
  onLanguageInitReady(ready: () => void): void {
    ready();
  }
  getLocale(): GameLanguageSupport {
    return GameLanguageSupport.CN;
  }
  /** Asks the host about the device; the answer may come later. */
  getSystemInfoSync(): void {}
  getPlatformSystemInfo(): SystemInfo {
    return this.platformSystemInfo ?? unknownSystem();
  }
  onIOS(): boolean {
    return device.ios;
  }
  /** The app is in a store's review. */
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
  triggerGC(): void {}
  vibrateShort(): void {}
  /** Writes to the host's own log. */
  doLog(_text: string, _level: string): void {}

  // Where tables, resources and servers are.

  getConfType(): GAME_CONF_TYPE {
    return GAME_CONF_TYPE.SERVER_CONF_SAVE;
  }
  /** The configuration names a CDN; else the resources lie beside the game. */
  configCDN(): boolean {
    return /^https?:/.test(gameConfig.cdn_list[0] ?? '');
  }
  /** The shell of the app names the CDN. */
  sdkCDN(): boolean {
    return false;
  }
  /** The folder of the configuration tables on the CDN. */
  confsCDNPath(): string {
    return 'confs/';
  }
  /** The name, without extension, under which this channel's build has a file such as "version". */
  getVersionFileName(name: string): string {
    return name;
  }
  /** Where the app's shell has its patch files. */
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
  /** A build for testers: the login looks for an internal host. */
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
    return null;
  }
  /** The launch scene of a game that was opened from a group chat. */
  getGroupScene(): number | undefined {
    return undefined;
  }
  supportShareDesktopIcon(): boolean {
    return false;
  }
  isEnterFromDesktopIcon(): boolean {
    return false;
  }

  /** The name by which the host's store goes. */
  getChannelName(): string {
    return gameConfig.app_channel;
  }
  /** The name by which the server knows the channel; empty for one that it doesn't. */
  getChannelAlias(): string {
    return CHANNEL_NAME_MAP[this.getChannelName()] ?? '';
  }
  /** The way to a native shell. */
  getBridgeWrapper(): PlatformBridge | null {
    return null;
  }
  /** Shows a banner with an ad over a node. */
  watchBannerAD(_target: Node, _success?: () => void, fail?: () => void): void {
    fail?.();
  }
  hideBannerAD(): void {}

  openCustomerService(_options?: object): void {}
  /** Some hosts put a button of their own over the game, by which the player gets help; in pixels of the screen. */
  checkCreateKefuButton(_left: number, _top: number): void {}
  checkDestroyKefuButton(): void {}

  /** The player's profile, signed by the host; null when he doesn't let the game have it. */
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
