import { ImageSource } from 'pixi.js';
import { type FileHints, type HostImage, host } from '../host/Host';
import { readCompressedTexture } from './compressedTextures';
import type { ImageResource } from './ImageResource';
import type { Refetch } from './pixels';
import { smallFile } from './smallFiles';
import { manage } from './textureLife';
import { queueUpload } from './uploads';

/** A transfer's callback: it gets the result, or null and an error message. */
export type End<T> = (result: T | null, error?: string) => void;

/** Downloads the files of one load. After `stop` it calls back no more. */
export class Transfer {
  private readonly stops: (() => void)[] = [];
  stopped = false;

  constructor(
    private readonly hints: FileHints,
    private readonly progress: (part: number) => void,
  ) {}

  stop(): void {
    this.stopped = true;
    for (const stop of this.stops) stop();
  }

  /** Gets a file as text or bytes. */
  file(url: string, binary: boolean, done: End<string | ArrayBuffer>): void {
    const small = binary ? undefined : smallFile(url);
    if (small !== undefined) return done(small);
    if (!host.send) return done(null, 'This host has no network.');
    const request = { url, method: 'GET', binary, progress: this.progress, ...this.hints } as const;
    const stop = host.send(request, ({ status, data, error }) => {
      if (this.stopped) return;
      // Files from the host's own package have no HTTP status.
      const whole = data !== null && (status === 0 || (status >= 200 && status < 300));
      done(whole ? data : null, error ?? `${url} returned ${status}.`);
    });
    this.stops.push(stop);
  }

  image(url: string, scale: number, done: End<ImageResource>): void {
    const failed = 'Load image failed';
    const { loadImage } = host;
    if (!loadImage) return done(null, failed);
    const got = (image: HostImage | null) => {
      if (this.stopped) return;
      if (!image) return done(null, failed);
      const resource = manage(sourceOf(image, scale), url, scale);
      resource.refetch = refetchOf(url, this.hints);
      queueUpload(resource);
      done(resource);
    };
    this.stops.push(loadImage(url, got, this.hints, this.progress));
  }

  compressedImage(url: string, scale: number, done: End<ImageResource>): void {
    this.file(url, true, (file, error) => {
      const parsed = file ? readCompressedTexture(file as ArrayBuffer, scale) : null;
      if (parsed) done(manage(parsed.source, url, scale, parsed.bytes));
      else done(null, error ?? `${url} holds no texture that this device can draw.`);
    });
  }
}

/** A closure inside the transfer would keep everything that waited for the load alive as long as the image. */
function refetchOf(url: string, hints: FileHints): Refetch {
  return (read) => host.loadImage?.(url, (again) => read(again?.pixels ?? null), hints);
}

function sourceOf({ width, height, pixels }: HostImage, resolution: number): ImageSource {
  const source = new ImageSource({
    width: width / resolution,
    height: height / resolution,
    resolution,
    // Headless hosts provide only an image's size.
    ...(pixels && { resource: pixels as HTMLImageElement }),
  });
  // Dividing and multiplying by the resolution can leave a fraction of a pixel.
  return Object.assign(source, { pixelWidth: width, pixelHeight: height });
}
