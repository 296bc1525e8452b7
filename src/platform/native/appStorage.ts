import type { KeyValueStore } from '#engine/host/Host';
import { attempt } from './attempt';
import { nativeRuntime } from './runtime';

/**
 * Stores each value as a file in the app. Tables that were never stored are read from the app package along with their
 * digests, so only tables changed since then are downloaded.
 */
export class AppStorage implements KeyValueStore {
  /** The digests of the packaged tables, loaded on first use. */
  private digests?: Readonly<Record<string, { md5: string } | undefined>>;

  getItem(key: string): string | null {
    const stored = attempt(() => nativeRuntime()?.readText?.(pathOf(key)), null);
    if (stored) return stored;
    const table = /^(.+)@md5/.exec(key)?.[1];
    const packaged = table === undefined ? readPackaged(key) : this.digestOf(table);
    if (!packaged) return null;
    this.setItem(key, packaged);
    return packaged;
  }

  setItem(key: string, value: string): void {
    nativeRuntime()?.writeText?.(pathOf(key), value);
  }

  /** An empty file counts as a missing value. */
  removeItem(key: string): void {
    this.setItem(key, '');
  }

  clear(): void {
    throw new Error('app storage cannot be cleared: its files cannot be listed');
  }

  private digestOf(table: string): string | undefined {
    this.digests ??= attempt(() => JSON.parse(readPackaged('global_json_md5') ?? '{}'), {});
    return this.digests?.[table]?.md5;
  }
}

function readPackaged(name: string): string | null | undefined {
  return attempt(() => nativeRuntime()?.readPackaged?.(`confs/${name}.json`), null);
}

/** Returns the app file path for a name, which may contain slashes. */
export function appFile(name: string): string {
  return `${nativeRuntime()?.cacheFolder ?? ''}/${name}`.replace('//', '/');
}

function pathOf(key: string): string {
  return appFile(`document/${key}`.replaceAll('/', '_'));
}
