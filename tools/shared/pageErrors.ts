import type { Page } from 'playwright-core';

/** Collects a page's uncaught errors and console errors into `errors`. */
export function noteErrors(page: Page, errors: string[]): void {
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(message.text());
  });
}
