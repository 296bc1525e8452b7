import { readFile } from 'node:fs/promises';
import { CDN } from './cdn';
import { listFiles } from './sources';

/** The built configuration tables by name, as the game server serves them. */
export async function readTables(): Promise<Record<string, unknown>> {
  const folder = `${CDN}/confs/`;
  const tables = listFiles(folder, '.json').map(async (file) => [
    file.slice(folder.length, -'.json'.length),
    JSON.parse(await readFile(file, 'utf8')),
  ]);
  return Object.fromEntries(await Promise.all(tables));
}
