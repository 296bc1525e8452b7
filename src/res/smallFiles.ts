import { cacheSmallFiles, device, loadOne } from '#engine';
import { RES, ResManager } from './ResManager';
import { ResourceVersion } from './ResourceVersion';

/**
 * Downloads the first scenes' small text files (`content/firstScenes.ts`) in one request. If that fails, each is
 * requested by itself, so `done` always runs.
 */
export function loadSmallFiles(done: () => void): void {
  load(ResManager.getResDir('smallFiles.json'), done);
}

/** The same for the login page and the opening story. Only a browser needs it: other hosts ship the login's files. */
export function loadLoginSmallFiles(done: () => void): void {
  const path = ResManager.getResDir('smallFiles.json', RES.LOCAL);
  if (device.miniGame || device.native || !ResourceVersion.manifest?.has(path)) done();
  else load(path, done);
}

function load(path: string, done: () => void): void {
  const loaded = (files: unknown) => {
    if (files) cacheSmallFiles(files as Record<string, string>);
    done();
  };
  loadOne(path, ResManager, loaded, { cache: false });
}
