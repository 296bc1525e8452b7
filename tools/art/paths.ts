import { existsSync, readFileSync } from 'node:fs';
import { writeChanged } from '../content/files';
import { type DrawnSet, loadSets } from './sets';
import { hashSources, PATHS } from './sources';

// Hashed before the drawings are imported, so that a change during a build is noticed by the next one.
const head = `// Written by the art build from ${hashSources()}; not to be edited.\n`;

/** Updates the list of image paths without rendering. Pages and client code are type-checked against it. */
export async function updatePaths(): Promise<void> {
  if (!existsSync(PATHS) || !readFileSync(PATHS, 'utf8').startsWith(head)) await writePaths(await loadSets());
}

/** Writes the typed list of all images, if it has changed. */
export async function writePaths(sets: readonly DrawnSet[]): Promise<void> {
  const pictures = sets
    .flatMap((set) =>
      set.pictures.map(({ name, picture }) => ({
        path: `${set.path}/${name}.${set.files ?? 'png'}`,
        ...picture,
      })),
    )
    .sort((a, b) => (a.path < b.path ? -1 : 1));
  const atlases = sets
    .filter(({ files }) => !files)
    .map(({ path }) => path)
    .sort();
  const text = `${head}
/** Width and height of every image, in design units. */
export const pictures = {
${pictures.map(({ path, w, h }) => `  '${path}': [${w}, ${h}],`).join('\n')}
} as const;

export type PicturePath = keyof typeof pictures;

/** The atlases: each holds the images whose paths begin with its name. */
export const atlases = [
${atlases.map((path) => `  '${path}.atlas',`).join('\n')}
] as const;

/** The \`sizeGrid\` (top, right, bottom, left) of every nine-slice image. */
export const grids = {
${pictures
  .filter(({ grid }) => grid)
  .map(({ path, grid }) => `  '${path}': '${grid}',`)
  .join('\n')}
} as const;
`;
  await writeChanged(PATHS, text);
}
