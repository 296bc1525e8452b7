import type { TourLanguage, TourStop } from '../../tour/stops';

/** How many times slower than this machine's CPU that of a cheap phone is taken to be. */
export const SLOWDOWN = 4;

/** How often `reopen` opens and closes a page. */
export const OPENINGS = 10;

/** What the openings of a page have left behind. */
export interface Leftovers {
  heapBytes: number;
  /** The number of nodes, textures, listeners, timers and so on. */
  objects: Record<string, number>;
}

/** What the runner calls in the browser. */
export interface PagesPage {
  stops(): Promise<TourStop[]>;
  /** Runs a stop, timing the pages that it builds with the stopwatch. */
  show(stop: TourStop, language: TourLanguage): Promise<void>;
  /** The pages that the stop has opened in its last scene. */
  opened(): string[];
  reopen(page: string): Promise<Leftovers>;
}
