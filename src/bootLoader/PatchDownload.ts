import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { strToU8 } from 'fflate';
import { type BootRuntime, tryOr } from './BootRuntime';
import { FailureWindow } from './FailureWindow';
import { isCode, type ListedFile, partsOf } from './fileLists';
import type { LoaderView } from './loaderView';
import { showProgress } from './screens';

const TEXT_FILE = /\.(ani|atlas|fnt|json|txt|js)$/;

/** The progress of a download. Sizes are the listed ones, in bytes. */
export interface UpdateInfo {
  allUpdateCount: number;
  downloadedCount: number;
  /** The size of the file being fetched. */
  fileSize: number;
  downloadedSize: number;
  allFileSize: number;
}

/** Downloads files into the runtime's cache, one after the other. */
export class PatchDownload {
  readonly info: UpdateInfo;
  private readonly failures = new FailureWindow();

  constructor(
    private readonly runtime: BootRuntime,
    private readonly view: LoaderView,
    private readonly files: readonly ListedFile[],
  ) {
    const allFileSize = files.reduce((sum, { size }) => sum + size, 0);
    this.info = {
      allUpdateCount: files.length,
      downloadedCount: 0,
      fileSize: 0,
      downloadedSize: 0,
      allFileSize,
    };
  }

  /** Resolves with false after too many failures. Another call resumes at the file that failed. */
  async startUpdateFiles(): Promise<boolean> {
    const { info, view } = this;
    for (const file of this.files.slice(info.downloadedCount)) {
      info.fileSize = file.size;
      if (!(await this.fetchWithRetries(file))) {
        view.downPatchFail(`trigger failed_too_much, info:${JSON.stringify(info)}`);
        return false;
      }
      info.downloadedCount++;
      info.downloadedSize += file.size;
      showProgress(view, info);
    }
    return true;
  }

  private async fetchWithRetries(file: ListedFile): Promise<boolean> {
    const url = (this.runtime.location ?? '') + file.path;
    do {
      const bytes = await this.fetch(url).catch(() => null);
      if (bytes && isIntact(file, bytes)) return true;
      // The cache may now hold a cut file or a Wi-Fi portal's page.
      tryOr(undefined, () => this.runtime.evict(url));
      console.log(`load failed:${url}`);
      this.view.downPatchFail(`load failed:${url}`);
    } while (this.failures.recordFailure(Date.now()));
    return false;
  }

  private async fetch(url: string): Promise<Uint8Array | null> {
    if (TEXT_FILE.test(url)) {
      const text = await this.runtime.loadText(url);
      return text === null ? null : strToU8(text);
    }
    const data = await this.runtime.download(url, true);
    return data && new Uint8Array(data);
  }
}

/** Every file must have its listed size; scripts and pages must also match the hash in their name. */
function isIntact({ path, size }: ListedFile, bytes: Uint8Array): boolean {
  return bytes.length === size && (!isCode(path) || bytesToHex(md5(bytes)).startsWith(partsOf(path).hash));
}
