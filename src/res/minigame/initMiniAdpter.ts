/*
 * Detects a mini-game host by its file system, marks the device accordingly, starts the file cache
 * and then hands the engine the host's services in one call.
 */
import { device, useHost } from '#engine';
import { type MiniHost, miniHost } from '#platform/miniHost';
import { miniGameFiles } from './files';
import { innerAudio } from './innerAudio';
import { MiniFileMgr } from './MiniFileMgr';
import { miniGameScreen } from './screen';

/** Adapts the engine to a mini-game host; does nothing elsewhere. Start-up calls it first. */
export function initMiniAdpter(host: MiniHost | null = miniHost()): void {
  const system = host?.getFileSystemManager?.();
  if (!host || !system) return;
  const platform = host.getSystemInfoSync?.().platform;
  const [ios, android] = [platform === 'ios', platform === 'android'];
  // A platform that is neither ios nor android, including one the host doesn't report, counts as
  // pc.
  Object.assign(device, { miniGame: true, mobile: ios || android, pc: !ios && !android, ios, android });
  const fileCache = new MiniFileMgr(host, system);
  fileCache.start();
  useHost({
    ...miniGameScreen(host),
    ...miniGameFiles(host, system, fileCache),
    ...(host.createInnerAudioContext && { audio: innerAudio(host, fileCache, ios) }),
    fileCache,
  });
}
