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

/** The area covered by glyphs, outlines and descenders, rounded to whole pixels at `scale` pixels per unit. */
export function paintedArea({ lines }: TextBlock, scale = 1): PaintArea {
  let [left, right, bottom, rim] = [Number.POSITIVE_INFINITY, 0, 0, 0];
  for (const line of lines) {
    left = Math.min(left, line.x);
    right = Math.max(right, line.x + line.width);
    bottom = line.y + line.height;
    for (const { style } of line.pieces) rim = Math.max(rim, style.stroke / 2 + style.size * 0.15);
  }
  const x = Math.floor((Math.min(left, right) - rim) * scale) / scale;
  const y = Math.floor(-rim * scale) / scale;
  const width = Math.ceil((right + rim - x) * scale) / scale;
  const height = Math.ceil((bottom + rim - y) * scale) / scale;
  return { x, y, width, height };
}

/** Paints a block on the canvas that all texts share; null when the host has no canvas. */
export function paintText(block: TextBlock, area: PaintArea, scale: number): HTMLCanvasElement | null {
  canvas ??= host.createCanvas?.(1, 1);
  const context = canvas?.getContext('2d');
  if (!canvas || !context) return null;
  canvas.width = Math.round(area.width * scale);
  canvas.height = Math.round(area.height * scale);
  context.setTransform(scale, 0, 0, scale, -Math.round(area.x * scale), -Math.round(area.y * scale));
  context.textBaseline = 'alphabetic';
  context.lineJoin = 'round';
  // Snap the baseline to whole pixels, or the text would look blurry.
  const baseOf = (line: TextLine) => Math.round(line.baseline * scale) / scale;
  for (const line of block.lines) paintOutlines(context, line, baseOf(line));
  for (const line of block.lines) {
    const base = baseOf(line);
    for (const piece of line.pieces) {
      if (!piece.text) continue;
      setStyle(context, piece.style);
      context.fillText(piece.text, line.x + piece.x, base);
    }
  }
  return canvas;
}

/** Outlines are painted before all fills, so that none covers a neighbouring letter. */
function paintOutlines(context: CanvasRenderingContext2D, line: TextLine, base: number): void {
  for (const piece of line.pieces) {
    if (!piece.text || piece.style.stroke <= 0) continue;
    setStyle(context, piece.style);
    context.strokeText(piece.text, line.x + piece.x, base);
  }
}

function setStyle(context: CanvasRenderingContext2D, style: TextStyle): void {
  context.font = cssFont(style);
  context.fillStyle = style.color;
  context.strokeStyle = style.strokeColor;
  context.lineWidth = style.stroke;
}
