/*
 * Keeps a mini-game's file system in memory, as a map from full path to bytes and a separate set
 * of created folders. The synchronous methods throw their errors at the caller; the callback
 * methods do their work through `respond`, which turns a thrown error into `fail` one frame later.
 * Both kinds go through `get` and `put`, so missing files and the quota behave alike. A test makes
 * an operation fail by setting its entry in `faults`, which is checked before the files are
 * touched.
 */
import { clock } from '#engine';
import type { HostCalls } from '#platform/miniHost';
import type { FileSystem } from '#res/minigame/hostInterface';

type Operation = keyof FileSystem;

/** Calls back in the next frame, as a host does. */
export function respond<R>(calls: HostCalls<R>, work: () => R): void {
  clock.frameOnce(1, {}, () => {
    let result: R;
    try {
      result = work();
    } catch (error) {
      calls.fail?.({ errMsg: (error as Error).message });
      calls.complete?.();
      return;
    }
    // Stands outside the try, so an error thrown by the `success` callback is not reported as a
    // failure of the operation.
    calls.success?.(result);
    calls.complete?.();
  });
}

/** The files of a mini-game on a device: its package, its own folder with a quota, and temporary downloads. */
export class MiniGameFiles implements FileSystem {
  readonly files = new Map<string, Uint8Array>();
  readonly folders = new Set<string>();
  /** The operations that currently fail, with their error messages. */
  readonly faults: { [O in Operation]?: string } = {};
  private downloads = 0;

  constructor(
    readonly home: string,
    public quota = Number.POSITIVE_INFINITY,
  ) {}

  /** Bytes in the game's own folder. */
  get usedSize(): number {
    let sum = 0;
    for (const [path, data] of this.files) if (path.startsWith(this.home)) sum += data.length;
    return sum;
  }

  put(path: string, data: string | Uint8Array): void {
    const bytes = typeof data === 'string' ? new TextEncoder().encode(data) : data;
    // Overwriting costs only the difference: with a quota of 100 and 90 bytes used, replacing 30
    // bytes by 35 grows by 5 and fits. A refused write leaves the old content in place.
    const grows = path.startsWith(this.home) ? bytes.length - (this.files.get(path)?.length ?? 0) : 0;
    if (this.usedSize + grows > this.quota)
      throw new Error('the maximum size of the file storage limit is exceeded');
    this.files.set(path, bytes);
  }

  /** The path for the next download. */
  temporaryPath(extension: string): string {
    return `wxfile://tmp/${++this.downloads}.${extension}`;
  }

  mkdirSync(dirPath: string): void {
    this.check('mkdirSync');
    if (this.folders.has(dirPath)) throw new Error(`file already exists ${dirPath}`);
    this.folders.add(dirPath);
  }

  readdirSync(dirPath: string): string[] {
    this.check('readdirSync');
    // Nested files are listed too, as `a/b.png`. A folder without files, or one that was not
    // created, gives an empty list.
    return [...this.files.keys()]
      .filter((path) => path.startsWith(`${dirPath}/`))
      .map((path) => path.slice(dirPath.length + 1));
  }

  readFileSync(filePath: string, _encoding: 'utf8'): string {
    this.check('readFileSync');
    return new TextDecoder().decode(this.get(filePath));
  }

  unlinkSync(filePath: string): void {
    this.check('unlinkSync');
    // Called for its error, as deleting a missing key from a map passes silently.
    this.get(filePath);
    this.files.delete(filePath);
  }

  readFile: FileSystem['readFile'] = ({ filePath, encoding, ...calls }) =>
    respond(calls, () => {
      this.check('readFile');
      const data = this.get(filePath);
      return { data: encoding ? new TextDecoder().decode(data) : data.slice().buffer };
    });

  writeFile: FileSystem['writeFile'] = ({ filePath, data, ...calls }) =>
    respond<unknown>(calls, () => {
      this.check('writeFile');
      this.put(filePath, data);
    });

  copyFile: FileSystem['copyFile'] = ({ srcPath, destPath, ...calls }) =>
    respond<unknown>(calls, () => {
      this.check('copyFile');
      // Both paths then share one array. A later `put` replaces a map entry and not its bytes, so
      // the other path keeps its content.
      this.put(destPath, this.get(srcPath));
    });

  getFileInfo: FileSystem['getFileInfo'] = ({ filePath, ...calls }) =>
    respond(calls, () => {
      this.check('getFileInfo');
      return { size: this.get(filePath).length };
    });

  unlink: FileSystem['unlink'] = ({ filePath, ...calls }) =>
    respond<unknown>(calls, () => {
      this.check('unlink');
      this.get(filePath);
      this.files.delete(filePath);
    });

  rmdir: FileSystem['rmdir'] = ({ dirPath, ...calls }) =>
    respond<unknown>(calls, () => {
      this.check('rmdir');
      // Listing runs the check for `readdirSync` as well, so a fault set there also fails `rmdir`.
      for (const name of this.readdirSync(dirPath)) this.files.delete(`${dirPath}/${name}`);
      this.folders.delete(dirPath);
    });

  get(filePath: string): Uint8Array {
    const data = this.files.get(filePath);
    // An empty file is still an object and passes this test.
    if (!data) throw new Error(`no such file or directory ${filePath}`);
    return data;
  }

  private check(operation: Operation): void {
    const fault = this.faults[operation];
    if (fault) throw new Error(fault);
  }
}
