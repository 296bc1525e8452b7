import { host } from '../host/Host';
import { extensionOf } from './fileTypes';
import type { LoadQueue } from './LoadQueue';

declare module '../kernel/Events' {
  interface Events {
    /** The last download of the silent list has started. */
    conSilentLoadFinish: [];
  }
}

const TEXTS = new Set(['ani', 'atlas', 'fnt', 'json', 'txt', 'js']);

/**
 * Prefetches files while the load queue is idle, on hosts that support it. A channel pauses it by removing
 * `host.prefetch`.
 */
export class SilentLoads {
  private list: string[] = [];
  private inFlight = 0;

  constructor(private readonly queue: LoadQueue) {}

  /** Replaces the list of full URLs to prefetch; the last one is downloaded first. */
  setList(urls: readonly string[]): void {
    this.list = [...urls];
    this.startOne();
  }

  startOne(): void {
    const { prefetch } = host;
    if (!prefetch || this.list.length === 0) return;
    if (this.queue.loading + this.inFlight > this.queue.maxLoader) return;
    const url = this.list.pop();
    if (url) {
      this.inFlight++;
      prefetch(url, TEXTS.has(extensionOf(url)), () => this.ended(url));
    }
    if (this.list.length === 0) this.queue.event('conSilentLoadFinish');
  }

  private ended(url: string): void {
    this.inFlight--;
    console.log('silent load ended:', url, this.inFlight, this.list.length);
    this.queue.next(true);
  }
}
