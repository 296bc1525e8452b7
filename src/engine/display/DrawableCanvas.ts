import type { Touch } from '../input/Touch';
import { Graphics } from './Graphics';

/** Names of the canvas's events. */
export const DrawableCanvasEvent = { DRAW_DONE: 'DRAW_DONE' } as const;

declare module '../kernel/Events' {
  interface Events {
    /** The drawing is finished; sent by the canvas's owner. */
    DRAW_DONE: [];
  }
}

const COLOR = '#ff0000';
const LINE_WIDTH = 5;

/**
 * A canvas to draw on with a finger. Its owner forwards press, release and out events; the canvas tracks the moves
 * in between.
 */
export class DrawableCanvas extends Graphics {
  _lastX = 0;
  _lastY = 0;
  /** The points of the strokes: x, y, x, y, ... */
  _points: number[] = [];
  /** Whether a stroke has been completed. */
  _drawDone = false;

  constructor() {
    super();
    // Every move adds a segment. Keep it out of the batch, so the rest of the page isn't re-batched each time.
    this.display.context.batchMode = 'no-batch';
  }

  init(): void {
    this._lastX = this._lastY = 0;
    this._points = [];
    this._drawDone = false;
  }

  /** Centres the canvas in its parent on each axis on which it fits. */
  adjustCenter(): void {
    const { parent } = this;
    if (!parent) return;
    if (parent.height >= this.height) this.y = (parent.height - this.height) / 2;
    if (parent.width >= this.width) this.x = (parent.width - this.width) / 2;
  }

  mouseDown(touch: Touch): void {
    this.moveTo(touch);
    this.on('move', this, this.mouseMove);
  }

  mouseMove(touch: Touch): void {
    const { _lastX: x, _lastY: y } = this;
    this.moveTo(touch);
    this.line(x, y, this._lastX, this._lastY, COLOR, LINE_WIDTH);
    this._points.push(this._lastX, this._lastY);
  }

  mouseUp(): void {
    this.off('move', this, this.mouseMove);
    if (this._points.length > 0) this._drawDone = true;
  }

  mouseOut(): void {
    this.mouseUp();
  }

  private moveTo({ stageX: x, stageY: y }: Touch): void {
    const point = this.globalToLocal({ x, y });
    this._lastX = point.x;
    this._lastY = point.y;
  }
}
