import type { Host } from '#engine';
import type { NetworkType } from '../Platform';
import type { Market } from './Market';

/** A native class of the shell. Methods are called by name, with string, number and boolean arguments. */
export interface NativeClass {
  call(method: string, ...args: unknown[]): unknown;
  /** Calls a method that responds asynchronously. */
  callWithBack(callback: (answer: never) => void, method: string, ...args: unknown[]): unknown;
}

/** The global object provided by a native shell's runtime. */
export interface NativeRuntime {
  /** The device's system: 'ios', 'android', or another. */
  readonly system: string;
  /** Dot-separated; its last part is the number of the build. */
  readonly engineVersion: string;
  /** The client's full version. */
  readonly clientVersion?: string;
  /** The base location of the game's files and patches. Append a path to get a full one. */
  readonly location?: string;
  /** The app's writable folder. */
  readonly cacheFolder?: string;
  /** Returns null if the file doesn't exist. */
  readText?(path: string): string | null;
  writeText?(path: string, text: string): void;
  /** A file of the app's own package. */
  readPackaged?(path: string): string | null;
  /** Fetches a file into the runtime's own cache. */
  prefetch?: Host['prefetch'];
  /** Removes a file from that cache, so that the next load fetches it again. */
  evict?(url: string): void;
  findClass?(name: string): NativeClass;
  /** Values that the iOS shell sets before the script starts. */
  readonly values?: Readonly<Record<string, string | undefined>>;
  onNetworkChange?(listener: (type: NetworkType) => void): void;
  /** Reports when the app moves to the foreground or the background. */
  onVisibility?: Host['onVisibility'];
  onBackPressed?(listener: () => void): void;
  /** Whether an error of the script shows an alert. */
  alertOnError?(on: boolean): void;
  readonly market?: Market;
}

/** The runtime around the client; null outside the shells. */
export function nativeRuntime(): NativeRuntime | null {
  return (globalThis as { nativeRuntime?: NativeRuntime }).nativeRuntime ?? null;
}
