import type { Host } from '#engine';
import type { NetworkType } from '../Platform';
import type { Market } from './Market';

/** A class of the shell's own code: methods by name, with texts, numbers and flags as arguments. */
export interface NativeClass {
  call(method: string, ...args: unknown[]): unknown;
  /** The answer comes later. */
  callWithBack(answered: (answer: never) => void, method: string, ...args: unknown[]): unknown;
}

/** What the runtime of an app shell puts into the script's world. */
export interface NativeRuntime {
  /** The device's system: 'ios', 'android', or another. */
  readonly system: string;
  /** Dot-separated; its last part is the number of the build. */
  readonly engineVersion: string;
  /** The client's full version. */
  readonly clientVersion?: string;
  /** Where the game's files lie, with the patches; a path appended to it is a whole one. */
  readonly location?: string;
  /** The app's writable folder. */
  readonly cacheFolder?: string;
  /** Null for a file that isn't there. */
  readText?(path: string): string | null;
  writeText?(path: string, text: string): void;
  /** A file of the app's own package. */
  readPackaged?(path: string): string | null;
  /** Fetches a file into the runtime's own cache. */
  prefetch?: Host['prefetch'];
  findClass?(name: string): NativeClass;
  /** What the iOS shell fills in before the script starts. */
  readonly values?: Readonly<Record<string, string | undefined>>;
  onNetworkChange?(heard: (type: NetworkType) => void): void;
  onBackPressed?(heard: () => void): void;
  /** Whether an error of the script shows an alert. */
  alertOnError?(on: boolean): void;
  readonly market?: Market;
}

/** The runtime around the client; null outside the shells. */
export function nativeRuntime(): NativeRuntime | null {
  return (globalThis as { nativeRuntime?: NativeRuntime }).nativeRuntime ?? null;
}
