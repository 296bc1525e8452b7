/*
 * Loads the table sources, merges their rows into one record per table name, and then splits each
 * table that holds words into one per language. Joining comes before translating, so rows that
 * several files add to one table are checked for clashes once and translated together.
 */
import { EVERY_LANGUAGE, holdsWords, type Language, translated } from './languages';
import { loadSources, type Report, type Source } from './sources';

const FOLDER = 'content/tables/';
export const TABLE_TAILS: Record<Language, string> = { cn: '_cn', en: '_eng', tra: '_tracn' };

type Module = { default?: unknown };

/**
 * The configuration tables by name. `content/tables/breed_pet/args.ts` is "breed_pet/args"; a file in the folder itself
 * adds a feature's rows to any tables, by their names. A table with words in it is built once for each language.
 */
export async function buildTables(report: Report): Promise<Record<string, unknown>> {
  const sources = await loadSources<Module>(FOLDER, '.ts', report);
  return Object.fromEntries(Object.entries(joinTables(sources, report)).flatMap(inLanguages));
}

export function joinTables(sources: readonly Source<Module>[], report: Report): Record<string, unknown> {
  const tables: Record<string, Record<string, unknown>> = {};
  for (const { file, module } of sources) {
    const name = file.slice(FOLDER.length, -'.ts'.length);
    if (module.default === undefined) report(`${file}: a table is its file's default export`);
    // The slash decides how the export is read: as one table, or as a map from table names to
    // rows.
    const parts = name.includes('/') ? { [name]: module.default } : module.default;
    for (const [table, rows] of Object.entries((parts ?? {}) as Record<string, object>)) {
      const known = tables[table];
      // An object is copied, because `addRows` writes into the table and would otherwise change
      // the module's own export. An array must stay an array.
      if (!known) tables[table] = (Array.isArray(rows) ? rows : { ...rows }) as Record<string, unknown>;
      else addRows(known, rows, (id) => report(`${file}: ${table} has the row ${id} already`));
    }
  }
  return tables;
}

function addRows(table: Record<string, unknown>, rows: object, taken: (id: string) => void): void {
  for (const [id, row] of Object.entries(rows)) {
    // The first row keeps the id. An array's ids are its indexes.
    if (id in table) taken(id);
    else table[id] = row;
  }
}

function inLanguages([name, table]: [string, unknown]): [string, unknown][] {
  // With words, "args" becomes "args_eng" for `en`, and none keeps the plain name.
  if (!holdsWords(table)) return [[name, table]];
  return EVERY_LANGUAGE.map((language) => [name + TABLE_TAILS[language], translated(table, language)]);
}
