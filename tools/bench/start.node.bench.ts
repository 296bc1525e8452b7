import { rm } from 'node:fs/promises';
import type { Browser, Page } from 'playwright-core';
import { buildPage } from '../client/build';
import { launchChromium, PHONE } from '../shared/chromium';
import { serveGame } from '../start/serve';
import type { Benchmarks, Figure } from './Benchmarks';
import { medianOf } from './compare';
import { longestTask } from './trace';

/** The centre of the login button. */
const BUTTON = { x: 0.5, y: 0.8 };
const ROUNDS = 7;

interface Fetched {
  name: string;
  start: number;
  size: number;
  decoded: number;
}

interface FirstVisit {
  /** Everything downloaded before the first game scene. */
  files: Fetched[];
  /** When the login button appeared. */
  button: number;
  /** The longest task between pressing it and the first scene, in milliseconds. */
  longestTask: number;
  /** The login page's load time relative to a page that shows one image. */
  ratio: Figure;
  /** The same for the cover, which needs no script. */
  coverRatio: Figure;
}

let measured: Promise<FirstVisit> | undefined;
const firstVisit = (): Promise<FirstVisit> => {
  measured ??= measure();
  return measured;
};

/** Measures a new player's first visit, and compares its start with a bare page. */
async function measure(): Promise<FirstVisit> {
  const pages = await Promise.all(['/tools/bench/loginPage.ts', '/tools/bench/barePage.ts'].map(buildPage));
  const servers = await Promise.all(pages.map((client) => serveGame({ port: 0, client })));
  const [game, bare] = servers.map(({ url }) => url) as [string, string];
  const browser = await launchChromium();
  try {
    const ratios: number[] = [];
    const coverRatios: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const [ours, theirs] = [await timeToShow(browser, game), await timeToShow(browser, bare)];
      ratios.push(ours.shown / theirs.shown);
      coverRatios.push(ours.firstPaint / theirs.shown);
    }
    return {
      ...(await enterGame(browser, game)),
      ratio: medianOf(ratios),
      coverRatio: medianOf(coverRatios),
    };
  } finally {
    await browser.close();
    await Promise.all(servers.map((server) => server.close()));
    await Promise.all(pages.map((folder) => rm(folder, { recursive: true })));
  }
}

/** Opens a page in a new browser context, with an empty cache. */
async function open(browser: Browser, url: string): Promise<Page> {
  const context = await browser.newContext({ viewport: PHONE });
  const page = await context.newPage();
  await page.goto(url);
  return page;
}

async function marked(page: Page, name: string): Promise<number> {
  const mark = await page.waitForFunction((name) => performance.getEntriesByName(name)[0]?.startTime, name);
  return Number(await mark.jsonValue());
}

async function timeToShow(browser: Browser, url: string): Promise<{ firstPaint: number; shown: number }> {
  const page = await open(browser, url);
  const shown = await marked(page, 'shown');
  const firstPaint = await marked(page, 'first-contentful-paint');
  await page.context().close();
  return { firstPaint, shown };
}

async function enterGame(browser: Browser, url: string): Promise<Omit<FirstVisit, 'ratio' | 'coverRatio'>> {
  const page = await open(browser, url);
  const button = await marked(page, 'button');
  const longest = await longestTask(browser, page, async () => {
    await page.mouse.click(PHONE.width * BUTTON.x, PHONE.height * BUTTON.y);
    await marked(page, 'entered');
  });
  const files = await page.evaluate(() =>
    [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')].map(
      (entry) => {
        const { name, startTime: start, transferSize, decodedBodySize } = entry as PerformanceResourceTiming;
        return { name, start, size: transferSize, decoded: decodedBodySize };
      },
    ),
  );
  const entered = await marked(page, 'entered');
  return { files: files.filter(({ start }) => start < entered), button, longestTask: longest };
}

const kilobytes = (sizes: number[]): number => sizes.reduce((sum, size) => sum + size, 0) / 1000;

/** The sizes of what signing in needs and of the game. Both are in a mini-game's package, which hosts limit to 4,000 kB. */
async function scripts(): Promise<{ first: number; second: number }> {
  const all = (await firstVisit()).files.filter(({ name }) => name.endsWith('.js'));
  const sizeOf = (files: Fetched[]) => kilobytes(files.map(({ decoded }) => decoded));
  const isSecond = ({ name }: Fetched) => name.includes('/gameFeatures-');
  return { first: sizeOf(all.filter((file) => !isSecond(file))), second: sizeOf(all.filter(isSecond)) };
}

export default {
  // A new player's first visit includes the opening story and the whole first house.
  'requests up to the first scene': { aim: 60, run: async () => (await firstVisit()).files.length },
  'download before the login button': {
    aim: 1000,
    unit: 'kB',
    async run() {
      const { files, button } = await firstVisit();
      return kilobytes(files.filter(({ start }) => start < button).map(({ size }) => size));
    },
  },
  'cover against one image with PixiJS': { aim: 1, run: async () => (await firstVisit()).coverRatio },
  'login page against one image with PixiJS': { aim: 3, run: async () => (await firstVisit()).ratio },
  'longest task up to the first scene': {
    aim: 100,
    unit: 'ms',
    run: async () => (await firstVisit()).longestTask,
  },
  'first script': {
    aim: 1000,
    unit: 'kB',
    async run() {
      return (await scripts()).first;
    },
  },
  'second script': {
    aim: 1400,
    unit: 'kB',
    async run() {
      return (await scripts()).second;
    },
  },
} satisfies Benchmarks;
