import type { KeyValueStore } from '#engine/host/Host';
import { attempt } from './attempt';
import { nativeRuntime } from './runtime';

/**
 * Keeps each value as a file of the app. A table that was never stored comes from the app's package, with the digest
 * that it has there, so that only what has changed since is fetched.
 */
export class AppStorage implements KeyValueStore {
  /** The digests of the packaged tables, read when the first is asked for. */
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

  /** An empty file holds no value. */
  removeItem(key: string): void {
    this.setItem(key, '');
  }

  clear(): void {
    throw new Error('an app does not know which files it has');
  }

  private digestOf(table: string): string | undefined {
    this.digests ??= attempt(() => JSON.parse(readPackaged('global_json_md5') ?? '{}'), {});
    return this.digests?.[table]?.md5;
  }
}

function readPackaged(name: string): string | null | undefined {
  return attempt(() => nativeRuntime()?.readPackaged?.(`confs/${name}.json`), null);
}

/** A file of the app, whatever slashes the name has. */
export function appFile(name: string): string {
  return `${nativeRuntime()?.cacheFolder ?? ''}/${name}`.replace('//', '/');
}

function pathOf(key: string): string {
  return appFile(`document/${key}`.replaceAll('/', '_'));
}
