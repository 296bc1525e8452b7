import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { HeadlessFile } from './headless';

/** Looks files up in folders, first match wins; for `headlessFiles` in Node.js. */
export function inFolders(...folders: string[]): (url: string) => HeadlessFile | undefined {
  return (url) => {
    const file = folders.map((folder) => join(folder, url)).find(existsSync);
    return file && new Uint8Array(readFileSync(file));
  };
}
