import { clock } from '../kernel/Clock';
import type { ImageResource } from './ImageResource';

/** Reads the file of a picture once more. */
export type Refetch = (done: (pixels: TexImageSource | null) => void) => void;

const RETRY_MS = 1000;

/** Pictures that hold no pixels, because nobody draws them. */
const resting = new Set<ImageResource>();

/** Gives back the pixels of a released picture. They are read again as soon as it is drawn. */
export function dropPixels(image: ImageResource): void {
  const { source } = image;
  source.resource = undefined;
  // The renderer then takes an empty texture.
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
    // It may have been released again meanwhile, or its file is out of reach for now.
    if (image.released) resting.add(image);
    else if (!pixels) clock.once(RETRY_MS, image, () => resting.add(image));
    else {
      image.source.resource = pixels;
      image.source.uploadMethodId = 'image';
      image.source.update();
    }
  });
}
