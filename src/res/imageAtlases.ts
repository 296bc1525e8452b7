import { atlases } from '#content/art/paths';
import { urls } from '#engine';

const known: ReadonlySet<string> = new Set(atlases);

/** A picture has the path of its atlas in place of a folder; photos are files of their own. */
urls.atlasOf = (path) => {
  const atlas = `${path.slice(0, path.lastIndexOf('/'))}.atlas`;
  return known.has(atlas) && path.endsWith('.png') ? atlas : null;
};
