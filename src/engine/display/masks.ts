import { AlphaMask, type Container, Graphics } from 'pixi.js';
import type { HitArea, Node } from './Node';

/** Renders the mask to its own texture and masks by that texture's alpha. */
class PixelMask extends AlphaMask {
  override init(mask: Container): void {
    super.init(mask);
    this.renderMaskToTexture = true;
    mask.renderable = true;
    mask.includeInBuild = false;
  }
}

/** Shapes mask by their geometry, which is cheap; anything else by its alpha. */
export function maskFor(display: Container): Container {
  // PixiJS also accepts a ready-made mask effect as a mask.
  return display instanceof Graphics ? display : (new PixelMask({ mask: display }) as unknown as Container);
}

/**
 * The touchable area that a shape mask leaves, in the masked node's coordinates. Null for image masks, which don't
 * limit touches.
 */
export function maskArea({ display }: Node): HitArea | null {
  if (!(display instanceof Graphics)) return null;
  return {
    contains(x, y) {
      display.updateLocalTransform();
      return display.containsPoint(display.localTransform.applyInverse({ x, y }));
    },
  };
}
