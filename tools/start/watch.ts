import { watch } from 'node:fs';
import { type Connect, createServer } from 'vite';
import { LOOPBACK } from '#server/onlyLocal';
import { GAME_ENTRY, TOUR_ENTRY } from '../client/build';
import { CDN } from '../content/cdn';
import { buildInSubprocess } from '../content/subprocess';
import { serverInPage } from '../tour/node/plugin';
import { freePort } from './port';

export interface Sources {
  middlewares: Connect.Server;
  /** Runs the work whenever configuration tables have changed. */
  onTables(work: () => Promise<void>): void;
}

/** Serves the client from its sources, reloading when code, pages or images change. */
export async function serveSources(): Promise<Sources> {
  const vite = await createServer({
    appType: 'mpa',
    logLevel: 'warn',
    // The game's WebSocket uses the game's port, so hot reloading needs another.
    server: { middlewareMode: true, hmr: { host: LOOPBACK, port: await freePort(24_678) } },
    plugins: [serverInPage, { name: 'tour', transformIndexHtml: { order: 'pre', handler: tourEntry } }],
  });
  for (const folder of ['src', 'content']) onChange(folder, () => buildInSubprocess());
  onChange(CDN, async () => vite.ws.send({ type: 'full-reload' }));
  return { middlewares: vite.middlewares, onTables: (work) => onChange(`${CDN}/confs`, work) };
}

/** `/?tour=name` shows one stop of the tour. */
function tourEntry(html: string, { originalUrl }: { originalUrl?: string }): string {
  return originalUrl?.includes('?tour=') ? html.replace(GAME_ENTRY, TOUR_ENTRY) : html;
}

/** Runs `work` after changes in a folder, debounced and never concurrently. */
function onChange(folder: string, work: () => Promise<void>): void {
  let timer: NodeJS.Timeout | undefined;
  let running = Promise.resolve();
  watch(folder, { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      running = running.then(work).catch((error) => console.warn(error));
    }, 50);
  });
}
