import { Matrix, RenderTexture, Texture } from 'pixi.js';
import { drawing } from './drawing';
import type { Node } from './Node';

/** A picture that nodes are drawn into, as often as wanted; images show it with `showTexture`. */
export class RenderTarget {
  readonly texture: Texture;

  /** `left` and `top` are the point of the drawn nodes that lies in the corner of the picture. */
  constructor(
    readonly width: number,
    readonly height: number,
    private readonly left = 0,
    private readonly top = 0,
  ) {
    const { renderer } = drawing;
    this.texture = renderer
      ? RenderTexture.create({ width, height, resolution: renderer.resolution, antialias: true })
      : new Texture();
  }

  /** Draws a node and its children as they are now, in the node's own units, over what is there unless it is cleared. */
  draw({ display }: Node, clear = true): this {
    const transform = new Matrix().translate(-this.left, -this.top);
    drawing.renderer?.render({ container: display, target: this.texture, clear, transform });
    return this;
  }

  /** The picture as a canvas, to be saved or shared; null where nothing is drawn. */
  toCanvas(): HTMLCanvasElement | null {
    return (drawing.renderer?.extract.canvas(this.texture) as HTMLCanvasElement | undefined) ?? null;
  }

  destroy(): void {
    if (!this.texture.destroyed) this.texture.destroy(true);
  }
}
