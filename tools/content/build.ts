import { existsSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { gameConfig } from '#content/gameConfig';
import { buildArt } from '../art/build';
import { updatePaths } from '../art/paths';
import { buildAnimations } from './animations';
import { buildBitmapFonts } from './bitmapFonts';
import { CDN } from './cdn';
import { buildCover } from './cover';
import { writeChanged } from './files';
import { buildFonts, buildHostFonts } from './fonts';
import { buildMaps } from './maps';
import { pageClasses } from './pageClasses';
import { layoutFiles, loadPages } from './pages';
import { addSmallFiles } from './smallFiles';
import { buildSounds } from './sounds';
import { listFiles, type Report, warn } from './sources';
import { buildTables } from './tables';
import { loadTexts, textIds, textTables } from './texts';
import { manifestFiles, publish, readManifest, sweep } from './versions';

type Files = Record<string, string | Uint8Array>;

interface Data {
  versioned: Files;
  plain: Files;
  firstSceneAssets: string[];
}

/** Builds everything that the CDN serves. Broken sources are reported and don't stop the others from being built. */
export async function buildContent(report: Report = warn): Promise<void> {
  const [art, { data, fonts, cover, media }] = await Promise.all([buildImages(report), buildOthers(report)]);
  const versioned = [...Object.keys({ ...data.versioned, ...media }), ...art];
  const manifest = await addSmallFiles(CDN, await publish(CDN, versioned), data.firstSceneAssets);
  const manifests = manifestFiles(manifest);
  await writeAll(manifests);
  const files = [data.plain, fonts, cover, manifests].flatMap(Object.keys);
  await sweep(CDN, [...files, ...Object.entries(manifest).flat()]);
}

/** Builds and writes everything except the images. */
async function buildOthers(report: Report) {
  const data = await buildData(report);
  const texts = textsOf(data.versioned, data.plain);
  const fonts = await buildFonts(texts);
  const media = { ...(await buildSounds()), ...(await buildBitmapFonts()), ...(await buildHostFonts(texts)) };
  const cover = await buildCover(report);
  await writeAll({ ...data.versioned, ...data.plain, ...fonts, ...cover, ...media });
  return { data, fonts, cover, media };
}

/** Builds the images and returns their paths. If a drawing is broken, the last build's images are used. */
async function buildImages(report: Report): Promise<string[]> {
  try {
    return (await buildArt({ out: CDN, cache: '.cache/art' })).files;
  } catch (error) {
    report((error as Error).message);
    return Object.keys(await readManifest(CDN)).filter((file) => existsSync(`${CDN}/${file}`));
  }
}

/** Builds only pages, texts and tables, which is all that headless tests need. Other output is left in place. */
export async function buildDataOnly(report: Report = warn): Promise<void> {
  const { versioned, plain, firstSceneAssets } = await buildData(report);
  await writeAll({ ...versioned, ...plain });
  // The server reads every table that it finds, and would prefer an outdated one to its translated successor.
  const outdated = listFiles(`${CDN}/confs/`, '.json').filter(
    (file) => !(file.slice(CDN.length + 1) in plain),
  );
  await Promise.all(outdated.map((file) => rm(file, { force: true })));
  const manifest = { ...(await readManifest(CDN)), ...(await publish(CDN, Object.keys(versioned))) };
  await writeAll(manifestFiles(await addSmallFiles(CDN, manifest, firstSceneAssets)));
}

async function buildData(report: Report): Promise<Data> {
  // The modules imported below use the names of texts and the list of image paths, so update these first.
  const textSources = await loadTexts(report);
  await writeChanged('src/config/DefinedTextId.ts', textIds(textSources, report));
  await updatePaths().catch((error: Error) => report(error.message));
  const { firstSceneAssets, gamePageAssets, pageAssets } = await import('./pageAssets');
  const [pages, tables, animations, maps] = await Promise.all([
    loadPages(report),
    buildTables(report),
    buildAnimations(report),
    buildMaps(),
  ]);
  await writeChanged('src/ui/pages.ts', pageClasses(pages, report));
  await writeChanged('src/res/pageAssets.ts', pageAssets(pages, report));
  await writeChanged('src/res/gamePageAssets.ts', gamePageAssets(pages));
  const confs = Object.entries({ ...tables, ...textTables(textSources, report) }).map(([name, table]) => [
    `confs/${name}.json`,
    JSON.stringify(table),
  ]);
  return {
    versioned: { ...layoutFiles(pages), ...animations, ...maps },
    plain: { ...Object.fromEntries(confs), 'gameConfig.json': JSON.stringify(gameConfig) },
    firstSceneAssets: firstSceneAssets(pages),
  };
}

function textsOf(...groups: Files[]): string[] {
  return groups.flatMap((files) =>
    Object.entries(files).flatMap(([name, data]) => (name.endsWith('.json') ? [String(data)] : [])),
  );
}

async function writeAll(files: Files): Promise<void> {
  await Promise.all(Object.entries(files).map(([name, data]) => writeChanged(`${CDN}/${name}`, data)));
}
