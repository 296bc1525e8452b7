import { Graphics as PixiGraphics } from 'pixi.js';
import { registerKind } from '../layout/kinds';
import { Node } from './Node';

declare module '../layout/kinds' {
  interface Components {
    Graphics: Graphics;
  }
}

/** How a shape is drawn: a fill colour, or fill and line options. */
export type Paint =
  | string
  | {
      fill?: string;
      /** Opacity of the fill. */
      alpha?: number;
      line?: string;
      lineWidth?: number;
    };

const FULL_TURN = 360;
const RADIANS = Math.PI / 180;

/** Vector shapes. They stay until `clear`, so a bar or a mask can be redrawn on the same node. */
export class Graphics extends Node {
  declare readonly display: PixiGraphics;

  constructor() {
    super(new PixiGraphics());
    this.display.allowChildren = true;
    // Batch with neighbouring nodes: pages have many small shapes, and a draw call for each would be slower.
    this.display.context.batchMode = 'batch';
  }

  rect(x: number, y: number, width: number, height: number, paint: Paint = '#ffffff'): this {
    this.display.rect(x, y, width, height);
    return this.draw(paint);
  }

  roundRect(
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
    paint: Paint = '#ffffff',
  ): this {
    this.display.roundRect(x, y, width, height, radius);
    return this.draw(paint);
  }

  circle(x: number, y: number, radius: number, paint: Paint = '#ffffff'): this {
    this.display.circle(x, y, radius);
    return this.draw(paint);
  }

  /** A slice of a disc from one angle clockwise to another, in degrees; 0 points right, -90 up. */
  pie(x: number, y: number, radius: number, start: number, end: number, paint: Paint = '#ffffff'): this {
    if (end - start >= FULL_TURN) return this.circle(x, y, radius, paint);
    if (end <= start) return this;
    this.display
      .moveTo(x, y)
      .arc(x, y, radius, start * RADIANS, end * RADIANS)
      .closePath();
    return this.draw(paint);
  }

  /** A closed shape through points given as x, y, x, y, ... */
  poly(points: number[], paint: Paint = '#ffffff'): this {
    this.display.poly(points);
    return this.draw(paint);
  }

  line(x0: number, y0: number, x1: number, y1: number, color = '#ffffff', width = 1): this {
    this.display.moveTo(x0, y0).lineTo(x1, y1).stroke({ color, width, cap: 'round', join: 'round' });
    return this;
  }

  clear(): this {
    this.display.clear();
    return this;
  }

  protected override measureWidth(): number {
    return Math.max(super.measureWidth(), this.display.bounds.maxX, 0);
  }

  protected override measureHeight(): number {
    return Math.max(super.measureHeight(), this.display.bounds.maxY, 0);
  }

  private draw(paint: Paint): this {
    const { fill, alpha = 1, line, lineWidth = 1 } = typeof paint === 'string' ? { fill: paint } : paint;
    if (fill) this.display.fill({ color: fill, alpha });
    if (line) this.display.stroke({ color: line, width: lineWidth, join: 'round' });
    return this;
  }
}

registerKind('Graphics', Graphics);
