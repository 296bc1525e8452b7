import { Texture } from 'pixi.js';
import { app, startApp } from '../App';
import { keep } from '../load/resources';
import { frames } from './frames';

/** The path of a white texture that needs no loading. */
export const WHITE = 'bench.png';

/** Starts the engine for a benchmark, which drives the clock itself. */
export async function startBench(): Promise<void> {
  frames.rate = 'sleep';
  await startApp();
  // Skip rasterising: without a GPU it would dominate the measurement, and it costs the same on both sides.
  const gl = app.renderer!.gl;
  gl.drawElements = gl.clear = () => {};
  keep(WHITE, Texture.WHITE);
}
