import { GameLanguage } from '#config/GameLanguage';
import type { ShareImage } from '#config/ShareImage';
import { gameConfig } from '#core/gameConfig';
import { isImageType, loader, loadTypeOf, resourceManager, urls } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { shareImages } from '#platform/share/shareImages';
import { AssetsManager } from './AssetsManager';
import { CDN_FOLDERS } from './CDN_FOLDERS';
import { checkPerformanceLevelLow } from './performanceLevel';
import './imageAtlases';
import { ResourceVersion } from './ResourceVersion';

/** Where a resource is located. */
export enum RES {
  /** On the CDN. */
  GAME,
  /** In the game's own package. */
  LOCAL,
}

export enum RES_ROOT {
  GAME,
  SHARE,
}

/** The eviction priority of images in a full file cache: 4 is evicted first, 0 last. */
export const RES_LOAD_PRIORITY = { ui: 1, house_map: 2, furniture: 3, travel_photo: 4 } as const;

const { SDK_FACEBOOK, SDK_APP_ANDROID, SDK_APP_IOS } = SDK_TYPE;
const RETRY_DELAY = 1000;

/** Resolves resource paths: packaged files under `wxlocal/`, all others on the CDN under `game/`. */
export class ResManager {
  static readonly WX_LOCAL_RES_ROOT = 'wxlocal/';
  static readonly WX_EXTERNAL_RES_ROOT = 'game/';
  static readonly UI_LAYOUT_FILE = 'uiLayout.txt';
  static readonly RES_GAME_ROOT = CDN_FOLDERS.game;
  static readonly RES_SHARE_ROOT = CDN_FOLDERS.share;
  /** Lists the texts, with their fonts and colours, that the board pre-renders. */
  static readonly SCENE_CHARACTER_INFO = 'sceneCharacterInfo.json';

  /** Configures the loader and the memory budget. Start-up calls it once the channel exists. */
  static init(): void {
    urls.gameRoot = ResManager.RES_GAME_ROOT;
    loader.retryNum = checkPerformanceLevelLow() ? 1 : 2;
    loader.retryDelay = RETRY_DELAY;
    resourceManager.autoReleaseMaxSize = AssetsManager.MAX_RESOURCE_SIZE;
    resourceManager.autoRelease = true;
  }

  /** The path under its root; packaged files may have a folder for the language. */
  static getResDir(path: string, type?: RES, checkLan?: boolean): string;
  static getResDir(paths: readonly string[], type?: RES, checkLan?: boolean): string[];
  static getResDir(path: string | readonly string[], type = RES.GAME, checkLan = false): string | string[] {
    const root = type === RES.LOCAL ? packagedRoot(checkLan) : ResManager.WX_EXTERNAL_RES_ROOT;
    if (typeof path !== 'string') return path.map((one) => root + one);
    return path && root + path;
  }

  /** Whether the CDN has been set, so that resources can be loaded. */
  static get hasCDN(): boolean {
    return urls.basePath !== '';
  }

  static setCDNUrl(url: string): void {
    if (url) urls.basePath = url;
  }

  static setShareCDNUrl(path: string): void {
    shareImages.root = path;
  }

  /** Returns the URL of an image for the host's share sheet. */
  static getShareDir(path: ShareImage): string {
    return shareImages.urlOf(path);
  }

  /** Returns the CDN URL prefix. `basedir` overrides the configured directory. */
  static getPreCdn(resType: RES_ROOT, ignoreLan = false, basedir = ''): string {
    const channel = sdkPlatform();
    const language = ignoreLan ? '' : GameLanguage.getLanExtraRoot();
    const shared = resType === RES_ROOT.SHARE;
    if (channel?.configCDN()) {
      const { cdn_list, isPCDebug } = gameConfig;
      const configured = cdn_list[cur_sdk() === SDK_FACEBOOK && !isPCDebug ? 2 : 0] ?? '';
      const folder = shared ? ResManager.RES_SHARE_ROOT : ResManager.RES_GAME_ROOT;
      return `${basedir || configured}${language}${folder}/`;
    }
    if (channel?.sdkCDN()) return isAppChannel() ? channel.getPatchBaseUrl() : '';
    const { basePath } = urls;
    return basePath + (basePath.includes(language) ? '' : language) + (shared ? 'share/' : '');
  }

  /** Returns the path of this channel's version manifest. */
  static getVersionFile(): string {
    const name = sdkPlatform()?.getVersionFileName('version') ?? 'version';
    return `${GameLanguage.getConfigName(name, true)}.json`;
  }

  static getUILayoutFile(): string {
    const [name, packed] = ResManager.UI_LAYOUT_FILE.split('.') as [string, string];
    const extension = ResManager.compressUILayout() ? packed : 'json';
    return ResourceVersion.addVersionPrefix(`${GameLanguage.getConfigName(name, true)}.${extension}`);
  }

  /** Whether the layout file is compressed. It isn't during an App Store review. */
  static compressUILayout(): boolean {
    return !(cur_sdk() === SDK_APP_IOS && sdkPlatform()?.isAudit());
  }

  static getConfsDir(table: string): string {
    return `${sdkPlatform()?.confsCDNPath() ?? 'confs/'}${table}.json`;
  }

  /** Returns the loader type for a URL. */
  static getTypeFromUrl(url: string): string {
    if (!/\.\w+$/.test(url)) console.warn('Not recognize the resources suffix', url);
    return loadTypeOf(url);
  }

  static isImage(url: string): boolean {
    return isImageType(ResManager.getTypeFromUrl(url));
  }

  static isSound(url: string): boolean {
    return ResManager.getTypeFromUrl(url) === 'sound';
  }

  /** Downloads files to the device in advance. `done` receives whether all succeeded. */
  static downloadFiles<O extends object>(
    paths: readonly string[],
    owner: O,
    done: (this: O, ok: boolean) => void,
    progress?: (part: number) => void,
  ): void {
    const channel = sdkPlatform();
    if (channel) channel.downloadFiles(paths, owner, done, progress);
    else done.call(owner, false);
  }
}

function packagedRoot(checkLan: boolean): string {
  return checkLan ? `${GameLanguage.getConfigName('wxlocal', true)}/` : ResManager.WX_LOCAL_RES_ROOT;
}

function isAppChannel(): boolean {
  return cur_sdk() === SDK_APP_ANDROID || cur_sdk() === SDK_APP_IOS;
}
