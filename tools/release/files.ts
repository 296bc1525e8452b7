import { cp } from 'node:fs/promises';
import { CDN } from '../content/cdn';
import { readManifest } from '../content/versions';

/** The login page's images and its animated pair. Everything else downloads once the CDN is known. */
const BEFORE_LOGIN = /^(wxlocal\/|game\/ani\/spine\/maogou)/;

/** The files that are needed before the CDN is known. */
export async function packagedFiles(): Promise<string[]> {
  const published = Object.values(await readManifest(CDN));
  return published.filter((file) => BEFORE_LOGIN.test(file));
}

export async function copyFiles(from: string, to: string, files: readonly string[]): Promise<void> {
  await Promise.all(files.map((file) => cp(`${from}/${file}`, `${to}/${file}`)));
}
