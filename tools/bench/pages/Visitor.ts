import { availableParallelism } from 'node:os';
import type { Browser, Page } from 'playwright-core';
import { launchChromium, PHONE, SOFTWARE_2D } from '../../shared/chromium';
import type { TourStop } from '../../tour/stops';
import { trace } from '../trace';
import type { Leftovers } from './PagesPage';
import { longestLaps } from './stopwatch';

/** Chinese glyphs take the longest to paint. */
const LANGUAGE = 'cn';
/** A browser keeps a little more than one core busy. */
const BROWSERS = Math.ceil(availableParallelism() * 0.75);

/** Visits stop after stop of the tour. It has a browser of its own, since a browser records only one trace at a time. */
export class Visitor {
  private constructor(
    private readonly browser: Browser,
    private readonly page: Page,
    private readonly url: string,
  ) {}

  /** Starts several visitors for the time of `work`. */
  static async team<T>(url: string, flags: string[], work: (team: Visitor[]) => Promise<T>): Promise<T> {
    const start = async () => {
      const browser = await launchChromium([...SOFTWARE_2D, ...flags]);
      const page = await browser.newPage({ viewport: PHONE, deviceScaleFactor: 2, hasTouch: true });
      return new Visitor(browser, page, url);
    };
    const team = await Promise.all(Array.from({ length: BROWSERS }, start));
    return work(team).finally(() => Promise.all(team.map(({ browser }) => browser.close())));
  }

  async listStops(): Promise<TourStop[]> {
    await this.reload();
    return this.page.evaluate(() => pages.stops());
  }

  /** Visits a stop, and returns the CPU milliseconds of each page that it has built. */
  async time(stop: TourStop): Promise<Map<string, number>> {
    await this.reload();
    return longestLaps(await trace(this.browser, this.page, [], () => this.show(stop)));
  }

  async visit(stop: TourStop): Promise<void> {
    await this.reload();
    await this.show(stop);
  }

  /** The pages of the last visit that can be reopened. */
  opened(): Promise<string[]> {
    return this.page.evaluate(() => pages.opened());
  }

  reopen(name: string): Promise<Leftovers> {
    return this.page.evaluate((name) => pages.reopen(name), name);
  }

  private async reload(): Promise<void> {
    await this.page.goto(this.url, { waitUntil: 'commit' });
    await this.page.waitForFunction(() => 'pages' in globalThis, null, { polling: 10 });
  }

  private async show(stop: TourStop): Promise<void> {
    await this.page
      .evaluate((args) => pages.show(...args), [stop, LANGUAGE] as const)
      .catch((error: Error) => Promise.reject(new Error(`The stop ${stop.name} failed: ${error.message}`)));
  }
}

/** Shares jobs among a team: each visitor takes the next one when it is free. */
export async function share<T>(
  team: Visitor[],
  jobs: T[],
  work: (visitor: Visitor, job: T) => Promise<void>,
): Promise<void> {
  const queue = jobs.values();
  await Promise.all(
    team.map(async (visitor) => {
      for (const job of queue) await work(visitor, job);
    }),
  );
}
