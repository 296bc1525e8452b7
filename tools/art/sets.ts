import { existsSync, readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { ArtSet, Picture } from '#content/art/kit/picture';
import type { Named } from './atlas';
import { ART } from './sources';

/** An art set with its path and its evaluated drawings. */
export interface DrawnSet {
  /** Path of the set without extension, as in `game/common`. */
  readonly path: string;
  readonly scale: number;
  readonly files?: 'png' | 'jpg';
  readonly pictures: readonly Named[];
}

function drawSet(set: ArtSet, folder: string): DrawnSet {
  const path = [set.packed ? 'wxlocal' : 'game', set.name ?? folder].filter(Boolean).join('/');
  const pictures = Object.entries(set.pictures).map(([name, drawing]): Named => {
    const picture: Picture = drawing();
    if (/NaN|undefined/.test(picture.svg))
      throw new Error(`The drawing ${path}/${name} has a number missing`);
    return { name, picture };
  });
  return { path, scale: set.scale ?? 1.5, files: set.files, pictures };
}

/** Loads and draws every set: each folder of drawings whose `index.ts` has one or several sets as default export. */
export async function loadSets(): Promise<DrawnSet[]> {
  const folders = readdirSync(ART)
    .map((name) => join(ART, name))
    .filter((folder) => basename(folder) !== 'kit' && existsSync(join(folder, 'index.ts')));
  const loaded = folders.map(async (folder) => {
    const module = (await import(pathToFileURL(join(folder, 'index.ts')).href)) as {
      default: ArtSet | ArtSet[];
    };
    return [module.default].flat().map((set) => drawSet(set, basename(folder)));
  });
  return mergeAtlases((await Promise.all(loaded)).flat());
}

/** Several folders may draw for one atlas. Built separately, each would overwrite the other's files. */
function mergeAtlases(sets: DrawnSet[]): DrawnSet[] {
  const atlases = new Map<string, DrawnSet>();
  for (const set of sets.filter(({ files }) => !files)) {
    const first = atlases.get(set.path);
    atlases.set(set.path, first ? { ...first, pictures: [...first.pictures, ...set.pictures] } : set);
  }
  return [...atlases.values(), ...sets.filter(({ files }) => files)];
}
