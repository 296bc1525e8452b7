import { ImageSource, Texture } from 'pixi.js';
import { Image } from './Image';

/** Shows a canvas that other code draws on. */
export class CanvasImage extends Image {
  private readonly copy: Texture;

  constructor(canvas: HTMLCanvasElement) {
    super();
    this.copy = new Texture({ source: new ImageSource({ resource: canvas }) });
    this.showTexture(this.copy);
  }

  /** Reads the canvas again. */
  refresh(): void {
    this.copy.source.update();
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.copy.destroy(true);
  }
}
