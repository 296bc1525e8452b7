import { cacheSmallFiles, loadOne } from '#engine';
import { ResManager } from './ResManager';

/** Fetches the small texts of all scenes at once. Without them each is fetched by itself, so `done` runs in any case. */
export function loadSmallFiles(done: () => void): void {
  const loaded = (files: unknown) => {
    if (files) cacheSmallFiles(files as Record<string, string>);
    done();
  };
  loadOne(ResManager.getResDir('smallFiles.json'), ResManager, loaded, { cache: false });
}
