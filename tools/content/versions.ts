import { copyFile, readFile, rm } from 'node:fs/promises';
import { digest } from './cached';
import { EVERY_LANGUAGE, LANGUAGES } from './languages';
import { listFiles } from './sources';

/** The folder of the files that ship with the client. */
const PACKAGED = 'wxlocal/';

/** Maps each path used in code to its content-hashed name. */
export type Manifest = Record<string, string>;

/** A file's name with eight digits of its content hash before the extension. */
export function versionedName(file: string, content: string | Buffer): string {
  return file.replace(/(\.\w+)$/, `${digest(content).slice(0, 8)}$1`);
}

/** Publishes each file under its versioned name as well. */
export async function publish(out: string, files: string[]): Promise<Manifest> {
  const entries = files.map(async (file) => {
    const versioned = versionedName(file, await readFile(`${out}/${file}`));
    await copyFile(`${out}/${file}`, `${out}/${versioned}`);
    return [file, versioned] as const;
  });
  return Object.fromEntries(await Promise.all(entries));
}

/**
 * The manifest of each language. Packaged files may be in a language folder; the others are shared by all languages.
 */
export function manifestFiles(manifest: Manifest, name = 'version'): Record<string, string> {
  const packaged = Object.entries(manifest).filter(([file]) => file.startsWith(PACKAGED));
  return Object.fromEntries(
    EVERY_LANGUAGE.map((language) => {
      const tail = LANGUAGES[language];
      const own = packaged.map(([file, to]) => [file.replace(PACKAGED, `wxlocal${tail}/`), to]);
      return [`${name}${tail}.json`, JSON.stringify({ ...Object.fromEntries(own), ...manifest })];
    }),
  );
}

export async function readManifest(out: string): Promise<Manifest> {
  return readFile(`${out}/version.json`, 'utf8').then(JSON.parse, () => ({}));
}

/** Deletes output files that no longer have a source. */
export async function sweep(out: string, wanted: Iterable<string>): Promise<void> {
  const keep = new Set(wanted);
  const stale = listFiles(out).filter((file) => !keep.has(file.slice(out.length + 1)));
  await Promise.all(stale.map((file) => rm(file, { force: true })));
}
