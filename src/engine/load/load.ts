import { clock } from '../kernel/Clock';
import type { LoadOptions } from './Loader';
import { LoadQueue } from './LoadQueue';

export interface LoadRequest extends LoadOptions {
  /** Reports the overall progress, 0 to 1. */
  progress?: (part: number) => void;
}

/** The client's single load queue. */
export const loader = new LoadQueue();

/**
 * Loads one resource. `done` gets it, or null if the load failed or was cancelled. It is called synchronously for a
 * cached resource, and never for a destroyed owner.
 */
export function loadOne<O extends object>(
  path: string,
  owner: O,
  done: (this: O, data: unknown) => void,
  { progress, ...options }: LoadRequest = {},
): void {
  loader.request(path, options, { owner, progress, complete: (data) => done.call(owner, data) });
}

/**
 * Like `loadOne`, for something that its owner needs as long as it lives. Scene changes and low memory cancel all loads;
 * this one is then requested again.
 */
export function loadUntilDone<O extends object>(
  path: string,
  owner: O,
  done: (this: O, data: unknown) => void,
  options: LoadOptions = {},
): void {
  const complete = (data: unknown, dropped = false) => {
    if (dropped) clock.frameOnce(1, owner, () => loadUntilDone(path, owner, done, options));
    else done.call(owner, data);
  };
  loader.request(path, options, { owner, complete });
}

/**
 * Loads several resources; `done` gets whether all succeeded. It is called synchronously when nothing needs loading.
 */
export function loadAll<O extends object>(
  paths: readonly string[],
  owner: O,
  done: (this: O, ok: boolean) => void,
  { progress, ...options }: LoadRequest = {},
): void {
  const parts = new Map(paths.map((path) => [path, 0]));
  let left = parts.size;
  let ok = true;
  const report = () => {
    if (!progress) return;
    let sum = 0;
    for (const part of parts.values()) sum += part;
    progress(parts.size > 0 ? sum / parts.size : 1);
  };
  if (left === 0) {
    report();
    done.call(owner, true);
  }
  for (const path of parts.keys()) {
    const onProgress = (part: number) => {
      parts.set(path, part);
      report();
    };
    const complete = (data: unknown) => {
      if (data === null) ok = false;
      left--;
      onProgress(1);
      if (left === 0) done.call(owner, ok);
    };
    loader.request(path, options, { owner, progress: progress && onProgress, complete });
  }
}
