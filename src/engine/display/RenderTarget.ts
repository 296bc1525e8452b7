import { Matrix, RenderTexture, Texture } from 'pixi.js';
import { drawing } from './drawing';
import type { Node } from './Node';

/** A texture that nodes can be rendered into repeatedly. Show it with `Image.showTexture`. */
export class RenderTarget {
  readonly texture: Texture;

  /** `left` and `top` are the node coordinates that map to the texture's top left corner, and may change between draws. */
  constructor(
    readonly width: number,
    readonly height: number,
    public left = 0,
    public top = 0,
  ) {
    const { renderer } = drawing;
    this.texture = renderer
      ? RenderTexture.create({ width, height, resolution: renderer.resolution, antialias: true })
      : new Texture();
  }

  /**
   * Renders a node and its children in the node's local coordinates. With `clear` off, it draws over the old
   * content.
   */
  draw({ display }: Node, clear = true): this {
    const transform = new Matrix().translate(-this.left, -this.top);
    drawing.renderer?.render({ container: display, target: this.texture, clear, transform });
    return this;
  }

  destroy(): void {
    if (!this.texture.destroyed) this.texture.destroy(true);
  }
}
