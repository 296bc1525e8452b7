import { clearRes, clock, device, guard, isEnded, type LoadRequest, loadAll, Node, own } from '#engine';

type Loaded<O> = (this: O, ok: boolean) => void;

/**
 * Loads files, and on weak devices gives them up as soon as the last of those that need them has gone: nodes need what
 * they asked for until they are destroyed, whoever else asks only until its callback has run. Other devices have the
 * room to keep everything.
 */
export class AssetsLoader {
  private static readonly owners = new Map<string, Set<object>>();

  /** `done` gets whether every file came, inside the call when all are there already. */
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

  /** Keeps assets until their owner ends, or gives them up. */
  static addAssetBelong(assets: readonly string[], owner: object): void {
    if (!device.isPerformanceLevelLow || isEnded(owner)) return;
    const { owners } = AssetsLoader;
    for (const asset of assets) owners.set(asset, (owners.get(asset) ?? new Set()).add(owner));
    own(owner, { end: () => AssetsLoader.delAssetBelong(owner, assets) });
  }

  /** Gives up assets, or all that an owner has. They go at the end of the frame, unless someone else needs them by then. */
  static delAssetBelong(owner: object, assets: Iterable<string> = AssetsLoader.owners.keys()): void {
    for (const asset of assets) {
      const left = AssetsLoader.owners.get(asset);
      if (left?.delete(owner) && left.size === 0) clock.callLater(AssetsLoader, AssetsLoader.updateAsset);
    }
  }

  /** Clears what nobody needs any more. Pictures that are still on show stay until they aren't. */
  static updateAsset(): void {
    for (const [asset, { size }] of AssetsLoader.owners) {
      if (size > 0) continue;
      AssetsLoader.owners.delete(asset);
      clearRes(asset);
    }
  }
}
