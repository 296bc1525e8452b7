/*
 * Assembles a release from built content in two folders, `package` and `cdn`. It empties the
 * output folder, copies the shared files, and then branches by the channel's `form`: `writeApp`
 * completes an app, while pages and mini-games get the manifests, the configuration and their own
 * script here. The package is measured last, once everything is in it.
 */
import { statSync } from 'node:fs';
import { cp, rm } from 'node:fs/promises';
import { CHANNELS, type ChannelName } from '#content/channels';
import { gameConfig as localConfig } from '#content/gameConfig';
import type { ChannelSettings, GameConfig } from '#core/gameConfig';
import { CDN_FOLDERS } from '#res/CDN_FOLDERS';
import { CDN } from '../content/cdn';
import { writeChanged } from '../content/files';
import { listFiles } from '../content/sources';
import { manifestFiles } from '../content/versions';
import { writeApp } from './app';
import { bundlePage, bundleScript } from './bundle';
import { copyFiles, packagedFiles } from './files';

export interface ReleaseOptions {
  channel: ChannelName;
  /** The game server's WebSocket address. */
  server: string;
  /** The URL at which the `cdn` folder will be served, with a final slash. */
  cdn: string;
  /** Overrides values of the game configuration, such as the account values in `channel_settings`. */
  settings?: Partial<Omit<GameConfig, 'channel_settings'>> & { channel_settings?: Partial<ChannelSettings> };
  /**
   * Deleted with all its contents at the start of a build.
   */
  out: string;
}

/** The mini-game hosts' limit for the package that they load first, in bytes. */
const LARGEST_PACKAGE = 4_000_000;

/** Writes `package`, which the host gets, and `cdn`. The content must have been built. Returns the package's size. */
export async function buildRelease(options: ReleaseOptions): Promise<number> {
  const { channel, out } = options;
  const { form } = CHANNELS[channel];
  const folders = { package: `${out}/package`, cdn: `${out}/cdn` };
  // Composed before the deletion, so that a malformed `server` address throws while the previous
  // output still exists.
  const config = JSON.stringify(configOf(options));
  await rm(out, { recursive: true, force: true });
  await copyCdn(channel, folders.cdn);
  await copyFiles(CDN, folders.package, await packagedFiles());
  if (form === 'app') await writeApp(folders, options.cdn, config, channel === 'ios');
  else {
    // Called with an empty manifest just for its keys, the file names of the languages' manifests.
    await copyFiles(CDN, folders.package, Object.keys(manifestFiles({})));
    await writeChanged(`${folders.package}/gameConfig.json`, config);
    await (form === 'page' ? writePage : writeMiniGame)(folders.package);
  }
  const size = listFiles(folders.package).reduce((sum, file) => sum + statSync(file).size, 0);
  // Exactly 4,000,000 bytes still pass. The folders stay on disk after the error.
  if (form === 'miniGame' && size > LARGEST_PACKAGE) {
    throw new Error(`The package has ${size} bytes; hosts allow ${LARGEST_PACKAGE}.`);
  }
  return size;
}

function configOf({ channel, server, cdn, settings }: ReleaseOptions): object {
  const { sdk_target, app_channel } = CHANNELS[channel];
  // Replacing the leading `ws` turns `ws:` into `http:` and `wss:` into `https:`; `origin` then
  // drops the path.
  const web_host = settings?.channel_settings?.web_host ?? new URL(server.replace(/^ws/, 'http')).origin;
  // Later entries win: `settings` overrides the defaults above it, but not the debug and test
  // values below. `JSON.stringify` omits the undefined ones, so they don't reach the written
  // configuration.
  return {
    ...localConfig,
    sdk_target,
    app_channel,
    addr_list: [server, server, server],
    cdn_list: [cdn, cdn, cdn],
    report_urls: { telvo: `${web_host}/report/analytics`, pellum: `${web_host}/report/performance` },
    team_url: `${web_host}/team`,
    ...settings,
    channel_settings: { ...settings?.channel_settings, web_host },
    isPCDebug: false,
    auto_check_debug: false,
    test_session_code: undefined,
    test_signature: undefined,
  };
}

async function copyCdn(channel: ChannelName, to: string): Promise<void> {
  // The release writes its own configuration, so the one in the source folder is left out.
  const options = { recursive: true, filter: (file: string) => !file.endsWith('gameConfig.json') };
  if (channel !== 'facebook') return cp(CDN, to, options);
  // This channel gets the `game` folder twice: within the whole content and again on its own.
  await cp(CDN, `${to}/${CDN_FOLDERS.game}`, options);
  await cp(`${CDN}/game`, `${to}/${CDN_FOLDERS.share}`, options);
}

async function writeMiniGame(folder: string): Promise<void> {
  await writeChanged(`${folder}/game.js`, await bundleScript('src/mainMiniGame.ts'));
  await writeChanged(`${folder}/game.json`, JSON.stringify({ deviceOrientation: 'portrait' }));
}

async function writePage(folder: string): Promise<void> {
  await bundlePage(folder);
  // `recursive` is needed for `fonts`, which is a folder.
  for (const name of ['fonts', 'cover.svg'])
    await cp(`${CDN}/${name}`, `${folder}/${name}`, { recursive: true });
}
