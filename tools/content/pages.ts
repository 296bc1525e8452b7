import { zlibSync } from 'fflate';
import type { Layout } from '#engine';
import type { BundleName } from '#res/AssetsBundle';
import { EVERY_LANGUAGE, holdsWords, LANGUAGES, translated } from './languages';
import { loadSources, type Report } from './sources';

/** What a `*.page.ts` file exports. Wherever the layout holds `Words`, each language gets its own text. */
interface PageModule {
  path: string;
  default: Layout;
  /** The page is shown before the layout file has loaded, so its layout is inlined in its class. */
  inline?: boolean;
  /** The bundle or bundles that the page is loaded with; without one it is loaded on its own. */
  bundle?: BundleName | readonly BundleName[];
  /** Atlases and animation files that the page's code uses but its layout doesn't. */
  assets?: readonly string[];
}

export interface Page {
  path: string;
  file: string;
  layout: Layout;
  inline: boolean;
  bundles: readonly BundleName[];
  assets: readonly string[];
}

export async function loadPages(report: Report): Promise<Page[]> {
  const sources = await loadSources<PageModule>('src', '.page.ts', report);
  const pages = new Map<string, Page>();
  for (const { file, module } of sources) {
    const { path, default: layout, bundle = [], assets = [] } = module;
    const bundles = [bundle].flat();
    const inline = module.inline ?? path?.startsWith('ui.') ?? false;
    const taken = pages.get(path);
    if (!/^(ui\.)?game\/[\w/]+$/.test(path ?? ''))
      report(`${file}: exports no \`path\` like "game/home/Control"`);
    else if (!layout?.type) report(`${file}: has no layout as its default export`);
    else if (inline && holdsWords(layout)) report(`${file}: an inline page gets its texts from its code`);
    else if (taken) report(`${file}: the path ${path} is taken by ${taken.file}`);
    else pages.set(path, { path, file, layout, inline, bundles, assets });
  }
  return [...pages.values()].sort((a, b) => (a.path < b.path ? -1 : 1));
}

/** The layout files of all languages by name: packed as text, and as plain JSON. */
export function layoutFiles(pages: Page[]): Record<string, string> {
  const layouts = Object.fromEntries(pages.map(({ path, layout }) => [path, layout]));
  return Object.fromEntries(
    EVERY_LANGUAGE.flatMap((language) => {
      const json = pagePerLine(translated(layouts, language) as object);
      const name = `uiLayout${LANGUAGES[language]}`;
      return [
        [`${name}.txt`, pack(json)],
        [`${name}.json`, json],
      ];
    }),
  );
}

/** JSON with a page on each line, which the client parses only when it needs that page. */
function pagePerLine(layouts: object): string {
  const lines = Object.entries(layouts).map(
    ([path, layout]) => `${JSON.stringify(path)}:${JSON.stringify(layout)}`,
  );
  return `{\n${lines.join(',\n')}\n}`;
}

/** Base64 of deflated ASCII, in which every other character is percent-encoded. */
function pack(json: string): string {
  const ascii = json.replace(/%|[^\0-\x7f]+/g, encodeURIComponent);
  return Buffer.from(zlibSync(Buffer.from(ascii, 'latin1'), { level: 9 })).toString('base64');
}
