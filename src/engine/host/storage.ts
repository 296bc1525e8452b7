import { host } from './Host';

/**
 * Persistent strings and JSON values. Never throws when storage is full, blocked or missing: reads return null and
 * writes return false.
 */
export const storage = {
  get(key: string): string | null {
    try {
      // Some hosts return an empty string for a missing key.
      return host.storage?.getItem(key) || null;
    } catch {
      return null;
    }
  },

  set(key: string, value: string): boolean {
    return attempt(() => host.storage!.setItem(key, value));
  },

  /** Null when the key is missing or its value isn't valid JSON. */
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

let hasWarned = false;

/** Runs a storage change. Only the first failure is logged, since a full storage rejects nearly every write. */
function attempt(change: () => void): boolean {
  try {
    change();
    return true;
  } catch (error) {
    if (!hasWarned) console.warn('Writing to storage failed:', error);
    hasWarned = true;
    return false;
  }
}
