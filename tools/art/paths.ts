import { join } from 'node:path';
import { writeChanged } from '../content/files';
import { ART, type DrawnSet } from './sets';

/** Writes the typed list of all pictures that page layouts are checked against, when it has changed. */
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
  const text = `// Written by the art build; not to be edited.

/** Width and height of every picture, in design units. */
export const pictures = {
${pictures.map(({ path, w, h }) => `  '${path}': [${w}, ${h}],`).join('\n')}
} as const;

export type PicturePath = keyof typeof pictures;

/** The atlases: each holds the pictures whose paths begin with its name. */
export const atlases = [
${atlases.map((path) => `  '${path}.atlas',`).join('\n')}
] as const;

/** The \`sizeGrid\` (top, right, bottom, left) of every picture that may be stretched. */
export const grids = {
${pictures
  .filter(({ grid }) => grid)
  .map(({ path, grid }) => `  '${path}': '${grid}',`)
  .join('\n')}
} as const;
`;
  await writeChanged(join(ART, 'paths.ts'), text);
}
