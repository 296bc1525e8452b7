import { clock } from '../kernel/Clock';
import type { ImageResource } from './ImageResource';

/** Reloads the pixels of an image. */
export type Refetch = (done: (pixels: TexImageSource | null) => void) => void;

const RETRY_MS = 1000;

/** Released images whose pixels were dropped. */
const resting = new Set<ImageResource>();

/** Drops the pixels of a released image. They are reloaded as soon as it is drawn again. */
export function dropPixels(image: ImageResource): void {
  const { source } = image;
  source.resource = undefined;
  // Until then the renderer uses an empty texture.
  source.uploadMethodId = 'none';
  resting.add(image);
}

clock.each('sync', () => {
  for (const image of resting) {
    if (!image.destroyed && image.released) continue;
    resting.delete(image);
    if (!image.destroyed) restore(image);
  }
});

function restore(image: ImageResource): void {
  image.refetch?.((pixels) => {
    if (image.destroyed) return;
    // It may have been released again in the meantime, or its file may be unavailable for now.
    if (image.released) resting.add(image);
    else if (!pixels) clock.once(RETRY_MS, image, () => resting.add(image));
    else {
      image.source.resource = pixels;
      image.source.uploadMethodId = 'image';
      image.source.update();
    }
  });
}
