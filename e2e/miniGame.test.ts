/*
 * Builds a release for one mini-game host and plays it in a worker, whose screen is a canvas
 * handed over by a small page. The server starts before the build, because the release contains
 * its address, and it serves the folder that the build then fills. Progress is read from the
 * player's state on the server, so the taps have to work through sign-in, socket and game.
 */
import { writeFile } from 'node:fs/promises';
import { expect, onTestFinished, test } from 'vitest';
import { tutorialDone } from '#server/hud/guides/progress';
import { buildRelease } from '#tools/release/build';
import { bundleScript } from '#tools/release/bundle';
import { launchChromium, PHONE } from '#tools/shared/chromium';
import { noteErrors } from '#tools/shared/pageErrors';
import { serveGame } from '#tools/start/serve';

const OUT = 'dist/test/miniGame';

/** Gives the worker its screen, and passes touches on to it. */
const PAGE = `<link rel="icon" href="data:,"><body style="margin:0"><canvas></canvas><script>
  const worker = new Worker('host.js');
  const canvas = document.querySelector('canvas').transferControlToOffscreen();
  worker.postMessage({ canvas }, [canvas]);
  onpointerdown = ({ x, y }) => worker.postMessage({ touch: 'Start', x, y });
  onpointerup = ({ x, y }) => worker.postMessage({ touch: 'End', x, y });
</script>`;

test('the release for a mini-game host runs without a browser, signs in and throws knives', async () => {
  const server = await serveGame({ port: 0, client: OUT });
  const browser = await launchChromium();
  onTestFinished(async () => {
    await browser.close();
    await server.close();
  });
  await buildRelease({ channel: 'wechat', server: server.socketUrl, cdn: `${server.url}cdn/`, out: OUT });
  await writeFile(`${OUT}/host.js`, await bundleScript('e2e/miniGameHost.ts', []));
  await writeFile(`${OUT}/index.html`, PAGE);
  const { state } = server.game;
  // With these stars the game starts on the board.
  state.transact(() => state.addPlayer({ ...tutorialDone(server.game), user_id: 'worker', star: 50 }));

  const page = await browser.newPage({ viewport: PHONE, hasTouch: true });
  const errors: string[] = [];
  noteErrors(page, errors);
  // Failed downloads are collected as well, so that they end the loop below.
  page.on('console', (message) => message.text().includes('Failed to load') && errors.push(message.text()));
  await page.goto(server.url);
  const { wheels } = state.player('worker')!;
  // Two more wheels are needed: from 0, the loop goes on at 1 and stops at 2. An error ends it
  // early, and the expectation then shows the message instead of a timeout.
  while (state.player('worker')!.wheels <= wheels + 1 && errors.length === 0) {
    // The page has nothing but a canvas, so the tap goes to a position, not to a named control.
    await page.touchscreen.tap(0.5 * PHONE.width, 0.68 * PHONE.height);
    await page.waitForTimeout(300);
  }
  expect(errors).toEqual([]);
});
