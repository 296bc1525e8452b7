/// <reference types="vite/client" />

const FOLDER = '/dist/cdn/confs/';
const files = import.meta.glob('/dist/cdn/confs/**/*.json', { eager: true, import: 'default' });

/** The built tables by name, bundled into the page. */
export async function readTables(): Promise<Record<string, unknown>> {
  const nameOf = (path: string) => path.slice(FOLDER.length, -'.json'.length);
  return Object.fromEntries(Object.entries(files).map(([path, table]) => [nameOf(path), table]));
}
