import { urls } from './formatUrl';

/** The contents of small text files that were downloaded as one bundle, by published name. */
const texts = new Map<string, string>();

/** Caches small files by their published names, so that loading them needs no request. */
export function cacheSmallFiles(files: Readonly<Record<string, string>>): void {
  for (const [name, text] of Object.entries(files)) texts.set(name, text);
}

/** The base URL may have changed since the file was cached, and packaged files have none. */
export function smallFile(url: string): string | undefined {
  return texts.get(url.startsWith(urls.basePath) ? url.slice(urls.basePath.length) : url);
}
