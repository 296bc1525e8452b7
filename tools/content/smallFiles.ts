import { readFile } from 'node:fs/promises';
import { loginFiles } from '#content/firstScenes';
import { writeChanged } from './files';
import { type Manifest, publish } from './versions';

const TEXT_FILE = /^game\/.*\.(atlas|fnt|ani|json)$/;

/** Combines the login's text files into one, and those among the first scenes' `files` into another. */
export async function addSmallFiles(out: string, manifest: Manifest, files: string[]): Promise<Manifest> {
  const sceneFiles = files.filter((file) => TEXT_FILE.test(file));
  return {
    ...manifest,
    ...(await combine(out, 'wxlocal/smallFiles.json', manifest, loginFiles)),
    ...(await combine(out, 'game/smallFiles.json', manifest, sceneFiles)),
  };
}

/** Publishes the contents of the files, keyed by their published names. */
async function combine(
  out: string,
  path: string,
  manifest: Manifest,
  files: readonly string[],
): Promise<Manifest> {
  const names = files.flatMap((file) => manifest[file] ?? []);
  const texts = await Promise.all(names.map((name) => readFile(`${out}/${name}`, 'utf8').catch(() => '')));
  const small = names.flatMap((name, i) => (texts[i] ? [[name, texts[i]]] : []));
  await writeChanged(`${out}/${path}`, JSON.stringify(Object.fromEntries(small)));
  return publish(out, [path]);
}
