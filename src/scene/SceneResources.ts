import { clearRes, clock, device, isMemeryNotEnough, loader, resourceManager, View } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { AssetsManager } from '#res/AssetsManager';
import type { UIScene } from './UIScene';

/** The minimum interval between two clears. */
const PAUSE_MS = 2000;

/** Tracks the resources loaded during a scene, so that low-end devices can free those no longer visible. */
export class SceneResources {
  /** Resources that are never freed during the scene. */
  scene_origin_res: string[] = [];
  private scene_res_list = new Set<string>();
  private last_clear_time = Number.NEGATIVE_INFINITY;

  constructor(private readonly scene: UIScene) {}

  /** Records loaded resources. */
  update_scene_res_list(res_list: readonly string[]): void {
    for (const path of res_list) this.scene_res_list.add(path);
  }

  /**
   * On low-end devices, frees resources that neither the scene nor a visible view needs. This also cancels queued
   * loads, so pass the files you need in `exclude_list` and load them afterwards.
   */
  clear_scene_ext_res(exclude_list: readonly string[] = []): void {
    if (!device.isPerformanceLevelLow || clock.now - this.last_clear_time < PAUSE_MS) return;
    this.last_clear_time = clock.now;
    loader.clearUnLoaded();
    if (isMemeryNotEnough()) resourceManager.garbageCollection(resourceManager.autoReleaseMaxSize / 2);
    const kept = new Set([...this.scene_origin_res, ...exclude_list, ...this.visibleAssets()]);
    for (const path of this.scene_res_list) {
      if (kept.has(path)) continue;
      clearRes(path, true);
      this.scene_res_list.delete(path);
    }
    sdkPlatform()?.triggerGC();
  }

  /** Returns the files of all visible pages, including the images that their layouts name. */
  private visibleAssets(): string[] {
    const pages = this.scene.views.filter((view) => view instanceof View && view.visible) as View[];
    return pages.flatMap((page) => [
      ...AssetsManager.getUIAssets((page.constructor as { uiPage?: string }).uiPage ?? ''),
      ...page.skins.flatMap((skin) => [skin, `${skin.replace(/\/[^/]*$/, '')}.atlas`]),
    ]);
  }
}
