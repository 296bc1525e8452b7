import { drawing } from '../display/drawing';
import type { ImageResource } from './ImageResource';

/** New images that haven't been uploaded to the GPU yet. */
let waiting: ImageResource[] = [];

/** Queues an image for upload to the GPU, so that a scene's first frame doesn't have to upload all of them. */
export function queueUpload(image: ImageResource): void {
  if (drawing.renderer && drawing.everyFrame) waiting.push(image);
}

const isNeeded = ({ destroyed, released }: ImageResource): boolean => !destroyed && released;

/** Whether new images are still waiting for their upload. */
export const hasUploads = (): boolean => waiting.some(isNeeded);

/**
 * Uploads one image, unless drawing has done so since the last call; more would cause a visible stutter. Call after
 * drawing a frame, and while waiting for other files.
 */
export function uploadNext(): void {
  const { renderer } = drawing;
  if (waiting.length === 0 || renderer?.context?.isLost) return;
  const { length } = waiting;
  waiting = waiting.filter(isNeeded);
  if (waiting.length === length) renderer?.texture.initSource(waiting.shift()!.source);
}
