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
import { uploadNext } from './uploads';

declare module '../kernel/Events' {
  interface Events {
    /** A load has failed and won't be retried. */
    error: [url: string];
  }
}

/** The number of priority lists, most urgent first; retries go to the last. */
const PRIORITIES = 5;
const MEMORY_WAIT_MS = 1000;
const IMAGE_PAUSE_MS = 150;

/** A caller waiting for a load. */
interface Waiter {
  owner: object;
  /** Gets null when the load failed or was dropped. */
  complete: (data: unknown, dropped?: boolean) => void;
  progress?: (part: number) => void;
}

/** A pending or running load, shared by all its callers. */
class ResInfo {
  readonly waiters: Waiter[] = [];
  retries = 0;
  /** Whether it has already waited once for memory to be freed. */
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
 * Runs all of the client's loads by priority, a few at a time, with one load per URL. Emits `complete` when the
 * queue is empty.
 */
export class LoadQueue extends EventDispatcher {
  /** The maximum number of concurrent loads. */
  maxLoader = 5;
  /** The number of retries per URL over the whole run. */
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

  /** Requests one resource, joining a pending load of the same URL. */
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

  /** Sets the full URLs to prefetch while idle, on hosts that support it. */
  setSilentLoadList(urls: readonly string[]): void {
    this.silent.setList(urls);
  }

  /** Resumes silent loading after a pause. */
  nacreSilentLoad(): void {
    this.silent.startOne();
  }

  /** Cancels every unfinished load; all waiters get a failure. */
  clearUnLoaded(): void {
    for (const info of [...this.open.values()]) this.dropLoad(info);
  }

  /** Starts the next load if a slot is free. `afterSilent` is set when a silent load has just finished. */
  next(afterSilent = false): void {
    if (this.inFlight >= this.maxLoader) return;
    const info = this.waiting.find((list) => list.length > 0)?.shift();
    if (info) return this.start(info);
    this.silent.startOne();
    if (this.open.size === 0 && !afterSilent) this.event('complete');
  }

  /** Moves a queued load up when a new request for it has a higher priority. */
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
    // Loads that waited for memory resume together, so the slots may be full by now.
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

  /** Frees memory if it is short. The load continues even when nothing could be freed, since a caller needs it. */
  private makeRoom(): void {
    if (isMemeryNotEnough()) resourceManager.garbageCollection(resourceManager.reserve);
  }

  private loaded(info: ResInfo, data: unknown): void {
    info.loader = null;
    this.inFlight--;
    const isWaitingForOthers = this.inFlight > 0;
    if (data !== null || !this.retry(info)) this.end(info, data);
    // The files of a bundle often arrive within one frame, which would leave all their uploads to the page's first.
    if (isWaitingForOthers) uploadNext();
    const slow = device.isPerformanceLevelLow && isImageType(info.options.type);
    if (slow) clock.once(IMAGE_PAUSE_MS, info, () => this.next());
    else this.next();
  }

  /** Retries a failed load: at most once per request, and `retryNum` times per URL. */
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
