import { urls } from './formatUrl';

/** Texts that came together in one file, by address: none of them is worth a request of its own. */
const texts = new Map<string, string>();

/** Takes in small files by their published names. Loads of them need no request from now on. */
export function cacheSmallFiles(files: Readonly<Record<string, string>>): void {
  for (const [name, text] of Object.entries(files)) texts.set(urls.basePath + name, text);
}

export const smallFile = (url: string): string | undefined => texts.get(url);
