import { cp } from 'node:fs/promises';
import { CDN } from '../content/cdn';
import { manifestFiles, readManifest } from '../content/versions';

/** The files that the login needs before it knows the CDN: its images, the page layouts and the manifests. */
export async function packagedFiles(): Promise<string[]> {
  const published = Object.values(await readManifest(CDN));
  const needed = published.filter((file) => /^wxlocal\/|^uiLayout\w+\.txt$/.test(file));
  return [...needed, ...Object.keys(manifestFiles({}))];
}

export async function copyFiles(from: string, to: string, files: readonly string[]): Promise<void> {
  await Promise.all(files.map((file) => cp(`${from}/${file}`, `${to}/${file}`)));
}
