import type { HostCalls } from '#platform/miniHost';

declare module '#platform/miniHost' {
  interface MiniHost extends MediaHost {}
}

/** Files in the game's package, in its own folder of the device, and temporary ones. */
export interface FileSystem {
  mkdirSync(dirPath: string, recursive?: boolean): void;
  readdirSync(dirPath: string): string[];
  readFileSync(filePath: string, encoding: 'utf8'): string;
  unlinkSync(filePath: string): void;
  readFile(
    options: { filePath: string; encoding?: 'utf8' } & HostCalls<{ data: string | ArrayBuffer }>,
  ): void;
  writeFile(options: { filePath: string; data: string; encoding: 'utf8' } & HostCalls): void;
  copyFile(options: { srcPath: string; destPath: string } & HostCalls): void;
  getFileInfo(options: { filePath: string } & HostCalls<{ size: number }>): void;
  unlink(options: { filePath: string } & HostCalls): void;
  rmdir(options: { dirPath: string; recursive: boolean } & HostCalls): void;
  stat?(options: { path: string } & HostCalls): void;
}

/** One sound that the host plays from a file or an address. */
export interface InnerAudio {
  src: string;
  /** Seconds. */
  startTime: number;
  readonly currentTime: number;
  loop: boolean;
  volume: number;
  play(): void;
  stop(): void;
  destroy(): void;
  onEnded(listener: () => void): void;
  onError(listener: () => void): void;
}

export interface RequestOptions {
  url: string;
  method: string;
  header?: Record<string, string>;
  data?: string | ArrayBuffer;
  dataType: 'text';
  responseType: 'text' | 'arraybuffer';
}

/** A download in progress. */
export interface DownloadTask {
  abort(): void;
  /** `progress` is a percentage. */
  onProgressUpdate?(listener: (state: { progress: number }) => void): void;
}

/** The host operations that the resource layer uses. */
export interface MediaHost {
  env?: { USER_DATA_PATH: string };
  getFileSystemManager?(): FileSystem;
  downloadFile?(
    options: { url: string } & HostCalls<{ statusCode: number; tempFilePath: string }>,
  ): DownloadTask | undefined;
  request?(
    options: RequestOptions & HostCalls<{ statusCode: number; data: string | ArrayBuffer }>,
  ): { abort(): void } | undefined;
  createImage?(): HTMLImageElement;
  createInnerAudioContext?(): InnerAudio;
}
