import type { LoadOptions } from './Loader';
import { LoadQueue } from './LoadQueue';

export interface LoadRequest extends LoadOptions {
  /** Hears of the part of all files that has arrived, 0 to 1. */
  progress?: (part: number) => void;
}

/** The one queue of the client. */
export const loader = new LoadQueue();

/**
 * Loads one resource; `done` gets it, or null when it failed or was dropped. What is loaded already comes inside the
 * call. Nothing runs for an ended owner.
 */
export function loadOne<O extends object>(
  path: string,
  owner: O,
  done: (this: O, data: unknown) => void,
  { progress, ...options }: LoadRequest = {},
): void {
  loader.request(path, options, { owner, progress, complete: (data) => done.call(owner, data) });
}

/** Loads several resources; `done` gets whether every one came. Nothing to load is done inside the call. */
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
