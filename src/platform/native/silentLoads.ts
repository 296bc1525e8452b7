import { host, loader } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { appFile } from './appStorage';
import { attempt } from './attempt';
import { nativeRuntime } from './runtime';

/** What the app's boot has left to be fetched while the game has nothing to load: one path a line. */
const LIST = 'toloadfiles.txt';
/** The host's way to fetch ahead, while it is taken away. */
let parked: typeof host.prefetch;

/** Hands the list to the loader, and empties it when the last file is on its way. */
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

/** Keeps the line free, for the login and its first loads. */
export function pauseSilentLoad(): void {
  parked ??= host.prefetch;
  delete host.prefetch;
}

export function resumeSilentLoad(): void {
  if (parked) host.prefetch = parked;
  parked = undefined;
  loader.nacreSilentLoad();
}
