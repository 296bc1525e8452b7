/*
 * Turns text sources, each a map from ids to words, into one table of strings per language and
 * into TypeScript source for the ids. Both functions take the sources that `loadTexts` returns;
 * `textTables` reports ids that are taken, `textIds` names that are taken or malformed.
 */
import type { Texts } from '#content/Words';
import { EVERY_LANGUAGE, inLanguage } from './languages';
import { loadSources, type Report, type Source } from './sources';
import { TABLE_TAILS } from './tables';

type TextSource = Source<{ default: Texts }>;

export function loadTexts(report: Report): Promise<TextSource[]> {
  return loadSources('content/texts', '.ts', report);
}

/** The text tables of all languages, by table name. Each id may be defined by only one feature. */
export function textTables(sources: TextSource[], report: Report): Record<string, object> {
  const homes = new Map<string, string>();
  // In the order of `EVERY_LANGUAGE`, since the tables are matched to their languages by index.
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

/** The source of `DefinedTextId.ts`: the type of every id, and a constant for each text that has a name. */
export function textIds(sources: TextSource[], report: Report): string {
  const texts = sources.flatMap(({ file, module }) =>
    Object.entries(module.default).map(([id, words]) => ({ file, id, ...words })),
  );
  const names = new Set<string>();
  const constants = texts.flatMap(({ file, id, name, en }) => {
    if (!name) return [];
    if (!/^[A-Z][A-Z0-9_]*$/.test(name)) report(`${file}: ${name} isn't written like TEXT_NAME`);
    else if (names.has(name)) report(`${file}: the text name ${name} is taken`);
    else
      return [names.add(name) && `/** ${en.replaceAll('*/', '')} */\nexport const ${name} = ${id} as const;`];
    return [];
  });
  // Without texts the union would be empty, which is no valid type, hence `never`.
  return `// Written by the content build from content/texts/; not to be edited.
export type DefinedTextId = ${texts.map(({ id }) => id).join(' | ') || 'never'};

${constants.join('\n')}
`;
}
