import { watch } from 'node:fs';
import { type Connect, createServer } from 'vite';
import { GAME_ENTRY, TOUR_ENTRY } from '../client/build';
import { CDN } from '../content/cdn';
import { buildInSubprocess } from '../content/subprocess';
import { freePort } from './port';

export interface Sources {
  middlewares: Connect.Server;
  /** Runs the work whenever configuration tables have changed. */
  onTables(work: () => Promise<void>): void;
}

/** Serves the client from its sources: changed code, pages and pictures are on show a moment later. */
export async function serveSources(): Promise<Sources> {
  const vite = await createServer({
    appType: 'mpa',
    logLevel: 'warn',
    // The game line has the game's port to itself, so news of changes go through another.
    server: { middlewareMode: true, hmr: { port: await freePort(24_678) } },
    plugins: [{ name: 'tour', transformIndexHtml: { order: 'pre', handler: tourEntry } }],
  });
  for (const folder of ['src', 'content']) onChange(folder, () => buildInSubprocess());
  onChange(CDN, async () => vite.ws.send({ type: 'full-reload' }));
  return { middlewares: vite.middlewares, onTables: (work) => onChange(`${CDN}/confs`, work) };
}

/** `/?tour=name` shows one stop of the tour. */
function tourEntry(html: string, { originalUrl }: { originalUrl?: string }): string {
  return originalUrl?.includes('?tour=') ? html.replace(GAME_ENTRY, TOUR_ENTRY) : html;
}

/** Runs the work after changes have paused, never twice at a time. */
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
