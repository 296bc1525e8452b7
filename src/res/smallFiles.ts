import { cacheSmallFiles, loadOne } from '#engine';
import { ResManager } from './ResManager';

/** Downloads the small text files in one request. If that fails they are loaded individually, so `done` always runs. */
export function loadSmallFiles(done: () => void): void {
  const loaded = (files: unknown) => {
    if (files) cacheSmallFiles(files as Record<string, string>);
    done();
  };
  loadOne(ResManager.getResDir('smallFiles.json'), ResManager, loaded, { cache: false });
}
