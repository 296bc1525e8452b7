import { mkdir, rm } from 'node:fs/promises';
import type { Browser } from 'playwright-core';
import { buildTourClient } from '../client/build';
import { buildContent } from '../content/build';
import { launchChromium } from '../shared/chromium';
import { progress } from '../shared/progress';
import { serveGame } from '../start/serve';
import { SCREENS, type Shot, takePicture } from './picture';
import { makeContactSheet } from './sheet';

const FOLDER = 'dist/tour/pictures';
const PAGES_AT_ONCE = 4;

/** `npm run tour [names]`: pictures of every stop whose name holds one of the given words. */
export async function main(words: string[]): Promise<void> {
  await progress('Building the content', () => buildContent());
  await progress('Building the client', buildTourClient);
  const host = await serveGame({ port: 0, client: 'dist/tour/client' });
  const browser = await launchChromium();
  try {
    const stops = (await listStops(browser, host.url)).filter(
      ({ name }) => words.length === 0 || words.some((word) => name.includes(word)),
    );
    if (stops.length === 0) throw new Error('No stop of the tour has such a name.');
    await rm(FOLDER, { recursive: true, force: true });
    await mkdir(FOLDER, { recursive: true });
    const shots = stops.flatMap((stop) => SCREENS.map((screen): Shot => ({ ...stop, screen, errors: [] })));
    await progress(`Taking ${shots.length} pictures`, () => takeAll(browser, host.url, shots));
    const sheet = await makeContactSheet(browser, stops, FOLDER);
    report(shots, sheet);
  } finally {
    await browser.close();
    await host.close();
  }
}

async function listStops(browser: Browser, url: string): Promise<{ file: string; name: string }[]> {
  const page = await browser.newPage();
  await page.goto(url);
  await page.waitForFunction(() => 'tour' in globalThis);
  const stops = await page.evaluate(() => tour.stops());
  await page.close();
  return stops.sort((a, b) => a.name.localeCompare(b.name));
}

async function takeAll(browser: Browser, url: string, shots: Shot[]): Promise<void> {
  const waiting = [...shots];
  const worker = async () => {
    for (let shot = waiting.shift(); shot; shot = waiting.shift()) {
      await takePicture(browser, url, shot, FOLDER);
    }
  };
  await Promise.all(Array.from({ length: PAGES_AT_ONCE }, worker));
}

function report(shots: Shot[], sheet: string): void {
  const failed = shots.filter(({ errors }) => errors.length > 0);
  for (const { name, screen, errors } of failed) {
    console.log(`${name} at ${screen.width} x ${screen.height}:\n  ${errors.join('\n  ')}`);
  }
  console.log(`${shots.length} pictures in ${FOLDER}, all together in ${sheet}`);
  if (failed.length) throw new Error(`${failed.length} of them logged errors.`);
}
