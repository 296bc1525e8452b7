import { app, stage } from '#engine';
import { nextFrame } from './time';

/** Draws the stage without letting time pass, and returns the image as a data URL. */
export async function drawFrame(): Promise<string> {
  const { renderer } = app;
  if (!renderer) throw new Error('The stop has not started the engine: call tourGame or tourScene.');
  const { gl, canvas } = renderer;
  // Saves the browser from compositing it, which is as slow in software as drawing it.
  canvas.style.display = 'none';
  // A software renderer samples every texture of a batch for every pixel.
  renderer.limits.maxBatchableTextures = 1;

  // Scaled texts are repainted sharply two frames after they were first drawn, so a pass without pixels comes first.
  await settle();
  gl.enable(gl.RASTERIZER_DISCARD);
  renderer.render(stage.display);
  gl.disable(gl.RASTERIZER_DISCARD);
  await settle();

  renderer.render(stage.display);
  return canvas.toDataURL();
}

async function settle(): Promise<void> {
  for (let frame = 0; frame < 3; frame++) await nextFrame(0);
}
