import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

/** Receives each problem found in the sources; the build continues without the broken part. */
export type Report = (problem: string) => unknown;

/** Only warns, so that one half-written page doesn't stop the build. */
export const warn: Report = (problem) => console.warn(`Content: ${problem}`);

/** Stops the build, for tools whose result would mislead if part of the content were outdated or missing. */
export const fail: Report = (problem) => {
  throw new Error(problem);
};

export interface Source<T> {
  /** Path from the project's root, with slashes. */
  file: string;
  module: T;
}

/** All files below a folder with the given ending, in a fixed order. */
export function listFiles(folder: string, ending = ''): string[] {
  if (!existsSync(folder)) return [];
  const files = readdirSync(folder, { recursive: true, withFileTypes: true });
  return files
    .filter((entry) => entry.isFile() && entry.name.endsWith(ending))
    .map((entry) => join(entry.parentPath, entry.name).replaceAll('\\', '/'))
    .sort();
}

export async function loadSources<T>(folder: string, ending: string, report: Report): Promise<Source<T>[]> {
  const loads = listFiles(folder, ending).map(async (file): Promise<Source<T>[]> => {
    try {
      return [{ file, module: (await import(pathToFileURL(file).href)) as T }];
    } catch (error) {
      report(`${file}: ${(error as Error).message}`);
      return [];
    }
  });
  return (await Promise.all(loads)).flat();
}
