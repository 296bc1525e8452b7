import { type BootRuntime, tryOr } from './BootRuntime';
import { type FileLists, linesOf } from './fileLists';

const CURRENT = 'allfiles.txt';
const INSTALLED = 'allfiles_old.txt';
const PACKAGED = 'allfiles_local.txt';
const SILENT_LOADS = 'toloadfiles.txt';
const PATCH_INFO = 'patchInfo_local.json';
const GAME_SCRIPT_COPY = 'downcode.js';

/**
 * The boot loader's files in the app's cache folder. An unreadable file counts as empty, and a failed write is ignored:
 * either only makes the next boot download more.
 */
export class PatchStore {
  constructor(private readonly runtime: BootRuntime) {}

  readLists(): FileLists {
    const packaged = tryOr(null, () => this.runtime.readPackaged(PACKAGED)) ?? '';
    // A fresh install has no list yet, only the files of its package.
    return { installed: this.read(INSTALLED) || packaged, current: this.read(CURRENT), packaged };
  }

  /** Puts paths at the front of the list that the game downloads in the background. */
  defer(paths: readonly string[]): void {
    this.write(SILENT_LOADS, [...new Set([...paths, ...linesOf(this.read(SILENT_LOADS))])].join('\n'));
  }

  /** Records a finished update: from now on, every file of the list that it followed counts as installed. */
  commit(patchVersion: string, current: string): void {
    this.write(PATCH_INFO, JSON.stringify({ curVersion: patchVersion.replaceAll('_', '.'), baseUrl: 'no' }));
    if (current) this.write(INSTALLED, current);
  }

  saveGameScript(text: string): void {
    this.write(GAME_SCRIPT_COPY, text);
  }

  private read(name: string): string {
    return tryOr(null, () => this.runtime.readText(this.pathOf(name))) ?? '';
  }

  private write(name: string, text: string): void {
    tryOr(undefined, () => this.runtime.writeText(this.pathOf(name), text));
  }

  private pathOf(name: string): string {
    return `${this.runtime.cacheFolder ?? ''}/${name}`.replace('//', '/');
  }
}
