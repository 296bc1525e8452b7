import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, inject } from 'vitest';
import { launchChromium } from '#tools/shared/chromium';

export interface OpenGame {
  page: Page;
  /** What the page reported as errors so far. */
  errors: string[];
}

/** Gives a file of journeys its browser, and a function that opens the game in a fresh one-player window. */
export function browserJourneys(): () => Promise<OpenGame> {
  let browser: Browser;
  beforeAll(async () => {
    browser = await launchChromium();
  });
  afterAll(() => browser?.close());

  return async () => {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
    const page = await context.newPage();
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(message.text());
    });
    await page.goto(inject('gameUrl'));
    return { page, errors };
  };
}
