import { expect, test } from 'vitest';
import { browserJourneys } from './game';

const openGame = browserJourneys();

test('the game starts in a browser without an error', async () => {
  const { page, errors } = await openGame();
  await page.waitForSelector('canvas');
  expect(errors).toEqual([]);
});
