import {
  clearAllRes,
  clock,
  formatUrl,
  guard,
  host,
  isDesktopBrowser,
  isEnded,
  loadAll,
  loader,
  storage,
} from '#engine';
import { GameLogger } from '#log/GameLogger';
import { SDK_TYPE } from './SDK_TYPE';
import { cur_sdk } from './sdkPlatform';

const { SDK_CORRIB, SDK_QQMINI, SDK_BAIDU, SDK_OPPO } = SDK_TYPE;
/** The channel types whose hosts occasionally lose cached files. */
const CLEARED_KINDS: readonly SDK_TYPE[] = [SDK_CORRIB, SDK_QQMINI, SDK_BAIDU, SDK_OPPO];
const CLEAR_DELAY = 500;

/** Downloads files to the device. `done` receives whether all succeeded. */
export function downloadFiles<O extends object>(
  paths: readonly string[],
  owner: O,
  done: (this: O, ok: boolean) => void,
  progress?: (part: number) => void,
): void {
  const { fileCache } = host;
  if (!fileCache || paths.length === 0) return loadAll(paths, owner, done, { progress });
  let ended = 0;
  let loaded = 0;
  for (const path of paths) {
    fileCache.downLoadFile(formatUrl(path), (code) => {
      ended++;
      if (code === 0) loaded++;
      else GameLogger.Log(`download of ${path} failed: ${code}`);
      if (isEnded(owner)) return;
      if (code === 0 && progress) guard(owner, progress, loaded / paths.length);
      if (ended === paths.length) guard(owner, done, loaded === paths.length);
    });
  }
}

/** Clears the host's file cache. `done` receives 0 on success, or 1 if nothing was removed. */
export function clearAllLocalUserData(done: (code: 0 | 1) => void): void {
  GameLogger.Log('do clearAllLocalUserData');
  loader.clearUnLoaded();
  const { fileCache } = host;
  if (!fileCache || !CLEARED_KINDS.includes(cur_sdk())) {
    if (isDesktopBrowser()) storage.clear();
    return done(1);
  }
  clock.once(CLEAR_DELAY, {}, () => {
    GameLogger.Log('do removeAllCache');
    fileCache.removeAllCache((ok) => {
      // Loaded resources may have come from damaged files.
      clearAllRes();
      done(ok ? 0 : 1);
    });
  });
}
