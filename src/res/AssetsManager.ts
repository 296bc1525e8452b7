import { getRunningScene } from '#core/scene/currentScene';
import { device, isEnded, loadAll } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { BUNDLE_ASSETS, GROUP_BUNDLES } from './AssetsBundle';

type Loaded<O> = (this: O, ok: boolean) => void;

/** Loads what pages and scenes draw with, by the names of their bundles. */
export class AssetsManager {
  static getBundleAssets(bundle: string): string[] {
    return [...new Set(BUNDLE_ASSETS[bundle])];
  }

  static getBundleGroupAssets(group: string): string[] {
    return [...new Set((GROUP_BUNDLES[group] ?? []).flatMap(AssetsManager.getBundleAssets))];
  }

  /** `done` gets whether everything came, inside the call when it is there already. */
  static loadBundleAssets<O extends object>(bundle: string, owner: O, done: Loaded<O>): void {
    AssetsManager.loadAssets(AssetsManager.getBundleAssets(bundle), owner, done);
  }

  static loadBundleGroupAssets<O extends object>(group: string, owner: O, done: Loaded<O>): void {
    AssetsManager.loadAssets(AssetsManager.getBundleGroupAssets(group), owner, done);
  }

  /** Whether files are on the device, so that a scene can show at once. */
  static checkResExistsLocal(paths: readonly string[]): boolean {
    if (device.isPerformanceLevelLow) return false;
    if (paths.length === 0 || device.pc) return true;
    return device.native && LocalStorageMgr.getItem('PACKAGE_OPENED') === 'true';
  }

  private static loadAssets<O extends object>(paths: string[], owner: O, done: Loaded<O>): void {
    const loaded = (ok: boolean) => {
      if (ok) getRunningScene()?.resources.update_scene_res_list(paths);
      else GameLogger.LogError(`load failed:${paths.join(', ')}`);
      if (!isEnded(owner)) done.call(owner, ok);
    };
    loadAll(paths, owner, loaded);
  }
}
