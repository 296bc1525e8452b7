import { host, loader } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { appFile } from './appStorage';
import { attempt } from './attempt';
import { nativeRuntime } from './runtime';

/** The file in which the app's boot lists the remaining background downloads, one path per line. */
const LIST = 'toloadfiles.txt';
/** The host's prefetch function, saved while background downloads are paused. */
let parked: typeof host.prefetch;

/** Passes the list to the loader, and clears it once the last download has started. */
export function checkSilentLoadList(): void {
  const runtime = nativeRuntime();
  const text = attempt(() => runtime?.readText?.(appFile(LIST)), null) ?? '';
  const paths = text
    .split('\n')
    .map((line) => line.trim())
    .filter((path) => path);
  GameLogger.Log(`silent loads: ${paths.length}`);
  loader.offAll('conSilentLoadFinish');
  loader.once('conSilentLoadFinish', LISTENER, () => runtime?.writeText?.(appFile(LIST), ''));
  loader.setSilentLoadList(paths.map((path) => (runtime?.location ?? '') + path));
}

const LISTENER = {};

/** Pauses background downloads, to leave the bandwidth to the login. */
export function pauseSilentLoad(): void {
  parked ??= host.prefetch;
  delete host.prefetch;
}

export function resumeSilentLoad(): void {
  if (parked) host.prefetch = parked;
  parked = undefined;
  loader.nacreSilentLoad();
}
