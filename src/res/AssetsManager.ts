import { getRunningScene, isStaying } from '#core/scene/currentScene';
import {
  clearRes,
  clearTextureRes,
  device,
  formatUrl,
  host,
  isDesktopBrowser,
  type LoadRequest,
  View,
} from '#engine';
import { GameLogger } from '#log/GameLogger';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { BUNDLE_ASSETS, type BundleName, GROUP_BUNDLES, type GroupName } from './AssetsBundle';
import { AssetsLoader } from './AssetsLoader';
import { BUNDLE_UI, UIAssetMap } from './pageAssets';

const MB = 1024 * 1024;

type Loaded<O> = (this: O, ok: boolean) => void;

declare module '#engine/host/Host' {
  interface Host {
    /** Whether the host has cached the file with this full URL on the device. */
    keepsFile?: (url: string) => boolean;
  }
}

/**
 * Loads the assets of pages and scenes. Every load calls `done` with whether it succeeded, synchronously if everything
 * is loaded already. Requesting nodes and pages retain their files until they are destroyed.
 */
export class AssetsManager {
  /** The texture memory budget of this device. */
  static get MAX_RESOURCE_SIZE(): number {
    const sdk = cur_sdk();
    if (sdk === SDK_TYPE.SDK_APP_ANDROID || device.pc) return 300 * MB;
    if (sdk === SDK_TYPE.SDK_APP_IOS) return 200 * MB;
    return device.isPerformanceLevelLow ? 100 * MB : 150 * MB;
  }

  /** The files of a page, by the path of its layout. */
  static getUIAssets(page: string): readonly string[] {
    const assets = UIAssetMap[page];
    if (page && !assets) console.warn(`view:${page} getUIAssets failed,not exist in UIResDef.UIAssetMap`);
    return assets ?? [];
  }

  /** The files of all pages of a bundle, and its own. */
  static getBundleAssets(bundle: BundleName): string[] {
    const pages = (BUNDLE_UI[bundle] ?? []).flatMap(AssetsManager.getUIAssets);
    return [...new Set([...pages, ...(BUNDLE_ASSETS[bundle] ?? [])])];
  }

  static getBundleGroupAssets(group: GroupName): string[] {
    return [...new Set(GROUP_BUNDLES[group].flatMap(AssetsManager.getBundleAssets))];
  }

  /** Loads the files of one page, named by its class or by the path of its layout. */
  static loadUIAssets<O extends object>(
    page: string | { readonly uiPage: string },
    owner: O,
    done: Loaded<O>,
  ): void {
    const path = typeof page === 'string' ? page : page.uiPage;
    AssetsManager.loadAssets(AssetsManager.getUIAssets(path), owner, done);
  }

  static loadBundleAssets<O extends object>(bundle: BundleName, owner: O, done: Loaded<O>): void {
    AssetsManager.loadAssets(AssetsManager.getBundleAssets(bundle), owner, done);
  }

  static loadBundleGroupAssets<O extends object>(
    group: GroupName,
    owner: O,
    done: Loaded<O>,
    options?: LoadRequest,
  ): void {
    AssetsManager.loadAssets(AssetsManager.getBundleGroupAssets(group), owner, done, options);
  }

  /** Loads files for the running scene. */
  static loadAssets<O extends object>(
    assets: readonly string[],
    owner: O,
    done: Loaded<O>,
    options?: LoadRequest,
  ): void {
    const loaded = (ok: boolean) => {
      const scene = getRunningScene();
      if (ok) scene?.resources.update_scene_res_list(assets);
      // Leaving a scene cancels its loads.
      else if (isStaying(scene)) GameLogger.LogError(`load failed:, ${assets.join(', ')}`);
      done.call(owner, ok);
    };
    AssetsLoader.load(assets, owner, loaded, options);
  }

  /** Whether files are on the device, so that a scene can be shown immediately. Only the images are checked. */
  static checkResExistsLocal(assets: readonly string[]): boolean {
    if (device.isPerformanceLevelLow) return false;
    if (assets.length === 0 || isDesktopBrowser()) return true;
    if (device.native) return LocalStorageMgr.getJSON('PACKAGE_OPENED') === true;
    const images = assets.map((asset) => asset.replace(/\.atlas$/, '.png')).filter(isImage);
    return images.every((image) => host.keepsFile?.(formatUrl(image)) ?? false);
  }

  /** Frees a bundle's textures, which are restored when next drawn. With `destroy`, unloads the bundle completely. */
  static releaseAssetsByBundle(bundle: BundleName, destroy = false): void {
    for (const asset of AssetsManager.getBundleAssets(bundle)) {
      if (destroy) clearRes(asset);
      else clearTextureRes(asset);
    }
  }
}

// A page retains its assets for its whole lifetime, no matter who loaded them.
View.onBuilt = (page) => {
  if (!device.isPerformanceLevelLow) return;
  const { uiPage = '', BUNDLE_NAME } = page.constructor as { uiPage?: string; BUNDLE_NAME?: BundleName };
  const bundle = BUNDLE_NAME ? AssetsManager.getBundleAssets(BUNDLE_NAME) : [];
  AssetsLoader.addAssetBelong([...(UIAssetMap[uiPage] ?? []), ...bundle], page);
};

const isImage = (path: string): boolean => /\.(png|jpg)$/.test(path);
