import { hostFailed } from './hostFailed';
import type { FileSystem } from './hostInterface';

/** The metadata of a cached file. */
export interface FileRecord {
  /** The name of the copy in the folder. */
  md5: string;
  size: number;
  /** When it was saved, in milliseconds of the device's clock. */
  times: number;
  /** The eviction priority: 4 is evicted first, 0 last. */
  loadPriority?: number;
}

export const RECORD_FILE = 'vexaairfiles.txt';

/** The index of cached files by URL, in the order saved. It is stored in the cache folder. */
export class FileRecords {
  private readonly files = new Map<string, FileRecord>();
  /** Bytes of all files. */
  usedSize = 0;
  private writing = false;
  private changed = false;

  constructor(
    private readonly system: FileSystem,
    private readonly folder: string,
  ) {}

  /** Loads the index from an earlier run. Returns false if it can't be read. */
  read(): boolean {
    try {
      const { fileUsedSize, ...files } = JSON.parse(
        this.system.readFileSync(`${this.folder}/${RECORD_FILE}`, 'utf8'),
      );
      for (const [url, record] of Object.entries(files)) if (isRecord(record)) this.put(url, record);
      return true;
    } catch (error) {
      hostFailed(20, { msg: String(error) });
      return false;
    }
  }

  get(url: string): FileRecord | undefined {
    return this.files.get(url);
  }

  get entries(): [url: string, record: FileRecord][] {
    return [...this.files];
  }

  add(url: string, record: FileRecord): void {
    this.put(url, record);
    this.write();
  }

  remove(url: string): void {
    const record = this.files.get(url);
    if (!record) return;
    this.files.delete(url);
    this.usedSize -= record.size;
    this.write();
  }

  clear(): void {
    this.files.clear();
    this.usedSize = 0;
  }

  private put(url: string, record: FileRecord): void {
    this.usedSize += record.size - (this.files.get(url)?.size ?? 0);
    this.files.set(url, record);
  }

  /** Only one write runs at a time; changes made meanwhile go into the next. */
  private write(): void {
    this.changed = true;
    if (this.writing) return;
    this.writing = true;
    this.changed = false;
    this.system.writeFile({
      filePath: `${this.folder}/${RECORD_FILE}`,
      data: JSON.stringify({ fileUsedSize: this.usedSize, ...Object.fromEntries(this.files) }),
      encoding: 'utf8',
      fail: ({ errMsg }) => hostFailed(39, { msg: errMsg }),
      complete: () => {
        this.writing = false;
        if (this.changed) this.write();
      },
    });
  }
}

function isRecord(value: unknown): value is FileRecord {
  const { md5, size } = (value ?? {}) as Partial<FileRecord>;
  return typeof md5 === 'string' && typeof size === 'number';
}
