import { Rectangle } from 'pixi.js';
import { app } from '../App';
import { host } from '../host/Host';
import { stage } from '../Stage';

export interface CaptureOptions {
  /** The part of the stage, in its units. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** The size of the picture; that of the part when absent. */
  toWidth?: number;
  toHeight?: number;
  /** Of the JPEG, 0 to 1. */
  quality?: number;
}

/** Draws a part of the stage anew into a JPEG as a data address; null where nothing is drawn. */
export function captureStage(options: CaptureOptions): string | null {
  const { x, y, width, height, toWidth = width, toHeight = height, quality = 0.9 } = options;
  const canvas = host.createCanvas?.(Math.round(toWidth), Math.round(toHeight));
  const drawing = canvas?.getContext('2d');
  if (!app.renderer || !canvas || !drawing) return null;
  const snapshot = app.renderer.extract.canvas({
    target: stage.display,
    frame: new Rectangle(x, y, width, height),
    resolution: Math.max(1, toWidth / width),
    clearColor: app.renderer.background.color,
  });
  drawing.drawImage(snapshot as HTMLCanvasElement, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', quality);
}

/** Captures into a temporary file of the host and gives its address; null when that isn't possible. */
export function captureToFile(options: CaptureOptions, done: (address: string | null) => void): void {
  const snapshot = host.saveTemporary && captureStage(options);
  if (!snapshot) return done(null);
  const bytes = Uint8Array.from(atob(snapshot.slice(snapshot.indexOf(',') + 1)), (letter) =>
    letter.charCodeAt(0),
  );
  host.saveTemporary!(bytes, 'image/jpeg', done);
}
