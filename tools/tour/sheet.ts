import { writeFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Browser } from 'playwright-core';
import { pictureName, SCREENS } from './picture';
import type { TourStop } from './stops';

const STYLE = `
  body { margin: 16px; font: 13px sans-serif; background: #2b2b33; color: #eee;
         display: flex; flex-wrap: wrap; gap: 20px; width: 1800px; }
  figure { margin: 0; } div { display: flex; gap: 4px; align-items: flex-start; }
  figcaption { margin-bottom: 4px; } img { height: 320px; background: #555; }`;

/** Lays all pictures out in one, by stop: as `<file>.png`, and as a page to scroll through. */
export async function makeContactSheet(browser: Browser, stops: TourStop[], file: string): Promise<void> {
  const figures = stops.map(({ name }) => {
    const images = SCREENS.map((screen) => `<img src="${encodeURIComponent(pictureName(name, screen))}">`);
    return `<figure><figcaption>${name}</figcaption><div>${images.join('')}</div></figure>`;
  });
  const html = `${file}.html`;
  await writeFile(html, `<!doctype html><meta charset="utf-8"><style>${STYLE}</style>${figures.join('\n')}`);
  const page = await browser.newPage({ viewport: { width: 1840, height: 100 } });
  await page.goto(pathToFileURL(resolve(html)).href);
  await page.screenshot({ path: `${file}.png`, fullPage: true });
  await page.close();
}
