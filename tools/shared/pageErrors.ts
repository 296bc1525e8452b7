import type { Page } from 'playwright-core';

/** Collects a page's uncaught errors and console errors into `errors`. */
export function noteErrors(page: Page, errors: string[]): void {
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (message) => {
    if (message.type() !== 'error') return;
    // The browser's own message about a failed request doesn't name the file.
    const text = message.text();
    errors.push(text.startsWith('Failed to load resource') ? `${text}: ${message.location().url}` : text);
  });
}
