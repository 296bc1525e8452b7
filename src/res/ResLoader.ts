import { addCommonGroup, clock, device, EventDispatcher, loadOne, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sdkPlatform } from '#platform/sdkPlatform';
import { AssetsLoader } from './AssetsLoader';
import { AssetsManager } from './AssetsManager';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The part of what the first scene needs that is there, 0 to 1. */
    EVENT_PRELOAD_PROGRESS: [part: number];
    EVENT_PRELOAD_FINISH: [ok: boolean];
    /** The preload has failed or stands still; it may be started again. */
    EVENT_LOAD_FAILED: [];
  }
}

const COMMON_LIST = 'commonRes.lst';
const CHECK_MS = 1000;
const PATIENCE_MS = 60_000;
/** After everything that a scene asks for. */
const LATE = 2;

/**
 * Loads what the first scene needs while the player signs in. Apps on capable devices also have a list of resources that
 * stay in memory; the home's part of it comes now, the rest after the first scene has been entered.
 */
export class ResLoader extends EventDispatcher {
  /** What other scenes than the home use of the list, until it has been loaded. */
  static OTHERSCENE_COMMON: string[] = [];

  destroyed = false;
  private lastProgress = 0;
  /** The number of this start: an earlier one has no say in it. */
  private attempt = 0;

  /** Listen before: without anything to load it ends inside the call. */
  start(): void {
    const attempt = ++this.attempt;
    this.lastProgress = clock.now;
    clock.loop(CHECK_MS, this, this.checkStalled);
    const necessary = AssetsManager.getBundleGroupAssets('ENTER_NECESSARY');
    if (!device.native || sdkPlatform()?.isLowPerformance()) return this.load(necessary, attempt);
    const read = (text: unknown) => this.load([...necessary, ...readList(text)], attempt);
    loadOne(COMMON_LIST, this, read, { type: 'text', cache: false });
  }

  /** Stops watching over the load. */
  end(): void {
    clock.clear(this, this.checkStalled);
  }

  destroy(): void {
    this.destroyed = true;
    clock.clearAll(this);
    this.offAll();
  }

  private load(assets: string[], attempt: number): void {
    const isCurrent = () => attempt === this.attempt && !this.destroyed;
    const progress = (part: number) => {
      if (isCurrent()) this.onPreloadProgress(part);
    };
    // The loader itself never ends, and so the resources stay.
    AssetsLoader.load(assets, ResLoader, (ok) => isCurrent() && this.onPreloadFinish(ok), { progress });
  }

  private onPreloadProgress(part: number): void {
    this.lastProgress = clock.now;
    GameLogger.Log(`ResLoader onPreloadProgress:${part}`);
    this.event('EVENT_PRELOAD_PROGRESS', part);
  }

  private onPreloadFinish(ok: boolean): void {
    GameLogger.Log(`ResLoader onPreloadFinish:${ok}`);
    this.end();
    this.event('EVENT_PRELOAD_FINISH', ok);
    if (!ok) this.event('EVENT_LOAD_FAILED');
  }

  private checkStalled(): void {
    if (clock.now - this.lastProgress <= PATIENCE_MS) return;
    GameLogger.LogInfo('checkExtFailed retryStart', 'login');
    this.end();
    this.event('EVENT_LOAD_FAILED');
  }
}

/** Has the resources of the list stay in memory; gives those of the home, and the page that covers it while it loads. */
function readList(text: unknown): string[] {
  if (typeof text !== 'string') return [];
  const listed = new Set(
    text
      .split('\n')
      .map((line) => line.trim())
      .filter(Boolean),
  );
  if (listed.size === 0) return [];
  for (const path of listed) addCommonGroup(path);
  const home = AssetsManager.getBundleGroupAssets('HOME_BASE').filter((path) => listed.has(path));
  ResLoader.OTHERSCENE_COMMON = [...listed].filter((path) => !home.includes(path));
  return [...home, ...AssetsManager.getBundleAssets('SceneAni')];
}

// What fails is tried again with the next scene.
stage.on('SCENE_ENTERED', ResLoader, () => {
  const others = ResLoader.OTHERSCENE_COMMON;
  if (others.length === 0) return;
  const loaded = (ok: boolean) => {
    if (ok) ResLoader.OTHERSCENE_COMMON = [];
  };
  clock.callLater(ResLoader, () => AssetsLoader.load(others, ResLoader, loaded, { priority: LATE }));
});
