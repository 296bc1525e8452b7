/*
 * Builds all art sets into an output folder by way of a cache. Each set is made in a cache folder
 * named after a hash of its drawings and settings, then copied from there, so an unchanged set
 * costs only the copying. When every set is delivered, the list of image paths is written and the
 * file names go to the parent process.
 */
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import sharp from 'sharp';
import { writeChanged } from '../content/files';
import { buildAtlas, PALETTE } from './atlas';
import { documentOf, draw, hash } from './draw';
import { writePaths } from './paths';
import { type DrawnSet, loadSets } from './sets';

/** Increase this when the build's output for the same drawings changes, to invalidate the cache. */
const VERSION = 1;

/** Writes the set's files under `to` and returns their paths. */
async function makeSet(set: DrawnSet, to: string, cache: string): Promise<string[]> {
  if (set.files) {
    return Promise.all(
      set.pictures.map(async ({ name, picture }) => {
        const { png } = await draw(documentOf(picture), set.scale, false, cache);
        const image =
          set.files === 'jpg' ? sharp(png).jpeg({ quality: 84, mozjpeg: true }) : sharp(png).png(PALETTE);
        const file = `${set.path}/${name}.${set.files}`;
        await writeChanged(join(to, file), await image.toBuffer());
        return file;
      }),
    );
  }
  const { pages, frames } = await buildAtlas(set.pictures, set.scale, cache);
  // The first page has no number and later ones count from 1, as in game/common.png and
  // game/common-1.png.
  const images = pages.map((_, i) => `${set.path}${i ? `-${i}` : ''}.png`);
  await Promise.all(images.map((image, i) => writeChanged(join(to, image), pages[i]!)));
  const meta = {
    image: images.map((image) => basename(image)).join(','),
    prefix: `${set.path}/`,
    scale: set.scale,
  };
  await writeChanged(join(to, `${set.path}.atlas`), JSON.stringify({ frames, meta }));
  return [`${set.path}.atlas`, ...images];
}

/** Builds a set unless the cache has it, and puts its files into `out`. */
async function deliver(set: DrawnSet, out: string, cache: string): Promise<string[]> {
  const drawings = set.pictures.map(({ name, picture }) => `${name} ${documentOf(picture)}`);
  // Whatever shapes the output must be part of the key, or a change to it would go on delivering
  // the old files.
  const key = hash([VERSION, set.path, set.scale, set.files, ...drawings].join('\n'));
  const folder = join(cache, 'sets', key);
  const list = join(folder, 'files.json');
  if (!existsSync(list)) {
    const started = performance.now();
    // The list is written after the set's files, so its existence means that the folder is
    // complete. A build that stops halfway leaves no list, and the next one makes the set again.
    await writeChanged(list, JSON.stringify(await makeSet(set, folder, cache)));
    console.log(
      `${set.path}: ${set.pictures.length} images in ${Math.round(performance.now() - started)} ms`,
    );
  }
  const files = JSON.parse(await readFile(list, 'utf8')) as string[];
  for (const file of files) await writeChanged(join(out, file), await readFile(join(folder, file)));
  return files;
}

const [out, cache] = process.argv.slice(2) as [string, string];
const sets = await loadSets();
const files = await Promise.all(sets.map((set) => deliver(set, out, cache)));
await writePaths(sets);
// A process has this method only if it was started with a message channel to its parent.
process.send?.(files.flat().sort());
