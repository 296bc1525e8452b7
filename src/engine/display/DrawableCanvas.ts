import type { Touch } from '../input/Touch';
import { clock } from '../kernel/Clock';
import { registerKind } from '../layout/kinds';
import { Graphics } from './Graphics';
import { Image } from './Image';
import { RenderTarget } from './RenderTarget';

/** Names of the canvas's events. */
export const DrawableCanvasEvent = { DRAW_DONE: 'DRAW_DONE' } as const;

declare module '../kernel/Events' {
  interface Events {
    /** The drawing is finished; sent by the canvas's owner. */
    DRAW_DONE: [];
  }
}

declare module '../layout/kinds' {
  interface Components {
    DrawableCanvas: DrawableCanvas;
  }
}

/**
 * A canvas to draw on with a finger. Its owner forwards press, release, out and over events; the canvas tracks the
 * moves in between. Each frame only adds its new piece of line to a texture, so that a long drawing stays as fast as a
 * short one. The lines are white, and shown in the colour of `tint`.
 */
export class DrawableCanvas extends Image {
  lineWidth = 5;
  _lastX = 0;
  _lastY = 0;
  /** The points of the strokes: x, y, x, y, ... */
  _points: number[] = [];
  /** Whether a stroke has been completed. */
  _drawDone = false;

  private readonly brush = new Graphics();
  private target: RenderTarget | null = null;
  /** Whether the finger is down, also while it is outside. */
  private isPressed = false;
  /** Where the line ends: halfway to the last point, so that the curve can turn smoothly around it. */
  private inkX = 0;
  private inkY = 0;
  private hasInk = false;

  constructor() {
    super();
    this.tint = '#ff0000';
  }

  /** Starts a new drawing. Call `clear` as well to remove the lines of the old one. */
  init(): void {
    this._lastX = this._lastY = 0;
    this._points = [];
    this._drawDone = false;
  }

  clear(): void {
    this.brush.clear();
    this.target?.draw(this.brush);
  }

  /** The lines, as a texture that changes with the drawing. */
  get lines() {
    return this.target?.texture ?? null;
  }

  /** Centres the canvas in its parent on each axis on which it fits. */
  adjustCenter(): void {
    const { parent } = this;
    if (!parent) return;
    if (parent.height >= this.height) this.y = (parent.height - this.height) / 2;
    if (parent.width >= this.width) this.x = (parent.width - this.width) / 2;
  }

  mouseDown(touch: Touch): void {
    this.isPressed = true;
    this.startLine(touch);
  }

  mouseMove(touch: Touch): void {
    const { _lastX: x, _lastY: y } = this;
    this.moveTo(touch);
    this._points.push(this._lastX, this._lastY);
    this.hasInk = true;
    this.drawTo((x + this._lastX) / 2, (y + this._lastY) / 2, x, y);
  }

  mouseUp(): void {
    this.isPressed = false;
    this.endLine();
  }

  mouseOut(): void {
    this.endLine();
  }

  /** A finger that slips off the canvas and comes back draws on. */
  mouseOver(touch: Touch): void {
    if (this.isPressed) this.startLine(touch);
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.brush.destroy();
    this.target?.destroy();
  }

  private startLine(touch: Touch): void {
    this.moveTo(touch);
    this.inkX = this._lastX;
    this.inkY = this._lastY;
    this.hasInk = false;
    this.on('move', this, this.mouseMove);
  }

  private endLine(): void {
    this.off('move', this, this.mouseMove);
    if (!this.hasInk) return;
    this.hasInk = false;
    this.drawTo(this._lastX, this._lastY);
    this._drawDone = true;
  }

  /** Continues the line in a curve around a point. */
  private drawTo(x: number, y: number, aroundX = x, aroundY = y): void {
    this.brush.display
      .moveTo(this.inkX, this.inkY)
      .quadraticCurveTo(aroundX, aroundY, x, y)
      .stroke({ color: '#ffffff', width: this.lineWidth, cap: 'round', join: 'round' });
    this.inkX = x;
    this.inkY = y;
    clock.callLater(this, this.paint);
  }

  private paint(): void {
    if (!this.target) {
      this.target = new RenderTarget(this.width, this.height);
      this.showTexture(this.target.texture);
    }
    this.target.draw(this.brush, false);
    this.brush.clear();
  }

  private moveTo({ stageX: x, stageY: y }: Touch): void {
    const point = this.globalToLocal({ x, y });
    this._lastX = point.x;
    this._lastY = point.y;
  }
}

registerKind('DrawableCanvas', DrawableCanvas);
