import { host } from '../host/Host';
import type { TextBlock, TextLine } from './TextBlock';
import { cssFont, type TextStyle } from './TextStyle';

/** The part of a block that is painted, in its own units. */
export interface PaintArea {
  x: number;
  y: number;
  width: number;
  height: number;
}

let canvas: HTMLCanvasElement | undefined;

/** The area that letters, outlines and tails cover. */
export function paintedArea({ lines }: TextBlock): PaintArea {
  let [left, right, top, bottom, rim] = [Number.POSITIVE_INFINITY, 0, 0, 0, 0];
  for (const line of lines) {
    left = Math.min(left, line.x);
    right = Math.max(right, line.x + line.width);
    bottom = line.y + line.height;
    for (const { style } of line.pieces) rim = Math.max(rim, style.stroke / 2 + style.size * 0.15);
  }
  if (left > right) [left, top] = [0, 0];
  return { x: left - rim, y: top - rim, width: right - left + 2 * rim, height: bottom - top + 2 * rim };
}

/** Paints a block on the one canvas that all texts share; null where there is none. */
export function paintText(block: TextBlock, area: PaintArea, scale: number): HTMLCanvasElement | null {
  canvas ??= host.createCanvas?.(1, 1);
  const context = canvas?.getContext('2d');
  if (!canvas || !context) return null;
  canvas.width = Math.ceil(area.width * scale);
  canvas.height = Math.ceil(area.height * scale);
  context.setTransform(scale, 0, 0, scale, -area.x * scale, -area.y * scale);
  context.textBaseline = 'alphabetic';
  context.lineJoin = 'round';
  for (const line of block.lines) paintOutlines(context, line);
  for (const line of block.lines) {
    for (const piece of line.pieces) {
      if (!piece.text) continue;
      setStyle(context, piece.style);
      context.fillText(piece.text, line.x + piece.x, line.baseline);
    }
  }
  return canvas;
}

/** Outlines lie under all letters, so that none covers its neighbour. */
function paintOutlines(context: CanvasRenderingContext2D, line: TextLine): void {
  for (const piece of line.pieces) {
    if (!piece.text || piece.style.stroke <= 0) continue;
    setStyle(context, piece.style);
    context.strokeText(piece.text, line.x + piece.x, line.baseline);
  }
}

function setStyle(context: CanvasRenderingContext2D, style: TextStyle): void {
  context.font = cssFont(style);
  context.fillStyle = style.color;
  context.strokeStyle = style.strokeColor;
  context.lineWidth = style.stroke;
}
