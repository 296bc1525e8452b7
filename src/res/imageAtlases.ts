import { atlases } from '#content/art/paths';
import { urls } from '#engine';

const known: ReadonlySet<string> = new Set(atlases);

/** An image's folder is the path of its atlas. Photos are separate files. */
urls.atlasOf = (path) => {
  const atlas = `${path.slice(0, path.lastIndexOf('/'))}.atlas`;
  return known.has(atlas) && path.endsWith('.png') ? atlas : null;
};
