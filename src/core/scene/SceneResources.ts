import { clearRes, clock, device, isMemeryNotEnough, loader, resourceManager, View } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { UIScene } from './UIScene';

/** A clear within this time after the last one does nothing. */
const PAUSE_MS = 2000;

/** What was loaded while a scene ran. Weak devices give back what no view shows any more. */
export class SceneResources {
  /** What the scene always keeps. */
  scene_origin_res: string[] = [];
  private scene_res_list = new Set<string>();
  private last_clear_time = Number.NEGATIVE_INFINITY;

  constructor(private readonly scene: UIScene) {}

  /** Notes what has been loaded. */
  update_scene_res_list(res_list: readonly string[]): void {
    for (const path of res_list) this.scene_res_list.add(path);
  }

  /**
   * Frees what neither the scene nor a visible view needs, on weak devices. Loads that are still waiting are dropped, so
   * whoever makes room for files names them here and asks for them afterwards.
   */
  clear_scene_ext_res(exclude_list: readonly string[] = []): void {
    if (!device.isPerformanceLevelLow || clock.now - this.last_clear_time < PAUSE_MS) return;
    this.last_clear_time = clock.now;
    loader.clearUnLoaded();
    if (isMemeryNotEnough()) resourceManager.garbageCollection(resourceManager.autoReleaseMaxSize / 2);
    const kept = new Set([...this.scene_origin_res, ...exclude_list, ...this.onShow()]);
    for (const path of this.scene_res_list) {
      if (kept.has(path)) continue;
      clearRes(path, true);
      this.scene_res_list.delete(path);
    }
    sdkPlatform()?.triggerGC();
  }

  /** The pictures of all visible pages, with the atlases that they come from. */
  private onShow(): string[] {
    const pages = this.scene.views.filter((view) => view instanceof View && view.visible) as View[];
    return pages.flatMap(({ skins }) =>
      skins.flatMap((skin) => [skin, `${skin.replace(/\/[^/]*$/, '')}.atlas`]),
    );
  }
}
