import { build, type Plugin } from 'vite';

export const GAME_ENTRY = '/src/main.ts';
export const TOUR_ENTRY = '/tools/tour/page.ts';

/** Bundles the client into dist/client. */
export async function buildClient(): Promise<void> {
  await build({ logLevel: 'warn' });
}

/** Bundles the same page with the stops of the tour in place of the game's start. */
export async function buildTourClient(): Promise<void> {
  await build({ logLevel: 'warn', build: { outDir: 'dist/tour/client' }, plugins: [startWith(TOUR_ENTRY)] });
}

function startWith(entry: string): Plugin {
  return {
    name: 'entry',
    transformIndexHtml: { order: 'pre', handler: (html) => html.replace(GAME_ENTRY, entry) },
  };
}
