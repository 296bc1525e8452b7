declare module '#engine/host/Host' {
  interface Host {
    /** The files that a mini-game host keeps from one run to the next. */
    fileCache?: FileCache;
  }
}

/** What channels ask of a host's lasting files. The host's adapter in the resource layer offers it. */
export interface FileCache {
  /** False: a download is used where it lies, and none is kept. */
  autoCacheFile: boolean;
  /** Fetches a file by its whole address; `done` gets 0, or why it failed. */
  downLoadFile(url: string, done: (code: number) => void): void;
  /** Removes every file; tells whether that worked. */
  removeAllCache(done: (ok: boolean) => void): void;
  /** Makes files and records agree. */
  checkCleanInvalideLocalFiles(): void;
  /** Logs what is kept. */
  getSavedFileList(): void;
  /** Bytes that the kept files take. */
  getCacheUseSize(): number;
}
