import { clearRes, clock, device, guard, isEnded, type LoadRequest, loadAll, Node, own } from '#engine';

type Loaded<O> = (this: O, ok: boolean) => void;

/**
 * Loads files and tracks their owners. Low-end devices release a file once it has no owner: nodes own their files until
 * destroyed, other callers only until their callback has run. Other devices keep everything.
 */
export class AssetsLoader {
  private static readonly owners = new Map<string, Set<object>>();

  /** `done` receives whether all files loaded. It runs synchronously if they are all loaded already. */
  static load<O extends object>(
    assets: readonly string[],
    owner: O,
    done: Loaded<O>,
    options?: LoadRequest,
  ): void {
    const load = {};
    AssetsLoader.addAssetBelong(assets, load);
    if (owner instanceof Node) AssetsLoader.addAssetBelong(assets, owner);
    const loaded = (ok: boolean) => {
      if (!isEnded(owner)) guard(owner, done as (ok: boolean) => void, ok);
      AssetsLoader.delAssetBelong(load, assets);
    };
    loadAll(assets, load, loaded, options);
  }

  /** Retains assets until their owner ends or releases them. */
  static addAssetBelong(assets: readonly string[], owner: object): void {
    if (!device.isPerformanceLevelLow || isEnded(owner)) return;
    const { owners } = AssetsLoader;
    for (const asset of assets) owners.set(asset, (owners.get(asset) ?? new Set()).add(owner));
    own(owner, { end: () => AssetsLoader.delAssetBelong(owner, assets) });
  }

  /**
   * Releases some or all of an owner's assets. They are freed at the end of the frame, unless retained again by then.
   */
  static delAssetBelong(owner: object, assets: Iterable<string> = AssetsLoader.owners.keys()): void {
    for (const asset of assets) {
      const left = AssetsLoader.owners.get(asset);
      if (left?.delete(owner) && left.size === 0) clock.callLater(AssetsLoader, AssetsLoader.updateAsset);
    }
  }

  /** Frees assets without an owner. Textures that are still visible stay until they no longer are. */
  static updateAsset(): void {
    for (const [asset, { size }] of AssetsLoader.owners) {
      if (size > 0) continue;
      AssetsLoader.owners.delete(asset);
      clearRes(asset);
    }
  }
}
