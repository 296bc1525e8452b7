import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { type Claim, disown, own } from '../kernel/ownership';
import { ImageResource, imageOf } from './ImageResource';
import { resourceManager } from './ResourceManager';

/** A texture's rectangle in its image, in image pixels, and the trimming around it. */
export interface Cut {
  frame: { x: number; y: number; w: number; h: number };
  /** The frame's offset in the untrimmed texture, and the untrimmed size, in design units. */
  offset: { x: number; y: number };
  size: { w: number; h: number };
}

/** Registers a new image with the resource manager. */
export function manage(source: TextureSource, url: string, srcScaleRate = 1, bytes?: number): ImageResource {
  const image = new ImageResource(source, url, srcScaleRate, bytes);
  resourceManager.add(image);
  return image;
}

/** Creates a texture for a whole image or a part of it. */
export function makeTexture(image: ImageResource, cut?: Cut): Texture {
  image.referenceCount++;
  const { source } = image;
  if (!cut) return new Texture({ source });
  const { frame, offset, size } = cut;
  const { resolution } = source;
  const width = frame.w / resolution;
  const height = frame.h / resolution;
  const trimmed = offset.x !== 0 || offset.y !== 0 || width !== size.w || height !== size.h;
  return new Texture({
    source,
    frame: new Rectangle(frame.x / resolution, frame.y / resolution, width, height),
    orig: new Rectangle(0, 0, size.w, size.h),
    trim: trimmed ? new Rectangle(offset.x, offset.y, width, height) : undefined,
  });
}

/** The number of holds on each texture. */
const shown = new Map<Texture, number>();
/** Textures that were dropped from the cache, and are destroyed when their last hold ends. */
const leaving = new Set<Texture>();

class Hold implements Claim {
  constructor(
    private texture: Texture | null,
    private readonly owner: object,
  ) {}

  end(): void {
    const { texture } = this;
    if (!texture) return;
    this.texture = null;
    disown(this.owner, this);
    const left = shown.get(texture)! - 1;
    if (left > 0) shown.set(texture, left);
    else {
      shown.delete(texture);
      if (leaving.delete(texture)) destroyTexture(texture);
    }
  }
}

/** Keeps a texture alive until the claim or its owner ends. */
export function hold(texture: Texture, owner: object): Claim {
  const claim = new Hold(texture, owner);
  shown.set(texture, (shown.get(texture) ?? 0) + 1);
  own(owner, claim);
  return claim;
}

/** Destroys a texture, now or when its last hold ends. The image is destroyed with its last texture. */
export function dropTexture(texture: Texture): void {
  if (shown.has(texture)) leaving.add(texture);
  else destroyTexture(texture);
}

function destroyTexture(texture: Texture): void {
  const image = imageOf(texture);
  texture.destroy(false);
  if (!image) return;
  image.referenceCount--;
  if (image.referenceCount === 0) discard(image);
}

/** Destroys an image that no texture uses. */
export function discard(image: ImageResource): void {
  resourceManager.remove(image);
  image.destroy();
}
