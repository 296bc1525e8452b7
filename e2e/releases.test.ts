import { readdir, readFile, rm, writeFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { CHANNELS, type ChannelName } from '#content/channels';
import { tutorialDone } from '#server/hud/guides/progress';
import { buildRelease } from '#tools/release/build';
import { bundleScript } from '#tools/release/bundle';
import { launchChromium, PHONE } from '#tools/shared/chromium';
import { noteErrors } from '#tools/shared/pageErrors';
import { greeted, serveOnMonday } from './game';
import { ACCOUNT } from './hosts/standIn';

/** One channel of each form. `RELEASES=all` takes every channel, which needs several minutes. */
const NAMES = (
  process.env.RELEASES === 'all' ? Object.keys(CHANNELS) : ['wechat', '4399', 'android']
) as ChannelName[];
const OUT = 'dist/test/release';

/** Gives the worker its screen, and passes touches on to it. */
const WORKER_PAGE = `<body style="margin:0"><canvas></canvas><script>
  const worker = new Worker('host.js');
  const canvas = document.querySelector('canvas').transferControlToOffscreen();
  worker.postMessage({ canvas }, [canvas]);
  onpointerdown = ({ x, y }) => worker.postMessage({ touch: 'Start', x, y });
  onpointerup = ({ x, y }) => worker.postMessage({ touch: 'End', x, y });
</script>`;

/** Opens a release inside the stand-in for its host. A mini-game runs in a worker, without a browser's globals. */
async function open(page: Page, url: string, channel: ChannelName): Promise<void> {
  const { form } = CHANNELS[channel];
  const packaged = JSON.stringify(await readdir(`${OUT}/package`, { recursive: true }));
  const host = `const CHANNEL = '${channel}', PACKAGED = ${packaged};${await bundleScript(`e2e/hosts/${form}.ts`, [])}`;
  if (form === 'miniGame') {
    await writeFile(`${OUT}/host.js`, host);
    await writeFile(`${OUT}/index.html`, WORKER_PAGE);
  } else await page.addInitScript(host);
  await page.goto(url + { miniGame: '', page: 'package/index.html', app: 'cdn/index.html' }[form]);
}

/** The app's runtime caches by URL, so a file that the patch list doesn't name would never be updated. */
async function unlisted(paths: string[]): Promise<string[]> {
  const listed = await readFile(`${OUT}/cdn/allfiles.txt`, 'utf8');
  return paths
    .flatMap((path) => /^\/cdn(\/.*)/.exec(path)?.[1] ?? [])
    .filter(
      (path) => !listed.includes(`${path}:`) && !/^\/(index\.html|allfiles\.txt|shell\.json)$/.test(path),
    );
}

test.each(NAMES)('the release for %s starts in its host, signs in and throws knives', async (channel) => {
  const server = await serveOnMonday(OUT);
  const browser = await launchChromium();
  onTestFinished(async () => {
    await browser.close();
    await server.close();
    await rm(OUT, { recursive: true });
  });
  await buildRelease({ channel, server: server.socketUrl, cdn: `${server.url}cdn/`, out: OUT });
  const { state } = server.game;
  // With these stars the game starts on the board.
  state.transact(() =>
    state.addPlayer({ ...greeted(), ...tutorialDone(server.game), user_id: ACCOUNT, star: 50 }),
  );

  const page = await browser.newPage({ viewport: PHONE, hasTouch: true });
  const [errors, paths] = [[] as string[], [] as string[]];
  noteErrors(page, errors);
  page.on('console', (message) => message.text().includes('Failed to load') && errors.push(message.text()));
  page.on('request', (request) => paths.push(new URL(request.url()).pathname));
  await page.route('**/favicon.ico', (route) => route.fulfill());
  await open(page, server.url, channel);
  const { wheels } = state.player(ACCOUNT)!;
  while (state.player(ACCOUNT)!.wheels <= wheels + 1 && errors.length === 0) {
    await page.touchscreen.tap(0.5 * PHONE.width, 0.68 * PHONE.height);
    await page.waitForTimeout(300);
  }
  expect(errors).toEqual([]);
  // The local server would also serve the content at its root.
  expect(
    paths.filter((path) => !/^\/((cdn|package|host|report)\/|host\.js$|debug\/login$|$)/.test(path)),
  ).toEqual([]);
  if (CHANNELS[channel].form === 'app') expect(await unlisted(paths)).toEqual([]);
});
