import type { Browser, Page } from 'playwright-core';

/** Times are the thread's CPU time in microseconds, so other processes don't affect them. */
export interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  tts: number;
  tdur?: number;
}

const MARK = 'page thread';

/** Records what a page's main thread does during `work`. */
export async function trace(
  browser: Browser,
  page: Page,
  categories: string[],
  work: () => Promise<unknown>,
): Promise<TraceEvent[]> {
  await browser.startTracing(page, { categories: [...categories, 'blink.user_timing'] });
  await page.evaluate((name) => performance.mark(name), MARK);
  await work();
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] };
  const mark = traceEvents.find(({ name }) => name === MARK)!;
  return traceEvents.filter(({ pid, tid }) => pid === mark.pid && tid === mark.tid);
}

/** The CPU time in milliseconds of the page's longest task during `work`; no frame is drawn during a task. */
export async function longestTask(browser: Browser, page: Page, work: () => Promise<void>): Promise<number> {
  const events = await trace(browser, page, ['toplevel', 'devtools.timeline'], work);
  const tasks = events.filter(({ name }) => name.endsWith('RunTask'));
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
}
