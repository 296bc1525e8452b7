declare module '#engine/host/Host' {
  interface Host {
    /** A mini-game host's persistent file cache. */
    fileCache?: FileCache;
  }
}

/** The file cache operations that channels use. Implemented by the host adapter in the resource layer. */
export interface FileCache {
  /** If false, downloads are used from their temporary location and not cached. */
  autoCacheFile: boolean;
  /** Downloads a file by its full URL. `done` receives 0 or an error code. */
  downLoadFile(url: string, done: (code: number) => void): void;
  /** Removes all files. `done` receives whether that succeeded. */
  removeAllCache(done: (ok: boolean) => void): void;
  /** Removes files without a record, and records without a file. */
  checkCleanInvalideLocalFiles(): void;
  /** Logs the cached files. */
  getSavedFileList(): void;
  /** Returns the cache size in bytes. */
  getCacheUseSize(): number;
}
