import type { FileHints, HostImage } from '../Host';
import { sendRequest } from './http';

type Loaded = (image: HostImage | null) => void;

/**
 * Loads an image as an ImageBitmap, which the browser decodes off the main thread. An image element would be decoded
 * again in the frame that first draws it, and stall that frame.
 */
export function loadImage(
  url: string,
  done: Loaded,
  _hints?: FileHints,
  progress?: (part: number) => void,
): () => void {
  if (typeof createImageBitmap === 'undefined') {
    loadElement(url, done);
    return () => {};
  }
  return sendRequest({ url, method: 'GET', binary: true, progress }, ({ status, data }) => {
    if (status >= 400) return done(null);
    createImageBitmap(new Blob(data ? [data] : []), { premultiplyAlpha: 'premultiply' }).then(
      (pixels) => done({ width: pixels.width, height: pixels.height, pixels }),
      // SVG images and the files of native shells load only through an image element.
      () => loadElement(url, done),
    );
  });
}

function loadElement(url: string, done: Loaded): void {
  const image = new Image();
  if (!url.startsWith('data:')) image.crossOrigin = 'anonymous';
  image.src = url;
  image.decode().then(
    () => done({ width: image.naturalWidth, height: image.naturalHeight, pixels: image }),
    () => done(null),
  );
}
