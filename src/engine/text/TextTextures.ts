import { ImageSource, Texture, type WebGLRenderer } from 'pixi.js';
import { type PaintArea, paintText } from './paint';
import type { TextBlock } from './TextBlock';

/** A painted text; equal texts share one. */
export interface PaintedText {
  key: string;
  texture: Texture;
  users: number;
}

/** The cache size, in pixels, for unused text textures that the next page or list row may need again. */
const SPARE_PIXELS = 1 << 20;

/** The cache of text textures, each painted when it is first drawn. */
export class TextTextures {
  private readonly byKey = new Map<string, PaintedText>();
  private readonly spare = new Set<PaintedText>();
  private sparePixels = 0;

  has(key: string): boolean {
    return this.byKey.has(key);
  }

  take(renderer: WebGLRenderer, key: string, block: TextBlock, area: PaintArea, scale: number): PaintedText {
    let painted = this.byKey.get(key);
    if (!painted) {
      painted = { key, texture: paint(renderer, block, area, scale), users: 0 };
      this.byKey.set(key, painted);
    } else if (this.spare.delete(painted)) this.sparePixels -= pixels(painted);
    painted.users++;
    return painted;
  }

  release(painted: PaintedText): void {
    if (--painted.users > 0 || painted.texture.destroyed) return;
    this.spare.add(painted);
    this.sparePixels += pixels(painted);
    for (const oldest of this.spare) {
      if (this.sparePixels <= SPARE_PIXELS) return;
      this.drop(oldest);
    }
  }

  /** Frees the unused textures. */
  trim(): void {
    for (const painted of this.spare) this.drop(painted);
  }

  /** Frees all textures; texts in use must be painted again. */
  clear(): void {
    for (const { texture } of this.byKey.values()) texture.destroy(true);
    this.byKey.clear();
    this.spare.clear();
    this.sparePixels = 0;
  }

  private drop(painted: PaintedText): void {
    this.spare.delete(painted);
    this.sparePixels -= pixels(painted);
    this.byKey.delete(painted.key);
    painted.texture.destroy(true);
  }
}

export const textTextures = new TextTextures();

function pixels({ texture }: PaintedText): number {
  return texture.source.pixelWidth * texture.source.pixelHeight;
}

/** A cache key that is equal for blocks that look the same. */
export function keyOf({ lines }: TextBlock, scale: number): string {
  let key = `${scale}\n`;
  for (const line of lines) {
    for (const { text, x, style } of line.pieces) {
      const { font, size, color, bold, stroke, strokeColor } = style;
      key += `${line.x + x},${line.baseline},${font},${size},${color},${bold},${stroke},${strokeColor}:${text}\n`;
    }
  }
  return key;
}

/** Paints a block and uploads it immediately, since all texts share one canvas. */
function paint(renderer: WebGLRenderer, block: TextBlock, area: PaintArea, scale: number): Texture {
  const canvas = paintText(block, area, scale);
  if (!canvas) return Texture.EMPTY;
  // The source takes its size from the canvas. A size in units can round to just under a pixel, which fails the upload.
  const source = new ImageSource({
    resource: canvas,
    resolution: scale,
    alphaMode: 'premultiply-alpha-on-upload',
  });
  source.autoGarbageCollect = false;
  renderer.texture.initSource(source);
  return new Texture({ source });
}
