import { cacheSmallFiles, loadOne } from '#engine';
import { ResManager } from './ResManager';

/**
 * Downloads the first scenes' small text files (`content/firstScenes.ts`) in one request. If that fails, each is
 * requested by itself, so `done` always runs.
 */
export function loadSmallFiles(done: () => void): void {
  const loaded = (files: unknown) => {
    if (files) cacheSmallFiles(files as Record<string, string>);
    done();
  };
  loadOne(ResManager.getResDir('smallFiles.json'), ResManager, loaded, { cache: false });
}
