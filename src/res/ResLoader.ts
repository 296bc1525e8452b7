import { addCommonGroup, clock, device, EventDispatcher, loadOne, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sdkPlatform } from '#platform/sdkPlatform';
import { AssetsLoader } from './AssetsLoader';
import { AssetsManager } from './AssetsManager';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The preload progress of the first scene, 0 to 1. */
    EVENT_PRELOAD_PROGRESS: [part: number];
    EVENT_PRELOAD_FINISH: [ok: boolean];
    /** The preload has failed or stalled. It can be restarted. */
    EVENT_LOAD_FAILED: [];
  }
}

const COMMON_LIST = 'commonRes.lst';
const STALL_MS = 60_000;
/** A load priority below that of all scene assets. */
export const LATE = 2;

/**
 * Preloads the first scene's assets during sign-in. Native apps on capable devices also have a list of resident assets:
 * those of the home load now, the rest after the first scene is entered.
 */
export class ResLoader extends EventDispatcher {
  /** The resident assets of scenes other than the home that haven't been loaded yet. */
  static OTHERSCENE_COMMON: string[] = [];

  destroyed = false;
  /** Identifies the current preload, so that results of earlier ones can be ignored. */
  private attempt = 0;

  /** Add listeners first: with nothing to load, this finishes synchronously. */
  start(): void {
    const attempt = ++this.attempt;
    this.watch();
    const necessary = AssetsManager.getBundleGroupAssets('ENTER_NECESSARY');
    if (!device.native || sdkPlatform()?.isLowPerformance()) return this.load(necessary, attempt);
    const read = (text: unknown) => this.load([...necessary, ...readList(text)], attempt);
    loadOne(COMMON_LIST, this, read, { type: 'text', cache: false });
  }

  /** Stops monitoring the load. */
  end(): void {
    clock.clear(this, this.stalled);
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
    // The class itself is the owner, so the assets are never released.
    AssetsLoader.load(assets, ResLoader, (ok) => isCurrent() && this.onPreloadFinish(ok), { progress });
  }

  private onPreloadProgress(part: number): void {
    if (clock.has(this, this.stalled)) this.watch();
    GameLogger.Log(`ResLoader onPreloadProgress:${part}`);
    this.event('EVENT_PRELOAD_PROGRESS', part);
  }

  private onPreloadFinish(ok: boolean): void {
    GameLogger.Log(`ResLoader onPreloadFinish:${ok}`);
    this.end();
    this.event('EVENT_PRELOAD_FINISH', ok);
    if (!ok) this.event('EVENT_LOAD_FAILED');
  }

  private watch(): void {
    clock.timeout(STALL_MS, this, this.stalled);
  }

  private stalled(): void {
    GameLogger.LogInfo('checkExtFailed retryStart', 'login');
    this.event('EVENT_LOAD_FAILED');
  }
}

/** Marks the listed assets as resident. Returns those of the home and of its loading cover. */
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

// Failed loads are retried when the next scene is entered.
stage.on('SCENE_ENTERED', ResLoader, () => {
  const others = ResLoader.OTHERSCENE_COMMON;
  if (others.length === 0) return;
  const loaded = (ok: boolean) => {
    if (ok) ResLoader.OTHERSCENE_COMMON = [];
  };
  clock.callLater(ResLoader, () => AssetsLoader.load(others, ResLoader, loaded, { priority: LATE }));
});
