import { createHash } from 'node:crypto';
import { statSync } from 'node:fs';
import { cp } from 'node:fs/promises';
import { tablesFrom } from '#server/configuration/Tables';
import { digest } from '../content/cached';
import { CDN } from '../content/cdn';
import { writeChanged } from '../content/files';
import { readTables } from '../content/readTables';
import { readManifest } from '../content/versions';
import { bundleScript } from './bundle';
import { copyFiles, packagedFiles } from './files';

interface Folders {
  package: string;
  /** The patch location. */
  cdn: string;
}

/** The atlases that stay in memory on capable devices. */
const RESIDENT = /^game\/common\w*\.atlas$/;

/** Writes an app's patch location and package. `shell.json` has the values that the shell gives the boot loader. */
export async function writeApp(folders: Folders, cdnUrl: string, gameConfig: string): Promise<void> {
  const game = await bundleScript('src/main.ts');
  const gameScript = await publishScript(folders.cdn, 'game', game);
  const bootScript = await publishScript(
    folders.cdn,
    'scriptloader_1',
    await bundleScript('src/bootLoader/main.ts'),
  );
  const manifest = await readManifest(CDN);
  const published = [bootScript, gameScript, ...Object.values(manifest)];
  const listOf = (files: string[]) =>
    files.map((file) => `/${file}:${statSync(`${folders.cdn}/${file}`).size}`).join('\n');
  const allFiles = listOf(published);
  const shell = {
    patchVersion: `${JSON.parse(gameConfig).clientVer}_${digest(allFiles).slice(0, 8)}`,
    patchBaseUrl: cdnUrl,
    gameScripts: `${gameScript};${createHash('sha256').update(game).digest('hex')}`,
    gameConfig,
  };
  await writeAll(folders.cdn, {
    'index.html': indexPage(bootScript, gameScript),
    'allfiles.txt': allFiles,
    'commonRes.lst': Object.keys(manifest)
      .filter((file) => RESIDENT.test(file))
      .join('\n'),
    'shell.json': JSON.stringify(shell, null, 2),
  });

  const packaged = new Set([bootScript, gameScript, ...(await packagedFiles())]);
  const digests = [...tablesFrom(await readTables())].map(([name, { md5, size }]) => [name, { md5, size }]);
  await copyFiles(folders.cdn, folders.package, [bootScript, gameScript, 'index.html', 'shell.json']);
  await cp(`${CDN}/confs`, `${folders.package}/confs`, { recursive: true });
  await writeAll(folders.package, {
    'allfiles_local.txt': listOf(published.filter((file) => packaged.has(file))),
    'confs/global_json_md5.json': JSON.stringify(Object.fromEntries(digests)),
  });
}

/** Writes a script under a name with its content hash, and returns its path. */
async function publishScript(folder: string, name: string, code: string): Promise<string> {
  const path = `scripts/${name}${digest(code).slice(0, 8)}.js`;
  await writeChanged(`${folder}/${path}`, code);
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
