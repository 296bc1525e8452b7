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
  skipRasterising();
  keep(WHITE, Texture.WHITE);
}

/** Without a GPU, rasterising would dominate a measurement, and it costs the same on both sides. */
export function skipRasterising(): void {
  const gl = app.renderer!.gl;
  gl.drawElements = gl.clear = () => {};
}

/** Without a GPU, copying the textures of a scene takes far longer than building it. */
export function skipUploads(): void {
  const gl = app.renderer!.gl;
  gl.texImage2D = gl.texSubImage2D = () => {};
}
