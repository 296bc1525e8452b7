/*
 * Opens the built game while chosen downloads fail or return text that isn't valid in their
 * format, and checks that the player can still go on. The routes are set up in the callback given
 * to openGame, which runs before the page loads, so they catch its first requests too.
 */
import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { browserJourneys, SIGN_IN } from './game';

const openGame = browserJourneys();
const abort = (route: Route) => route.abort();
const garble = (route: Route) => route.fulfill({ contentType: 'text/javascript', body: '}{' });

test.each([
  ['missing', abort],
  ['garbled', garble],
])('a %s main script leaves the cover and a retry button', async (_, breakDownload) => {
  // With times set to 1, just the first request for the main script fails. The one that follows
  // the tap on the retry button gets the real file.
  const { page } = await openGame((page) => page.route('**/assets/index-*.js', breakDownload, { times: 1 }));
  // A picture that failed to load would have a natural width of 0.
  expect(await page.locator('#cover img').evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(
    720,
  );
  await page.getByRole('button').click();
  await page.locator('#cover').waitFor({ state: 'detached' });
  await page.close();
});

test('the game starts with garbled fonts, without an uncaught error', async () => {
  const uncaught: Error[] = [];
  const { page } = await openGame((page) =>
    page.on('pageerror', (error) => uncaught.push(error)).route('**/*.woff2', garble),
  );
  await page.locator('#cover').waitFor({ state: 'detached' });
  expect(uncaught).toEqual([]);
  await page.close();
});

test('a player signs in although the images of the login page are missing', async () => {
  const { page, errors, shows, tapUntil } = await openGame(async (page) => {
    // In Chinese, this used to leave a destroyed texture in a batch.
    await page.addInitScript("localStorage.LANGUAGE = '0'");
    await page.route(/login[^/]*(png|atlas)/, abort);
  });
  await tapUntil([SIGN_IN], () => shows('btnSkip'));
  expect(errors.filter((error) => error.includes('TypeError'))).toEqual([]);
  await page.close();
});
