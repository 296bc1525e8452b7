/*
 * Photographs stops of the tour in a browser and gathers the pictures into contact sheets. The
 * first camera lists the stops; those selected are multiplied by the languages into visits, which
 * several cameras then work through side by side. Each visit carries its own error list, so a
 * failing stop doesn't keep the others from being photographed. The failures decide the outcome
 * only after the sheets are written.
 */
import { mkdir } from 'node:fs/promises';
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { TOUR_ENTRY } from '../client/build';
import { preferHeadlessShell, SOFTWARE_2D } from '../shared/chromium';
import { withPage } from '../shared/page';
import { progress } from '../shared/progress';
import { README_STOPS, writeReadmeImage } from './readmeImage';
import { Camera, FOLDER, SCREENS, type Screen, screenshotPath, type Visit } from './screenshots';
import { writeSheets } from './sheet';
import { LANGUAGES } from './stops';

/** A further page starts with cold caches, so it only pays off for many visits. */
const VISITS_PER_PAGE = 16;
const MAX_PAGES = 4;

/**
 * `npm run tour -- [names] [--sizes] [--language en]`: screenshots of every stop whose name contains one of the words.
 * `npm run tour -- --readme` remakes the README's image.
 */
export async function main(args: string[]): Promise<void> {
  const options = {
    sizes: { type: 'boolean' },
    readme: { type: 'boolean' },
    language: { type: 'string' },
  } as const;
  const { values, positionals } = parseArgs({ args, options, allowPositionals: true });
  const words = values.readme ? README_STOPS : positionals;
  const screens = values.sizes ? SCREENS : SCREENS.slice(0, 1);
  // Without the option each language is compared with itself and stays. An unknown language leaves
  // an empty list, which the next line reports.
  const languages = LANGUAGES.filter((language) => language === (values.language ?? language));
  if (languages.length === 0) throw new Error(`The tour's languages are ${LANGUAGES.join(' and ')}.`);
  await mkdir(FOLDER, { recursive: true });
  // Has to come before `withPage`, which launches the browser: the choice is passed on through the
  // CHROMIUM variable. A value that is already set there is kept.
  preferHeadlessShell();

  await withPage(TOUR_ENTRY, SOFTWARE_2D, async (browser, url) => {
    const first = await Camera.open(browser, url);
    const stops = (await first.listStops())
      .filter(({ name }) => words.length === 0 || words.some((word) => name.includes(word)))
      .sort((a, b) => a.name.localeCompare(b.name));
    if (stops.length === 0) throw new Error('No stop of the tour has such a name.');

    const visits = stops.flatMap((stop) =>
      languages.map((language): Visit => ({ stop, language, errors: [] })),
    );
    const cameras = [first];
    // One page is open already, and more are added until each has at most 16 visits or the limit
    // is reached. For example, 16 visits keep one page, 40 visits (2.5) get three, and from 49
    // visits on there are four.
    while (cameras.length < Math.min(visits.length / VISITS_PER_PAGE, MAX_PAGES)) {
      cameras.push(await Camera.open(browser, url));
    }
    await progress(`Taking ${visits.length * screens.length} screenshots`, () =>
      visitAll(cameras, visits, screens),
    );

    const names = stops.map(({ name }) => name);
    if (words.length > 0) printScreenshots(visits, screens);
    for (const [title, group] of sheetGroups(names, words)) {
      for (const path of await writeSheets(title, group, screens)) console.log(resolve(path));
    }
    // Comes after the sheets, so they exist for a failed tour as well, but before the README's
    // image, which is therefore not remade from failed visits.
    throwIfFailed(visits);
    if (values.readme) console.log(resolve(await writeReadmeImage()));
  });
}

async function visitAll(cameras: Camera[], visits: Visit[], screens: readonly Screen[]): Promise<void> {
  // All cameras draw from this one iterator, so each visit is handed out once and a camera that
  // finishes early takes the next. Looping over the array itself would make every camera repeat
  // all visits.
  const queue = visits.values();
  const work = async (camera: Camera) => {
    for (const visit of queue) {
      const { stop, language } = visit;
      visit.errors = await camera.visit(stop, language, screens);
      // Printed at once, so that an interrupted tour has still reported them.
      if (visit.errors.length > 0)
        console.log(`FAILED ${stop.name} (${language}):\n  ${visit.errors.join('\n  ')}`);
    }
  };
  await Promise.all(cameras.map(work));
}

/** A selection gets one contact sheet; the whole tour gets one per area, the first part of a stop's name. */
function sheetGroups(names: string[], words: string[]): [title: string, names: string[]][] {
  // The words `home/shop` and `bag` give the title `home-shop+bag`, cut after 100 characters.
  if (words.length > 0) return [[words.join('+').replaceAll('/', '-').slice(0, 100), names]];
  const areaOf = (name: string) => name.split('/')[0]!;
  // The set keeps one entry per area, in the order of the names. `shop/a`, `shop/b` and `start`
  // give two groups, since a name without a slash is its own area.
  return [...new Set(names.map(areaOf))].map((area) => [area, names.filter((name) => areaOf(name) === area)]);
}

function printScreenshots(visits: Visit[], screens: readonly Screen[]): void {
  for (const { stop, language } of visits) {
    for (const screen of screens) console.log(resolve(screenshotPath(stop.name, language, screen)));
  }
}

function throwIfFailed(visits: Visit[]): void {
  const failed = visits.filter(({ errors }) => errors.length > 0);
  if (failed.length > 0) throw new Error(`${failed.length} of ${visits.length} visits failed.`);
}
