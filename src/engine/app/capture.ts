import { Rectangle } from 'pixi.js';
import { app } from '../App';
import { invalidateInstructions } from '../display/instructions';
import type { Node } from '../display/Node';
import { host } from '../host/Host';
import { stage } from '../Stage';

export interface CaptureOptions {
  /** Captures only this node and its children, in place of the whole stage. */
  node?: Node;
  /** The area to capture, in the coordinates of the node or the stage. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Fills what the node leaves free; defaults to the stage's background. */
  background?: string;
  /** The size of the output image; defaults to that of the area. */
  toWidth?: number;
  toHeight?: number;
  /** JPEG quality, 0 to 1. */
  quality?: number;
}

/** A mini-game host's canvas can save itself. */
type HostCanvas = HTMLCanvasElement & {
  toTempFilePathSync?(options: { fileType: 'jpg'; quality: number }): string;
};

const DEFAULT_QUALITY = 0.9;

function render({
  node = stage,
  x,
  y,
  width,
  height,
  background,
  toWidth = width,
  toHeight = height,
}: CaptureOptions): HostCanvas | null {
  const canvas = host.createCanvas?.(Math.round(toWidth), Math.round(toHeight));
  const drawing = canvas?.getContext('2d');
  if (!app.renderer || !canvas || !drawing) return null;
  // The last frame's instructions lack the texts that it had no time to paint.
  invalidateInstructions(node.display);
  const snapshot = app.renderer.extract.canvas({
    target: node.display,
    frame: new Rectangle(x, y, width, height),
    resolution: Math.max(1, toWidth / width),
    clearColor: background ?? app.renderer.background.color,
  });
  drawing.drawImage(snapshot as HTMLCanvasElement, 0, 0, canvas.width, canvas.height);
  return canvas;
}

/** Null also on a host whose storage is full. */
function saveItself(canvas: HostCanvas | null, quality: number): string | null {
  try {
    return canvas?.toTempFilePathSync?.({ fileType: 'jpg', quality }) ?? null;
  } catch {
    return null;
  }
}

/** Renders an area of the stage or of a node to a JPEG data URL; null without a renderer. */
export function captureStage(options: CaptureOptions): string | null {
  return render(options)?.toDataURL('image/jpeg', options.quality ?? DEFAULT_QUALITY) ?? null;
}

/** Captures to a temporary file on the host. `done` gets its URL, or null on failure. */
export function captureToFile(options: CaptureOptions, done: (address: string | null) => void): void {
  const { quality = DEFAULT_QUALITY } = options;
  if (!host.saveTemporary) return done(saveItself(render(options), quality));
  const snapshot = captureStage(options);
  if (!snapshot) return done(null);
  const bytes = Uint8Array.from(atob(snapshot.slice(snapshot.indexOf(',') + 1)), (letter) =>
    letter.charCodeAt(0),
  );
  host.saveTemporary(bytes, 'image/jpeg', done);
}
