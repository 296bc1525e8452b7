import { readFile } from 'node:fs/promises';
import { writeChanged } from './files';
import { type Manifest, publish } from './versions';

const FILE = 'game/smallFiles.json';
const TEXT_FILE = /^game\/.*\.(atlas|fnt|ani)$/;

/** Combines the text files among `files` into one, keyed by published name, and adds it to the manifest. */
export async function addSmallFiles(out: string, manifest: Manifest, files: string[]): Promise<Manifest> {
  const names = files.flatMap((file) => (TEXT_FILE.test(file) && manifest[file]) || []);
  const texts = await Promise.all(names.map((name) => readFile(`${out}/${name}`, 'utf8').catch(() => '')));
  const small = names.flatMap((name, i) => (texts[i] ? [[name, texts[i]]] : []));
  await writeChanged(`${out}/${FILE}`, JSON.stringify(Object.fromEntries(small)));
  return { ...manifest, ...(await publish(out, [FILE])) };
}
