import type { TextureSource } from 'pixi.js';
import { destroySource } from '../display/instructions';
import { clock } from '../kernel/Clock';
import { dropPixels, type Refetch } from './pixels';

/** The `garbageMode` of an image that is never collected. */
export const RESIDENT = 100;

const bySource = new WeakMap<TextureSource, ImageResource>();

let lastId = 0;

/**
 * The image behind one or more textures. It uses GPU memory from its upload until it is released. The renderer
 * uploads it again automatically the next time it is drawn.
 */
export class ImageResource {
  readonly id = ++lastId;
  /** 1 is normal, 100 (`RESIDENT`) is never collected. */
  garbageMode = 1;
  /** Protects the image from being dropped or collected. */
  lock = false;
  /** How many textures use it. */
  referenceCount = 0;
  destroyed = false;
  /** Reloads the file, so that the pixels of a released image needn't stay in memory. */
  refetch: Refetch | null = null;

  constructor(
    readonly source: TextureSource,
    readonly url: string,
    /** The file's scale relative to its displayed size. */
    readonly srcScaleRate = 1,
    private readonly bytes = source.pixelWidth * source.pixelHeight * 4,
  ) {
    source.autoGarbageCollect = false;
    bySource.set(source, this);
  }

  /** The frame in which it was last drawn; -1 when it hasn't been since the last release. */
  get lastUseFrame(): number {
    // The renderer stamps what it draws with the clock's frame (see App).
    return this.source._gcLastUsed;
  }

  /** Whether it currently uses no GPU memory. */
  get released(): boolean {
    return this.destroyed || this.lastUseFrame === -1;
  }

  /** Whether it was drawn in the last frame, and so is probably needed in the next. */
  get isOnScreen(): boolean {
    return !this.released && clock.frame - this.lastUseFrame <= 1;
  }

  get memorySize(): number {
    return this.released ? 0 : this.bytes;
  }

  /** Marks it as used in this frame, as drawing does. */
  use(): void {
    this.source._gcLastUsed = clock.frame;
  }

  /** Frees the GPU memory; returns whether it did. */
  releaseResource(force = false): boolean {
    if (this.destroyed || (!force && (this.lock || this.released))) return false;
    this.source.unload();
    this.source._gcLastUsed = -1;
    if (this.refetch) dropPixels(this);
    return true;
  }

  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    destroySource(this.source);
  }
}

/** The image behind a texture, if it is a managed one. */
export function imageOf(texture: { source: TextureSource }): ImageResource | undefined {
  return bySource.get(texture.source);
}
