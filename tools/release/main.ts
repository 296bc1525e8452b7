/*
 * Turns the command line into a channel's release. The options are checked before anything is
 * built, then the content build runs to its end before the release build starts. The release build
 * receives everything as one object and returns a size in bytes, which the closing message shows
 * in MB.
 */
import { readFile } from 'node:fs/promises';
import { parseArgs } from 'node:util';
import { CHANNELS, type ChannelName } from '#content/channels';
import { buildContent } from '../content/build';
import { fail } from '../content/sources';
import { progress } from '../shared/progress';
import { buildRelease } from './build';

const USAGE = `npm run build -- --channel NAME --server wss://HOST/ --cdn https://HOST/PATH/ [--settings FILE.json]
Channels: ${Object.keys(CHANNELS).join(', ')}`;

/** `npm run build`: writes a channel's release to dist/release/NAME. */
export async function main(args: string[]): Promise<void> {
  const text = { type: 'string' } as const;
  const { values } = parseArgs({ args, options: { channel: text, server: text, cdn: text, settings: text } });
  const { channel = '', server = 'ws://localhost:8080/', cdn = 'http://localhost:8080/' } = values;
  if (!Object.hasOwn(CHANNELS, channel) || !/^wss?:\/\/./.test(server) || !/^https?:\/\/./.test(cdn)) {
    throw new Error(USAGE);
  }
  const settings = values.settings ? JSON.parse(await readFile(values.settings, 'utf8')) : {};
  const out = `dist/release/${channel}`;
  await progress('Building the content', () => buildContent(fail));
  const options = { channel: channel as ChannelName, server, cdn: cdn.replace(/\/?$/, '/'), settings, out };
  const size = await progress('Building the release', () => buildRelease(options));
  console.log(
    `\n${out}/package (${(size / 2 ** 20).toFixed(2)} MB) goes to the host, ${out}/cdn to ${options.cdn}`,
  );
  if (!values.server || !values.cdn)
    console.log('Without --server and --cdn it uses the addresses of `npm start`.');
}
