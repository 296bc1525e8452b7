import { storage } from '#engine';

/** How often a write that the host refuses is tried, at once. */
const RETRY_COUNT = 3;

/** The way to the values that outlive the run. Writes tell whether they were kept; what isn't there reads as null. */
export class LocalStorageMgr {
  /** Keeps a value as its text: 1 reads back as "1". */
  static setItem(key: string, value: string | number | boolean): boolean {
    return retry(() => LocalStorageMgr._setItem(key, value));
  }

  static setJSON(key: string, value: unknown): boolean {
    return retry(() => LocalStorageMgr._setJSON(key, value));
  }

  static removeItem(key: string): boolean {
    return retry(() => LocalStorageMgr._removeItem(key));
  }

  static getItem(key: string): string | null {
    return storage.get(key);
  }

  /** Null also for a value that can't be read. */
  static getJSON<T = unknown>(key: string): T | null {
    return storage.getJSON<T>(key);
  }

  static _setItem(key: string, value: string | number | boolean): boolean {
    return storage.set(key, String(value));
  }

  static _setJSON(key: string, value: unknown): boolean {
    return storage.setJSON(key, value);
  }

  static _removeItem(key: string): boolean {
    return storage.remove(key);
  }
}

function retry(write: () => boolean): boolean {
  for (let tries = 0; tries < RETRY_COUNT; tries++) {
    if (write()) return true;
  }
  return false;
}
