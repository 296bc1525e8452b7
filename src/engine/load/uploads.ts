import { drawing } from '../display/drawing';
import { clock } from '../kernel/Clock';
import type { ImageResource } from './ImageResource';

/** New images that haven't been uploaded to the GPU yet. */
let waiting: ImageResource[] = [];

/** Queues an image for upload to the GPU, so that a scene's first frame doesn't have to upload all of them. */
export function queueUpload(image: ImageResource): void {
  if (drawing.renderer && drawing.everyFrame) waiting.push(image);
}

// Upload one per frame; more would cause a visible stutter.
clock.each('sync', () => {
  if (waiting.length === 0) return;
  waiting = waiting.filter((image) => !image.destroyed && image.released);
  const next = waiting.shift();
  if (next) drawing.renderer?.texture.initSource(next.source);
});
