import type { TextureSource } from 'pixi.js';
import { clock } from '../kernel/Clock';
import { dropPixels, type Refetch } from './pixels';

/** The garbage mode of a picture that no collection frees. */
export const RESIDENT = 100;

const bySource = new WeakMap<TextureSource, ImageResource>();

let lastId = 0;

/**
 * The picture behind one or more textures. It holds graphics memory from its upload until it is released, and
 * again from the next drawing on: the renderer uploads it anew by itself.
 */
export class ImageResource {
  readonly id = ++lastId;
  /** 1 is ordinary, 100 resident. */
  garbageMode = 1;
  /** Neither dropped nor freed by a collection. */
  lock = false;
  /** How many textures use it. */
  referenceCount = 0;
  destroyed = false;
  /** Reads the file again: memory gets back the pixels of what nobody draws. */
  refetch: Refetch | null = null;

  constructor(
    readonly source: TextureSource,
    readonly url: string,
    /** The scale at which the file was made, relative to its size on show. */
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

  /** Whether it holds no graphics memory. */
  get released(): boolean {
    return this.destroyed || this.lastUseFrame === -1;
  }

  /** Whether it is in the picture that was drawn last, and so most likely in the next one. */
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

  /** Frees the graphics memory; answers whether it did. */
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
    this.source.destroy();
  }
}

/** The picture behind a texture, when a loader or a collection knows it. */
export function imageOf(texture: { source: TextureSource }): ImageResource | undefined {
  return bySource.get(texture.source);
}
