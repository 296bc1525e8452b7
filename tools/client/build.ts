import { mkdirSync, mkdtempSync } from 'node:fs';
import { build } from 'vite';
import { serverInPage } from '../tour/node/plugin';
import { checkFirstScript, checkSyntax } from './bundleChecks';

/** The page's entry script; tools substitute their own. */
export const GAME_ENTRY = '/src/main.ts';
export const TOUR_ENTRY = '/tools/tour/page.ts';
export const BENCH_ENTRY = '/tools/bench/page.ts';
export const PAGES_ENTRY = '/tools/bench/pages/page.ts';

/** Bundles the client into dist/client. */
export async function buildClient(): Promise<void> {
  await build({ logLevel: 'warn', plugins: [checkFirstScript, checkSyntax] });
}

/** Bundles the page with a different entry script into a new folder, and returns that folder. */
export async function buildPage(entry: string): Promise<string> {
  mkdirSync('dist/pages', { recursive: true });
  const outDir = mkdtempSync('dist/pages/');
  const handler = (html: string) => html.replace(GAME_ENTRY, entry);
  await build({
    logLevel: 'warn',
    // The tour reports stack traces, and is rebuilt for every look at a page.
    build: {
      outDir,
      minify: ![TOUR_ENTRY, PAGES_ENTRY].includes(entry),
      chunkSizeWarningLimit: Number.POSITIVE_INFINITY,
    },
    plugins: [serverInPage, { name: 'entry', transformIndexHtml: { order: 'pre', handler } }],
  });
  return outDir;
}
