import { readFile } from 'node:fs/promises';
import { writeChanged } from './files';
import { type Manifest, publish } from './versions';

const FILE = 'game/smallFiles.json';
const SMALL = /^game\/.*\.(atlas|fnt|ani)$/;
/** Larger files are worth a request of their own. */
const LARGEST = 30_000;

/** Bundles the small text files that scenes load into one file, and adds it to the manifest. */
export async function addSmallFiles(out: string, manifest: Manifest): Promise<Manifest> {
  const names = Object.entries(manifest).flatMap(([file, name]) => (SMALL.test(file) ? [name] : []));
  const texts = await Promise.all(names.map((name) => readFile(`${out}/${name}`, 'utf8').catch(() => '')));
  const small = names.flatMap((name, i) =>
    texts[i] && texts[i].length <= LARGEST ? [[name, texts[i]]] : [],
  );
  await writeChanged(`${out}/${FILE}`, JSON.stringify(Object.fromEntries(small)));
  return { ...manifest, ...(await publish(out, [FILE])) };
}
