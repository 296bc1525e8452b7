import { readdirSync, readFileSync } from 'node:fs';

const OPENS = /open(?:View|ActivityPage)\((?:\w+\.\w+,)?\s*([A-Z]\w*[A-Z]\w*)/g;

/** The names of the pages that the client's code opens, also of those that only some hosts have. */
export function allPages(): string[] {
  const files = readdirSync('src', { encoding: 'utf8', recursive: true });
  const pages = files
    .filter((file) => /\.ts$/.test(file) && !/\.(test|tour)\.ts$/.test(file))
    .flatMap((file) => [...readFileSync(`src/${file}`, 'utf8').matchAll(OPENS)])
    .map(([, page]) => page!);
  return [...new Set(pages)].sort();
}
