import { mkdir } from 'node:fs/promises';
import type { Browser } from 'playwright-core';
import { TOUR_ENTRY } from '../client/build';
import { withPage } from '../shared/page';
import { progress } from '../shared/progress';
import { SCREENS, type Shot, takePicture } from './picture';
import { makeContactSheet } from './sheet';
import type { TourStop } from './stops';

const FOLDER = 'dist/tour';
const PAGES_AT_ONCE = 4;

/** `npm run tour [names]`: pictures of every stop whose name holds one of the given words. */
export async function main(words: string[]): Promise<void> {
  await withPage(TOUR_ENTRY, [], async (browser, url) => {
    const stops = (await listStops(browser, url)).filter(
      ({ name }) => words.length === 0 || words.some((word) => name.includes(word)),
    );
    if (stops.length === 0) throw new Error('No stop of the tour has such a name.');
    await mkdir(FOLDER, { recursive: true });
    const shots = stops.flatMap((stop) => SCREENS.map((screen): Shot => ({ ...stop, screen, errors: [] })));
    await progress(`Taking ${shots.length} pictures`, () => takeAll(browser, url, shots));
    // Each selection has a sheet of its own, so that several people can look at once.
    const sheet = ['sheet', ...words].join('-').replaceAll('/', '-');
    await makeContactSheet(browser, stops, `${FOLDER}/${sheet}`);
    console.log(`${shots.length} pictures in ${FOLDER}, all together in ${FOLDER}/${sheet}.png`);
    report(shots);
  });
}

async function listStops(browser: Browser, url: string): Promise<TourStop[]> {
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

function report(shots: Shot[]): void {
  const failed = shots.filter(({ errors }) => errors.length > 0);
  for (const { name, screen, errors } of failed) {
    console.log(`${name} at ${screen.width} x ${screen.height}:\n  ${errors.join('\n  ')}`);
  }
  if (failed.length) throw new Error(`${failed.length} of ${shots.length} pictures came with errors.`);
}
