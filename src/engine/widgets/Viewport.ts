import { Container, Graphics } from 'pixi.js';

/** Shows part of its content, clipped at the edges when the content is larger. */
export class Viewport extends Container {
  readonly content = this.addChild(new Container());
  private pane: Graphics | null = null;
  private paneWidth = 0;
  private paneHeight = 0;

  /** Clips the content to a size. */
  cut(width: number, height: number): void {
    if (this.pane && width === this.paneWidth && height === this.paneHeight) return;
    this.open();
    this.paneWidth = width;
    this.paneHeight = height;
    this.pane = this.addChild(new Graphics().rect(0, 0, width, height).fill(0xffffff));
    this.mask = this.pane;
    // In their own render group, rows that move or change don't rebuild the rest of the page.
    this.content.enableRenderGroup();
  }

  /** Turns clipping off: cheaper than a mask, and nothing that sticks out is cut. */
  open(): void {
    if (!this.pane) return;
    this.mask = null;
    this.pane.destroy();
    this.pane = null;
  }

  /** The renderer keeps a render group's buffers until the group is destroyed. */
  override destroy(): void {
    this.open();
    this.content.destroy();
    super.destroy();
  }

  shows(x: number, y: number): boolean {
    return !this.pane || (x >= 0 && y >= 0 && x < this.paneWidth && y < this.paneHeight);
  }
}
