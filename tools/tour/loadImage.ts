import type { Host } from '#engine';

/** Loads an image without decoding it. Most images that a stop loads are not in the one frame that is drawn. */
export const loadImage: Host['loadImage'] = (url, done) => {
  const image = new Image();
  image.onload = () => done({ width: image.naturalWidth, height: image.naturalHeight, pixels: image });
  image.onerror = () => done(null);
  image.src = url;
  return () => {};
};
