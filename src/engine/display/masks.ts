import { AlphaMask, type Container, Graphics } from 'pixi.js';
import type { HitArea, Node } from './Node';

/** Draws the mask on a texture of its own and keeps what lies under its pixels. */
class PixelMask extends AlphaMask {
  override init(mask: Container): void {
    super.init(mask);
    this.renderMaskToTexture = true;
    mask.renderable = true;
    mask.includeInBuild = false;
  }
}

/** Shapes mask by their outline, which is cheap; anything else by its opacity. */
export function maskFor(display: Container): Container {
  // The renderer takes a finished effect in place of a mask.
  return display instanceof Graphics ? display : (new PixelMask({ mask: display }) as unknown as Container);
}

/** What a drawn mask leaves to touch, in units of the masked node; null for masks of pictures, which leave all. */
export function maskArea({ display }: Node): HitArea | null {
  if (!(display instanceof Graphics)) return null;
  return {
    contains(x, y) {
      display.updateLocalTransform();
      return display.containsPoint(display.localTransform.applyInverse({ x, y }));
    },
  };
}
