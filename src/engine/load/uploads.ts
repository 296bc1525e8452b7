import { drawing } from '../display/drawing';
import { clock } from '../kernel/Clock';
import type { ImageResource } from './ImageResource';

/** New pictures that the graphics card doesn't have yet. */
let waiting: ImageResource[] = [];

/** Hands a picture to the graphics card before it is drawn, so that the first frame of a scene hasn't all of them to upload. */
export function queueUpload(image: ImageResource): void {
  if (drawing.renderer) waiting.push(image);
}

// One in a frame is all that goes unnoticed.
clock.each('sync', () => {
  if (waiting.length === 0) return;
  waiting = waiting.filter((image) => !image.destroyed && image.released);
  const next = waiting.shift();
  if (next) drawing.renderer?.texture.initSource(next.source);
});
