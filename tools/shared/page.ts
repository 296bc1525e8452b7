import { rm } from 'node:fs/promises';
import type { Browser } from 'playwright-core';
import { buildPage } from '../client/build';
import { buildContent } from '../content/build';
import { fail } from '../content/sources';
import { serveGame } from '../start/serve';
import { launchChromium } from './chromium';
import { progress } from './progress';

/** Builds the client with the given entry script, serves it with the game's server and content, and opens a browser. */
export async function withPage(
  entry: string,
  flags: string[],
  work: (browser: Browser, url: string) => Promise<void>,
): Promise<void> {
  await progress('Building the content', () => buildContent(fail));
  const client = await progress('Building the client', () => buildPage(entry));
  const server = await serveGame({ port: 0, client });
  try {
    const browser = await launchChromium(flags);
    await work(browser, server.url).finally(() => browser.close());
  } finally {
    await server.close();
    await rm(client, { recursive: true });
  }
}
