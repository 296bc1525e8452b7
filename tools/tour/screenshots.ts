import { rm, writeFile } from 'node:fs/promises';
import type { Browser, Page } from 'playwright-core';
import { PHONE } from '../shared/chromium';
import { noteErrors } from '../shared/pageErrors';
import type { TourLanguage, TourStop } from './stops';

export const FOLDER = 'dist/tour';

export interface Screen {
  width: number;
  height: number;
}

/** A common phone, a small one and a tablet. */
export const SCREENS: readonly Screen[] = [PHONE, { width: 360, height: 640 }, { width: 768, height: 1024 }];

/** One stop in one language. */
export interface Visit {
  stop: TourStop;
  language: TourLanguage;
  errors: string[];
}

/** Only for a page that hangs: a stop's own waits give up in simulated time, and a busy machine must not fail it. */
const TIMEOUT_MS = 180_000;

export function screenshotPath(name: string, language: TourLanguage, screen: Screen): string {
  const size = screen === PHONE ? '' : `-${screen.width}x${screen.height}`;
  return `${FOLDER}/${name.replaceAll('/', '-')}${size}.${language}.png`;
}

/** One browser page that visits stop after stop. It is reloaded for each, and keeps its cached files and code. */
export class Camera {
  private readonly errors: string[] = [];

  private constructor(
    private readonly page: Page,
    private readonly url: string,
  ) {
    noteErrors(page, this.errors);
    page.setDefaultTimeout(TIMEOUT_MS);
  }

  static async open(browser: Browser, url: string): Promise<Camera> {
    return new Camera(await browser.newPage({ viewport: PHONE, deviceScaleFactor: 2, hasTouch: true }), url);
  }

  async listStops(): Promise<TourStop[]> {
    await this.reload();
    return this.page.evaluate(() => tour.stops());
  }

  /** Saves a screenshot for each screen, also of a stop that fails, and returns the errors. */
  async visit(stop: TourStop, language: TourLanguage, screens: readonly Screen[]): Promise<string[]> {
    const note = (error: Error) => this.errors.push(error.message.replace('page.evaluate: ', ''));
    if (this.page.isClosed()) throw new Error('The browser has closed.');
    await this.show(stop, language).catch(note);
    for (const screen of screens) {
      await withTimeout(this.capture(screen, screenshotPath(stop.name, language, screen))).catch(note);
    }
    return [...new Set(this.errors)];
  }

  private async show(stop: TourStop, language: TourLanguage): Promise<void> {
    await this.reload();
    await withTimeout(this.page.evaluate((args) => tour.show(...args), [stop, language] as const));
  }

  private async reload(): Promise<void> {
    this.errors.length = 0;
    await this.resize(PHONE);
    await this.page.goto(this.url, { waitUntil: 'commit' });
    // Downloads that the reload cut off are no fault of the next stop.
    this.errors.length = 0;
    await this.page.waitForFunction(() => 'tour' in globalThis, null, { polling: 10 });
  }

  private async resize(screen: Screen): Promise<void> {
    if (this.page.viewportSize()?.width === screen.width) return;
    await this.page.setViewportSize(screen);
    // The window's resize event is dispatched before the next animation frame.
    await this.page.evaluate(() => new Promise(requestAnimationFrame));
  }

  private async capture(screen: Screen, path: string): Promise<void> {
    // A failed capture must not leave the last run's screenshot in its place.
    await rm(path, { force: true });
    await this.resize(screen);
    const { png, faults } = await this.page.evaluate(() => tour.capture());
    this.errors.push(...faults);
    await writeFile(path, png.slice(png.indexOf(',') + 1), 'base64');
  }
}

function withTimeout<T>(work: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    setTimeout(reject, TIMEOUT_MS, new Error(`The stop did not end within ${TIMEOUT_MS / 1000} s.`)).unref();
    work.then(resolve, reject);
  });
}
