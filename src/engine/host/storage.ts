import { host } from './Host';

/**
 * Texts and records that outlive the run. A full, forbidden or missing storage never throws: reading gives null and
 * writing says that it failed.
 */
export const storage = {
  get(key: string): string | null {
    try {
      // Some hosts give an empty text for what isn't there.
      return host.storage?.getItem(key) || null;
    } catch {
      return null;
    }
  },

  set(key: string, value: string): boolean {
    return attempt(() => host.storage!.setItem(key, value));
  },

  /** Null when there is nothing, or nothing that can be read. */
  getJSON<T = unknown>(key: string): T | null {
    const text = storage.get(key);
    if (text === null) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      return null;
    }
  },

  setJSON(key: string, value: unknown): boolean {
    return attempt(() => host.storage!.setItem(key, JSON.stringify(value)));
  },

  remove(key: string): boolean {
    return attempt(() => host.storage!.removeItem(key));
  },

  clear(): boolean {
    return attempt(() => host.storage!.clear());
  },
};

let hasRefused = false;

/** The first refusal of a run is told: a full storage refuses nearly every change from then on. */
function attempt(change: () => void): boolean {
  try {
    change();
    return true;
  } catch (error) {
    if (!hasRefused) console.warn('The storage refuses changes:', error);
    hasRefused = true;
    return false;
  }
}
