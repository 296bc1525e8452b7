import { createHash } from 'node:crypto';
import { statSync } from 'node:fs';
import { cp } from 'node:fs/promises';
import { patchFileName } from '#platform/native/patchFileName';
import { tablesFrom } from '#server/configuration/Tables';
import { digest } from '../content/cached';
import { CDN } from '../content/cdn';
import { writeChanged } from '../content/files';
import { readTables } from '../content/readTables';
import { manifestFiles, readManifest, versionedName } from '../content/versions';
import { bundleScript } from './bundle';
import { copyFiles, packagedFiles } from './files';

interface Folders {
  package: string;
  /** The patch location. */
  cdn: string;
}

/** The atlases that stay in memory on capable devices. */
const RESIDENT = /^game\/common\w*\.atlas$/;
const RESIDENT_LIST = 'commonRes.lst';
/** An app has room for the page layouts of every language. */
const LAYOUTS = /^uiLayout\w+\.txt$/;
/** Only iOS reads the layouts unpacked, during a store review. Every boot downloads the listed layouts. */
const PLAIN_LAYOUTS = /^uiLayout\w+\.json$/;

/** Writes an app's patch location and package. `shell.json` has the values that the shell gives the boot loader. */
export async function writeApp(
  folders: Folders,
  cdnUrl: string,
  gameConfig: string,
  isIos: boolean,
): Promise<void> {
  const game = await bundleScript('src/main.ts');
  const gameScript = await publish(folders.cdn, 'scripts/game.js', game);
  const boot = await bundleScript('src/bootLoader/main.ts');
  const bootScript = await publish(folders.cdn, 'scripts/scriptloader_1.js', boot);
  const manifest = await readManifest(CDN);
  const resident = Object.keys(manifest).filter((file) => RESIDENT.test(file));
  manifest[RESIDENT_LIST] = await publish(folders.cdn, RESIDENT_LIST, resident.join('\n'));

  const hashed = [bootScript, gameScript, ...Object.values(manifest)];
  const patchVersion = `${JSON.parse(gameConfig).clientVer}_${digest(hashed.join()).slice(0, 8)}`;
  const manifests = manifestFiles(manifest, patchFileName('version', patchVersion));
  await writeAll(folders.cdn, manifests);
  const listOf = (files: string[]) =>
    files.map((file) => `/${file}:${statSync(`${folders.cdn}/${file}`).size}`).join('\n');
  const listed = hashed.filter((file) => isIos || !PLAIN_LAYOUTS.test(file));
  const gameScripts = `${gameScript};${createHash('sha256').update(game).digest('hex')}`;
  await writeAll(folders.cdn, {
    'index.html': indexPage(bootScript, gameScript),
    'allfiles.txt': listOf([...listed, ...Object.keys(manifests)]),
    'shell.json': JSON.stringify({ patchVersion, patchBaseUrl: cdnUrl, gameScripts, gameConfig }, null, 2),
  });

  const layouts = Object.values(manifest).filter((file) => LAYOUTS.test(file));
  const packaged = [
    bootScript,
    gameScript,
    ...Object.keys(manifests),
    ...(await packagedFiles()),
    ...layouts,
  ];
  const digests = [...tablesFrom(await readTables())].map(([name, { md5, size }]) => [name, { md5, size }]);
  await copyFiles(folders.cdn, folders.package, [...packaged, 'index.html', 'shell.json']);
  await cp(`${CDN}/confs`, `${folders.package}/confs`, { recursive: true });
  await writeAll(folders.package, {
    'allfiles_local.txt': listOf(packaged),
    'confs/global_json_md5.json': JSON.stringify(Object.fromEntries(digests)),
  });
}

/** Writes a file under a name with its content hash, and returns that name. */
async function publish(folder: string, file: string, text: string): Promise<string> {
  const path = versionedName(file, text);
  await writeChanged(`${folder}/${path}`, text);
  return path;
}

async function writeAll(folder: string, files: Record<string, string>): Promise<void> {
  await Promise.all(Object.entries(files).map(([name, text]) => writeChanged(`${folder}/${name}`, text)));
}

/** The runtime runs only the boot script. The boot loader checks the game script before it runs it. */
function indexPage(bootScript: string, gameScript: string): string {
  return `<!doctype html>
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no" />
<meta name="full-screen" content="true" />
<meta name="screen-orientation" content="portrait" />
<script src="${bootScript}"></script>
<game src="${gameScript}"></game>
`;
}
