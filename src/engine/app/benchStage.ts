import { Texture } from 'pixi.js';
import { app, startApp } from '../App';
import { keep } from '../load/resources';
import { frames } from './frames';

/** The path of a white picture that is there at once. */
export const WHITE = 'bench.png';

/** Starts the engine for a benchmark, which drives the clock itself. */
export async function startBench(): Promise<void> {
  frames.rate = 'sleep';
  await startApp();
  // Without a graphics card the pixels would cost more than all that is compared, and are the same for both.
  const gl = app.renderer!.gl;
  gl.drawElements = gl.clear = () => {};
  keep(WHITE, Texture.WHITE);
}
