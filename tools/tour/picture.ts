import type { Browser } from 'playwright-core';
import { PHONE } from '../shared/chromium';
import { noteErrors } from '../shared/pageErrors';
import type { TourStop } from './stops';

export interface Screen {
  width: number;
  height: number;
  /** Device pixels per page pixel, as on the devices of this size. */
  scale: number;
}

/** A small phone, a common one, a tablet. */
export const SCREENS: readonly Screen[] = [
  { width: 360, height: 640, scale: 2 },
  { ...PHONE, scale: 2 },
  { width: 768, height: 1024, scale: 1 },
];

export interface Shot extends TourStop {
  screen: Screen;
  errors: string[];
}

/** Lets pictures that load and animations that open come to rest. */
const SETTLE_MS = 400;
const TIMEOUT_MS = 30_000;

export function pictureName(name: string, { width, height }: Screen): string {
  return `${name.replaceAll('/', '-')}-${width}x${height}.png`;
}

/** Shows one stop in a fresh page and takes its picture; what the page logs as an error goes to `shot.errors`. */
export async function takePicture(browser: Browser, url: string, shot: Shot, folder: string): Promise<void> {
  const { file, name, screen, errors } = shot;
  const context = await browser.newContext({
    viewport: { width: screen.width, height: screen.height },
    deviceScaleFactor: screen.scale,
    hasTouch: true,
  });
  context.setDefaultTimeout(TIMEOUT_MS);
  const page = await context.newPage();
  noteErrors(page, errors);
  try {
    await page.goto(url);
    await page.waitForFunction(() => 'tour' in globalThis);
    await page.evaluate(([file, name]) => tour.show(file, name), [file, name] as const);
    await page.waitForTimeout(SETTLE_MS);
    await page.screenshot({ path: `${folder}/${pictureName(name, screen)}` });
  } catch (error) {
    errors.push((error as Error).message);
  } finally {
    await context.close();
  }
}
