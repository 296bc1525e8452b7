import { clock, type FileHints, urls } from '#engine';
import type { FileCache } from '#platform/FileCache';
import type { MiniHost } from '#platform/miniHost';
import { ResourceVersion } from '../ResourceVersion';
import { FileRecords, RECORD_FILE } from './FileRecords';
import { hostFailed } from './hostFailed';
import type { FileSystem } from './hostInterface';
import { leastNeeded } from './leastNeeded';

const MB = 1024 * 1024;
/** The cache's size limit, and the margin that is kept free. */
const LIMIT = 50 * MB;
const MARGIN = 4 * MB;
/** The error code of consistency findings. */
const FINDING = 45;
const FOLDER = 'vexaairGame';
/** Never cached: dynamic responses and avatars, which change under the same URL. */
const NEVER_KEPT = /\.php|wx\.qlogo\.cn/;

/** Receives the path of a downloaded file, or null with an HTTP status or host error code. */
type Downloaded = (path: string | null, code: number) => void;

/**
 * The persistent download cache on mini-game hosts. Callers get the downloaded file immediately; caching happens
 * afterwards and may fail harmlessly.
 */
export class MiniFileMgr implements FileCache {
  /** The minimum number of bytes that one eviction frees. */
  minClearSize = 5 * MB;
  readonly folder: string;
  private readonly records: FileRecords;
  private keeps = true;
  /** The URLs currently being copied into the cache. */
  private readonly saving = new Set<string>();

  constructor(
    private readonly host: MiniHost,
    private readonly system: FileSystem,
  ) {
    this.folder = `${host.env?.USER_DATA_PATH ?? ''}/${FOLDER}`;
    this.records = new FileRecords(system, this.folder);
  }

  /** Loads the cache of earlier runs, and removes files that have no record. */
  start(): void {
    if (!this.makeFolder()) this.keeps = false;
    else if (this.fileNames().length > 0 && !this.records.read()) this.checkCleanInvalideLocalFiles();
  }

  get autoCacheFile(): boolean {
    return this.keeps;
  }
  set autoCacheFile(value: boolean) {
    this.keeps = value;
    if (!value) this.records.clear();
  }

  /** Returns the path of a file's cached copy; null if there is none. */
  pathOf(url: string): string | null {
    const record = this.records.get(url);
    return record ? `${this.folder}/${record.md5}` : null;
  }

  /** Returns the expected size of a cached file. */
  sizeOf(url: string): number | undefined {
    return this.records.get(url)?.size;
  }

  /** Downloads a file and caches it, unless the caller or the settings disable that. Returns a cancel function. */
  download(
    url: string,
    { priority = 1, saveMode = 0 }: FileHints,
    done: Downloaded,
    progress?: (part: number) => void,
  ): () => void {
    const success = ({ statusCode, tempFilePath }: { statusCode: number; tempFilePath: string }) => {
      if (statusCode !== 200) return done(null, statusCode);
      done(tempFilePath, 0);
      if (saveMode === 0) this.save(url, tempFilePath, priority);
    };
    const fail = ({ errMsg }: { errMsg?: string }) => {
      hostFailed(14, { url, msg: errMsg });
      done(null, 14);
    };
    if (!this.host.downloadFile) {
      fail({ errMsg: 'this host has no downloads' });
      return () => {};
    }
    const task = this.host.downloadFile({ url, success, fail });
    if (progress) task?.onProgressUpdate?.(({ progress: percent }) => progress(percent / 100));
    return () => task?.abort();
  }

  downLoadFile(url: string, done: (code: number) => void): void {
    if (this.pathOf(url)) return done(0);
    const saved = () => done(0);
    this.download(url, { saveMode: 1 }, (path, code) => (path ? this.save(url, path, 1, saved) : done(code)));
  }

  /** Removes a file's cached copy. Resources already loaded from it are unaffected. */
  remove(url: string): void {
    this.saving.delete(url);
    const record = this.records.get(url);
    if (!record) return;
    this.records.remove(url);
    const filePath = `${this.folder}/${record.md5}`;
    this.system.unlink({ filePath, fail: ({ errMsg }) => hostFailed(23, { filePath, msg: errMsg }) });
  }

  removeAllCache(done: (ok: boolean) => void): void {
    const fail = ({ errMsg }: { errMsg?: string }) => {
      hostFailed(46, { msg: errMsg });
      done(false);
    };
    const success = () => {
      this.records.clear();
      done(this.makeFolder());
    };
    this.system.rmdir({ dirPath: this.folder, recursive: true, success, fail });
  }

  /** Removes files without a record, and records without a file. */
  checkCleanInvalideLocalFiles(): void {
    const { lost, spare } = this.compareWithFolder(this.fileNames());
    for (const [url] of lost) this.records.remove(url);
    for (const name of spare) this.unlinkNow(name);
    if (lost.length > 0) hostFailed(FINDING, { data: `find invalideVexaLocalFiles, count:${lost.length}` });
    if (spare.length > 0)
      hostFailed(FINDING, { data: `find invalidePlatformLocalFile, count:${spare.length}` });
  }

  /** Reports the folder's contents as findings, which reach the testers' uploaded logs. */
  getSavedFileList(): void {
    console.log('basepath:', this.folder);
    const report = (data: string) => hostFailed(FINDING, { data });
    const names = this.fileNames();
    const { lost, spare } = this.compareWithFolder(names);
    for (const [, { md5 }] of lost)
      report(`file in vexa filesListObj but not exist in wx res files, name:${md5}`);
    report(`wx file count:${names.length}   vexa file count:${this.records.entries.length}`);
    report('not find invalid file');
    for (const name of spare) report(`file in local file,but not exist in vexaairfile:${name}`);
    let left = names.length;
    let total = 0;
    const add = ({ size = 0 }) => {
      total += size;
      if (--left <= 0) report(`allSize:${total}`);
    };
    if (left === 0) add({});
    for (const name of names) {
      this.system.getFileInfo({ filePath: `${this.folder}/${name}`, success: add, fail: () => add({}) });
    }
  }

  getCacheUseSize(): number {
    return this.records.usedSize;
  }

  /** Frees enough space and copies a download into the cache. `done` runs even if that fails. */
  private save(url: string, srcPath: string, loadPriority: number, done = () => {}): void {
    if (!this.keeps || NEVER_KEPT.test(url) || this.records.get(url) || this.saving.has(url)) return done();
    this.saving.add(url);
    const md5 = srcPath.slice(srcPath.lastIndexOf('/') + 1);
    const destPath = `${this.folder}/${md5}`;
    const copy = ({ size }: { size: number }) => {
      if (this.records.usedSize + MARGIN + size >= LIMIT) {
        this.minClearSize = Math.max(this.minClearSize, size);
        this.onClearCacheRes();
      }
      const success = () => {
        // The file may have been removed as damaged in the meantime.
        if (this.saving.delete(url))
          this.records.add(url, { md5, size, times: clock.wallTime(), loadPriority });
        else this.unlinkNow(md5);
      };
      const fail = ({ errMsg = '' }) => {
        this.saving.delete(url);
        hostFailed(16, { srcPath, destPath, msg: errMsg });
        this.system.stat?.({ path: this.folder, fail: (result) => hostFailed(31, { msg: result.errMsg }) });
        // The host's storage limit is lower than ours.
        if (/limit|exceed/i.test(errMsg)) this.onClearCacheRes();
      };
      this.system.copyFile({ srcPath, destPath, success, fail, complete: done });
    };
    const fail = ({ errMsg }: { errMsg?: string }) => {
      this.saving.delete(url);
      hostFailed(17, { filePath: srcPath, msg: errMsg });
      done();
    };
    this.system.getFileInfo({ filePath: srcPath, success: copy, fail });
  }

  /** Evicts the least needed files. */
  private onClearCacheRes(): void {
    const published = new Set(ResourceVersion.manifest?.values());
    const isCurrent = (url: string) => published.has(url.replace(urls.basePath, ''));
    let freed = 0;
    for (const [url, { size }] of leastNeeded(this.records.entries, isCurrent)) {
      if (freed >= this.minClearSize) return;
      freed += size;
      console.warn('onClearCacheRes:', url);
      this.remove(url);
    }
  }

  private makeFolder(): boolean {
    try {
      this.system.mkdirSync(this.folder, true);
      return true;
    } catch (error) {
      const msg = String((error as { errMsg?: string }).errMsg ?? error);
      if (msg.includes('already exists')) return true;
      hostFailed(19, { dirPath: this.folder, msg });
      return false;
    }
  }

  /** Finds the records without a file, and the files without a record. */
  private compareWithFolder(names: readonly string[]) {
    const { entries } = this.records;
    const present = new Set(names);
    const known = new Set(entries.map(([, { md5 }]) => md5));
    return {
      lost: entries.filter(([, { md5 }]) => !present.has(md5)),
      spare: names.filter((name) => !known.has(name)),
    };
  }

  /** Returns the files in the cache folder, except the index. */
  private fileNames(): string[] {
    try {
      return this.system.readdirSync(this.folder).filter((name) => name !== RECORD_FILE);
    } catch {
      return [];
    }
  }

  private unlinkNow(name: string): void {
    try {
      this.system.unlinkSync(`${this.folder}/${name}`);
    } catch (error) {
      hostFailed(23, { filePath: name, msg: String(error) });
    }
  }
}
