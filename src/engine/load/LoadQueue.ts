import { device } from '../host/device';
import { clock } from '../kernel/Clock';
import { EventDispatcher } from '../kernel/EventDispatcher';
import { guard } from '../kernel/errors';
import { isEnded } from '../kernel/ownership';
import { isImageType } from './fileTypes';
import { formatUrl } from './formatUrl';
import { Loader, type LoadOptions } from './Loader';
import { isMemeryNotEnough, resourceManager } from './ResourceManager';
import { loadedMap } from './resources';
import { SilentLoads } from './SilentLoads';

declare module '../kernel/Events' {
  interface Events {
    /** A load has failed for good. */
    error: [url: string];
  }
}

/** The lists that wait, the most urgent first; retries go to the last. */
const PRIORITIES = 5;
const MEMORY_WAIT_MS = 1000;
const IMAGE_PAUSE_MS = 150;

/** Someone who waits for a load. */
interface Waiter {
  owner: object;
  /** Gets null when the load failed or was dropped. */
  complete: (data: unknown, dropped?: boolean) => void;
  progress?: (part: number) => void;
}

/** A load that is asked for and not yet ended, whoever asked. */
class ResInfo {
  readonly waiters: Waiter[] = [];
  retries = 0;
  /** It has given others the time to free memory. */
  hasWaited = false;
  loader: Loader | null = null;

  constructor(
    readonly path: string,
    readonly url: string,
    public options: LoadOptions,
  ) {}

  notify(callback: (waiter: Waiter) => void): void {
    for (const waiter of this.waiters)
      if (!isEnded(waiter.owner)) guard(waiter.owner, () => callback(waiter));
  }
}

/**
 * Lets all loads of the client through in order of priority, a few at a time, each address once. Raises `complete`
 * when nothing is left to do.
 */
export class LoadQueue extends EventDispatcher {
  /** Loads in flight at most. */
  maxLoader = 5;
  /** How many retries one address gets in the whole run. */
  retryNum = 1;
  /** Milliseconds before a retry. */
  retryDelay = 0;

  private readonly silent = new SilentLoads(this);
  private readonly waiting: ResInfo[][] = Array.from({ length: PRIORITIES }, () => []);
  private readonly open = new Map<string, ResInfo>();
  private readonly failures = new Map<string, number>();
  private inFlight = 0;

  /** How many loads are running now. */
  get loading(): number {
    return this.inFlight;
  }

  /** Asks for one resource. An open request for it is shared. */
  request(path: string, options: LoadOptions, waiter: Waiter): void {
    if (isEnded(waiter.owner)) return;
    const url = formatUrl(path);
    const loaded = options.ignoreCache ? undefined : loadedMap.get(url);
    if (loaded !== undefined) {
      waiter.progress?.(1);
      waiter.complete(loaded);
      return;
    }
    const open = this.open.get(url);
    if (open) {
      open.waiters.push(waiter);
      this.raisePriority(open, options);
      return;
    }
    const info = new ResInfo(path, url, options);
    info.waiters.push(waiter);
    this.open.set(url, info);
    this.listOf(info).push(info);
    this.next();
  }

  /** Gives the whole addresses that idle time is used for, on hosts that can fetch ahead. */
  setSilentLoadList(urls: readonly string[]): void {
    this.silent.setList(urls);
  }

  /** Goes on with silent loading, after a pause. */
  nacreSilentLoad(): void {
    this.silent.startOne();
  }

  /** Drops a load that hasn't started yet; whoever waits for it is told that it failed. */
  cancelLoadByUrl(path: string): void {
    const info = this.open.get(formatUrl(path));
    if (info && !info.loader) this.dropLoad(info);
  }

  /** Drops every load that has not ended; all who wait are told that it failed. */
  clearUnLoaded(): void {
    for (const info of [...this.open.values()]) this.dropLoad(info);
  }

  /** Starts the next load if there is room; `afterSilent` when the end of a silent one made it. */
  next(afterSilent = false): void {
    if (this.inFlight >= this.maxLoader) return;
    const info = this.waiting.find((list) => list.length > 0)?.shift();
    if (info) return this.start(info);
    this.silent.startOne();
    if (this.open.size === 0 && !afterSilent) this.event('complete');
  }

  /** A load that waits moves up when someone needs it sooner than those who asked before him. */
  private raisePriority(info: ResInfo, { priority = 1 }: LoadOptions): void {
    const list = this.listOf(info);
    const at = list.indexOf(info);
    if (at < 0 || info.retries > 0 || priority >= (info.options.priority ?? 1)) return;
    list.splice(at, 1);
    info.options = { ...info.options, priority };
    this.listOf(info).push(info);
  }

  private listOf({ options, retries }: ResInfo): ResInfo[] {
    const priority = retries > 0 ? PRIORITIES - 1 : (options.priority ?? 1);
    return this.waiting[Math.max(0, Math.min(priority, PRIORITIES - 1))]!;
  }

  private start(info: ResInfo): void {
    if (this.open.get(info.url) !== info) return;
    if (!info.hasWaited && isMemeryNotEnough()) {
      console.warn('not enough mem', info.url);
      info.hasWaited = true;
      clock.callLater(this, this.makeRoom);
      clock.once(MEMORY_WAIT_MS, info, () => this.start(info));
      return;
    }
    // Those that waited for memory come back together.
    if (this.inFlight >= this.maxLoader) {
      this.listOf(info).push(info);
      return;
    }
    this.inFlight++;
    info.loader = new Loader(
      info.path,
      info.options,
      (data) => this.loaded(info, data),
      (part) => info.notify(({ progress }) => progress?.(part)),
    );
    info.loader.load();
  }

  /** What can't be freed is on screen: the load then goes on all the same, since someone waits for it. */
  private makeRoom(): void {
    if (isMemeryNotEnough()) resourceManager.garbageCollection(resourceManager.reserve);
  }

  private loaded(info: ResInfo, data: unknown): void {
    info.loader = null;
    this.inFlight--;
    if (data !== null || !this.retry(info)) this.end(info, data);
    const slow = device.isPerformanceLevelLow && isImageType(info.options.type);
    if (slow) clock.once(IMAGE_PAUSE_MS, info, () => this.next());
    else this.next();
  }

  /** Grants a failed load another try, once a request and a few times an address. */
  private retry(info: ResInfo): boolean {
    const failures = this.failures.get(info.url) ?? 0;
    if (info.retries > 0 || failures >= this.retryNum) return false;
    console.warn('[warn]Retry to load:', info.url);
    this.failures.set(info.url, failures + 1);
    const again = () => {
      if (this.open.get(info.url) !== info) return;
      info.retries++;
      this.listOf(info).push(info);
      this.next();
    };
    clock.once(this.retryDelay, info, again);
    return true;
  }

  private end(info: ResInfo, data: unknown): void {
    this.open.delete(info.url);
    if (data === null) {
      console.warn('[error]Failed to load:', info.url);
      this.event('error', info.url);
    }
    info.notify(({ complete }) => complete(data));
  }

  private dropLoad(info: ResInfo): void {
    this.open.delete(info.url);
    if (info.loader) {
      info.loader.cancel();
      this.inFlight--;
    }
    for (const list of this.waiting) {
      const at = list.indexOf(info);
      if (at >= 0) list.splice(at, 1);
    }
    info.notify(({ complete }) => complete(null, true));
  }
}
