import { loadSources, type Report } from './sources';

const FOLDER = 'content/tables/';

/** The configuration tables by name: `content/tables/breed_pet/args.ts` is "breed_pet/args". */
export async function buildTables(report: Report): Promise<Record<string, unknown>> {
  const sources = await loadSources<{ default?: unknown }>(FOLDER, '.ts', report);
  const tables: Record<string, unknown> = {};
  for (const { file, module } of sources) {
    if (module.default === undefined) report(`${file}: a table is its file's default export`);
    else tables[file.slice(FOLDER.length, -'.ts'.length)] = module.default;
  }
  return tables;
}
