import { urls } from './formatUrl';

/** The contents of small text files that were downloaded as one bundle, by URL. */
const texts = new Map<string, string>();

/** Caches small files by their published names, so that loading them needs no request. */
export function cacheSmallFiles(files: Readonly<Record<string, string>>): void {
  for (const [name, text] of Object.entries(files)) texts.set(urls.basePath + name, text);
}

export const smallFile = (url: string): string | undefined => texts.get(url);
