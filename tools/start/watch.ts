import { existsSync, watch } from 'node:fs';
import type { Server } from 'node:http';
import { createServer, type ViteDevServer } from 'vite';
import { GAME_ENTRY, TOUR_ENTRY } from '../client/build';
import { buildAfresh } from '../content/afresh';
import { CDN } from '../content/build';

/** Serves the client from its sources: changed code, pages and pictures are on show a moment later. */
export async function serveSources(http: Server): Promise<ViteDevServer> {
  const vite = await createServer({
    appType: 'mpa',
    logLevel: 'warn',
    server: { middlewareMode: true, hmr: { server: http } },
    plugins: [{ name: 'tour', transformIndexHtml: { order: 'pre', handler: tourEntry } }],
  });
  for (const folder of ['src', 'content']) onChange(folder, () => buildAfresh());
  onChange(CDN, async () => vite.ws.send({ type: 'full-reload' }));
  return vite;
}

/** `/?tour=name` shows one stop of the tour. */
function tourEntry(html: string, { originalUrl }: { originalUrl?: string }): string {
  return originalUrl?.includes('?tour=') ? html.replace(GAME_ENTRY, TOUR_ENTRY) : html;
}

/** Runs the work after changes have paused, never twice at a time. */
function onChange(folder: string, work: () => Promise<void>): void {
  if (!existsSync(folder)) return;
  let timer: NodeJS.Timeout | undefined;
  let running = Promise.resolve();
  watch(folder, { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      running = running.then(work);
    }, 50);
  });
}
