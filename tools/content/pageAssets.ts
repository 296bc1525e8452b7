import { atlases, pictures } from '#content/art/paths';
import { firstScenes } from '#content/firstScenes';
import { BUNDLE_ASSETS, BUNDLE_NAME, GROUP_BUNDLES } from '#res/AssetsBundle';
import type { Page } from './pages';
import type { Report } from './sources';

const known: ReadonlySet<string> = new Set(atlases);

const HEADER = '// Written by the content build from all *.page.ts files; not to be edited.\n';
/** The folders whose pages can open before the game's second script has loaded. */
const AT_START = /^src\/(ui|player|debug|login|account)\//;

/** Writes what has to be loaded before each page at the start is built, and the pages of each bundle. */
export function pageAssets(pages: Page[], report: Report): string {
  const bundles = new Map<string, string[]>();
  for (const { path, file, bundles: names } of pages) {
    for (const bundle of names) {
      if ((BUNDLE_NAME as readonly string[]).includes(bundle))
        bundles.set(bundle, [...(bundles.get(bundle) ?? []), path]);
      else report(`${file}: there is no bundle ${bundle}`);
    }
  }
  return `${HEADER}
${assetMap('UIAssetMap', pages.filter(isAtStart))}
/** The pages of each bundle. */
export const BUNDLE_UI: Readonly<Record<string, readonly string[]>> = {${lines([...bundles].sort())}};
`;
}

/** Writes the same for all other pages, as a part of the second script. */
export const gamePageAssets = (pages: Page[]): string =>
  `${HEADER}\n${assetMap(
    'gameAssetMap',
    pages.filter((page) => !isAtStart(page)),
  )}`;

const isAtStart = ({ file }: Page): boolean => AT_START.test(file);

/** Names each file only once, to keep the scripts small. */
function assetMap(name: string, pages: Page[]): string {
  const assets = pages.map((page) => ({ path: page.path, files: assetsOf(page) }));
  const all = [...new Set(assets.flatMap(({ files }) => files))].sort();
  const rows = assets.map(
    ({ path, files }) => `\n  '${path}': at(${files.map((file) => all.indexOf(file))}),`,
  );
  return `const files: string[] = [${all.map((file) => `\n  '${file}',`).join('')}
];
const at = (...places: number[]) => places.map((place) => files[place]!);

/** The atlases, images and animations that each page shows. */
export const ${name}: Record<string, readonly string[]> = {${rows.join('')}
};
`;
}

/** The files that `firstScenes` stands for. */
export function firstSceneAssets(pages: Page[]): string[] {
  const bundles = firstScenes.groups.flatMap((group) => GROUP_BUNDLES[group]);
  const assets = bundles.flatMap((bundle) => [
    ...pages.filter((page) => page.bundles.includes(bundle)).flatMap(assetsOf),
    ...(BUNDLE_ASSETS[bundle] ?? []),
  ]);
  return [...new Set([...assets, ...firstScenes.files])];
}

/** The files that a page needs: every image path in its layout maps to the file or atlas that holds it. */
function assetsOf({ layout, assets }: Page): string[] {
  const found = new Set<string>();
  JSON.stringify(layout, (_, value) => {
    if (typeof value === 'string' && value in pictures) found.add(fileOf(value));
    return value;
  });
  return [...new Set([...[...found].sort(), ...assets])];
}

function fileOf(picture: string): string {
  const atlas = `${picture.slice(0, picture.lastIndexOf('/'))}.atlas`;
  return known.has(atlas) ? atlas : picture;
}

function lines(entries: [string, string[]][]): string {
  const written = entries.map(
    ([name, list]) => `\n  '${name}': ${JSON.stringify(list).replaceAll('"', "'")},`,
  );
  return written.length > 0 ? `${written.join('')}\n` : '';
}
