import type { Texts } from '#content/Words';
import { EVERY_LANGUAGE, inLanguage } from './languages';
import { loadSources, type Report, type Source } from './sources';
import { TABLE_TAILS } from './tables';

/** The text tables of all languages, by table name. Each id may be defined by only one feature. */
export async function buildTexts(report: Report): Promise<Record<string, object>> {
  return textTables(await loadSources('content/texts', '.ts', report), report);
}

export function textTables(sources: Source<{ default: Texts }>[], report: Report): Record<string, object> {
  const homes = new Map<string, string>();
  const tables = EVERY_LANGUAGE.map((): Record<string, string> => ({}));
  for (const { file, module } of sources) {
    for (const [id, words] of Object.entries(module.default)) {
      const home = homes.get(id);
      if (home) report(`${file}: the text id ${id} is taken by ${home}`);
      else homes.set(id, file);
      EVERY_LANGUAGE.forEach((language, index) => {
        tables[index]![id] = inLanguage(words, language);
      });
    }
  }
  return Object.fromEntries(
    EVERY_LANGUAGE.map((language, index) => [`text/text${TABLE_TAILS[language]}`, tables[index]!]),
  );
}

/** The source of the type that lists every id in the text tables. */
export function textIdType(tables: Record<string, object>): string {
  const ids = Object.keys(Object.values(tables)[0] ?? {});
  return `// Written by the content build from content/texts/; not to be edited.
export type DefinedTextId = ${ids.join(' | ') || 'never'};
`;
}
