import type { NativeRuntime } from '#platform/native/runtime';

type Shared = 'system' | 'location' | 'cacheFolder' | 'values' | 'findClass';

/** What the boot loader needs of a shell's runtime. File operations may throw. */
export interface BootRuntime
  extends Pick<NativeRuntime, Shared>,
    Required<Pick<NativeRuntime, 'readText' | 'writeText' | 'readPackaged' | 'evict'>> {
  /** Loads a text into the runtime's URL cache. Resolves with null if the load fails. */
  loadText(url: string): Promise<string | null>;
  /** Loads a binary file into the runtime's URL cache. Resolves with null if the download fails. */
  download(url: string, cache: true): Promise<ArrayBuffer | null>;
  runScript(text: string, sourceName: string): void;
}

/** The globals that the runtime sets before the boot script runs, and the one that the shell calls. */
export interface BootGlobals {
  nativeRuntime: BootRuntime;
  /** 0: every changed file is downloaded at boot. Otherwise only those that the game needs in order to start. */
  pack_type?: number;
  localPatchInfoData?: { curVersion: string };
  scriptloaderCallback?: (type: string) => void;
}

/** Returns the operation's result, or the fallback if it throws. The boot must go on whenever it can. */
export function tryOr<T>(fallback: T, operation: () => T): T {
  try {
    return operation();
  } catch (error) {
    console.warn(error);
    return fallback;
  }
}
