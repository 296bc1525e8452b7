import { host } from '../host/Host';
import { clock } from '../kernel/Clock';
import { loadAtlas } from './atlas';
import { isBinaryType, isImageType, isJsonType, loadTypeOf } from './fileTypes';
import { formatUrl } from './formatUrl';
import type { ImageResource } from './ImageResource';
import { keep, loadedMap, setGroup } from './resources';
import { compressedUrl } from './textureForm';
import { makeTexture } from './textureLife';
import { type End, Transfer } from './transfer';

export interface LoadOptions {
  /**
   * `image`, `atlas`, `json`, `text`, `arraybuffer`, `font`, `sound`, `ttf` ...; by default from the file extension.
   */
  type?: string;
  /** False doesn't keep the result in the memory cache. */
  cache?: boolean;
  /** The group with which the resource is released. */
  group?: string;
  /** Loads the resource even if it is cached. */
  ignoreCache?: boolean;
  /** 0 is served first, 4 last; 1 by default. */
  priority?: number;
  /** 1 keeps the file out of the host's persistent file cache. */
  saveMode?: 0 | 1;
  /** The image's scale relative to its displayed size. */
  srcScaleRate?: number;
  /** Keeps an image smooth where it is shown at less than half its size. */
  mipmaps?: boolean;
}

type Parser = (file: string | ArrayBuffer, done: End<unknown>, path: string) => void;

/** Parsers that other modules register for their file types: fonts, sounds. */
export const parsers = new Map<string, Parser>();

/** A download fails after this time without progress; otherwise it would block its queue slot forever. */
const STALL_MS = 30_000;

/** Downloads one resource, parses it and caches the result. */
export class Loader {
  private readonly transfer: Transfer;

  constructor(
    private readonly path: string,
    private readonly options: LoadOptions,
    private readonly ended: End<unknown>,
    private readonly progress: (part: number) => void = () => {},
  ) {
    const { priority = 1, saveMode = 0 } = options;
    const moved = (part: number) => {
      if (clock.has(this, this.stalled)) this.watch();
      progress(part);
    };
    this.transfer = new Transfer({ priority, saveMode }, moved);
  }

  load(): void {
    const { path, options, transfer } = this;
    this.watch();
    const type = loadTypeOf(path, options.type);
    const url = formatUrl(path);
    const loaded = options.ignoreCache ? undefined : loadedMap.get(url);
    if (loaded !== undefined) {
      this.progress(1);
      return this.done(loaded);
    }
    if (options.group !== undefined) setGroup(path, options.group);

    const end: End<unknown> = (data, error) => {
      // The host's cached copy may be corrupt: make the next attempt download it again.
      if (data === null) host.dropFile?.(url);
      else if (options.cache !== false) keep(url, data);
      this.done(data, error);
    };
    const onImage: End<ImageResource> = (image, error) => {
      if (image) image.source.autoGenerateMipmaps = options.mipmaps === true;
      end(image && makeTexture(image), error);
    };
    const scale = options.srcScaleRate ?? 1;
    if (isImageType(type)) transfer.image(url, scale, onImage);
    else if (type === 'pvr' || type === 'ktx') transfer.compressedImage(compressedUrl(url), scale, onImage);
    else if (type === 'atlas') loadAtlas(transfer, path, end);
    else if (type === 'sound' && host.audio?.open)
      host.audio.open(url, (sound) => transfer.stopped || end(sound));
    else transfer.file(url, isBinaryType(type), (file, error) => this.read(type, file, error, end));
  }

  /** Cancels the load without calling back. */
  cancel(): void {
    clock.clear(this, this.stalled);
    this.transfer.stop();
  }

  private watch(): void {
    clock.timeout(STALL_MS, this, this.stalled);
  }

  private stalled(): void {
    this.cancel();
    this.ended(null, `${this.path} has stalled.`);
  }

  private done(data: unknown, error?: string): void {
    clock.clear(this, this.stalled);
    this.ended(data, error);
  }

  private read(
    type: string,
    file: string | ArrayBuffer | null,
    error: string | undefined,
    end: End<unknown>,
  ): void {
    const { path, transfer } = this;
    if (file === null) return end(null, error);
    const parse = parsers.get(type);
    if (parse) return parse(file, (data, why) => transfer.stopped || end(data, why), path);
    if (!isJsonType(type)) return end(file);
    try {
      end(JSON.parse(file as string));
    } catch {
      end(null, `${path} is not valid JSON.`);
    }
  }
}
