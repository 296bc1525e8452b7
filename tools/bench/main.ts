/*
 * Runs the benchmarks whose names contain one of the given words, first those in the browser, then
 * those in Node.js. Both sources yield pairs of a name and a benchmark, so the same code measures
 * and prints them. They run strictly one after another, and misses are collected so that one
 * failure doesn't keep the rest from running.
 */
import type { Browser, Route } from 'playwright-core';
import { BENCH_ENTRY } from '../client/build';
import { loadSources } from '../content/sources';
import { HEAP_ACCESS, PHONE } from '../shared/chromium';
import { withPage } from '../shared/page';
import type { Benchmark, Benchmarks, Figure } from './Benchmarks';

/** `npm run bench [names]`: runs the benchmarks in turn, and fails when one misses its aim by more than its noise. */
export async function main(words: string[]): Promise<void> {
  const wanted = (name: string) => words.length === 0 || words.some((word) => name.includes(word));
  const missed: string[] = [];
  const measure = async (name: string, benchmark: Benchmark) => {
    if (wanted(name) && !(await meetsAim(name, benchmark))) missed.push(name);
  };
  // Browser benchmarks are measured inside the callback because each run opens a new page in this
  // browser.
  await withPage(BENCH_ENTRY, HEAP_ACCESS, async (browser, url) => {
    for (const [name, benchmark] of await inBrowser(browser, url)) await measure(name, benchmark);
  });
  for (const [name, benchmark] of await inNode()) await measure(name, benchmark);
  if (missed.length) throw new Error(`Missed: ${missed.join(', ')}`);
}

async function meetsAim(name: string, { aim, unit = '', run }: Benchmark): Promise<boolean> {
  const result = await run();
  const { value, noise = 0, details = [] }: Figure = typeof result === 'number' ? { value: result } : result;
  const spread = noise ? ` ± ${rounded(noise)}` : '';
  console.log(`${name} ${rounded(value)}${spread}${unit && ` ${unit}`} (at most ${aim})`);
  for (const line of details) console.log(`  ${line}`);
  // The noise counts in the benchmark's favour: with an aim of 1, a value of 1.08 ± 0.1 passes, as
  // 0.98 is within the aim, while 1.08 ± 0.05 misses it.
  return value - noise <= aim;
}

/** Rounds to about three significant digits. */
function rounded(value: number): number {
  // Gives 1235 for 1234.6 and 0.0123 for 0.012345; from 100 on, whole digits are kept rather than
  // zeroed.
  return Math.abs(value) >= 100 ? Math.round(value) : Number(value.toPrecision(3));
}

/** Each benchmark runs in a new page, so that they don't affect each other. */
async function inBrowser(browser: Browser, url: string): Promise<[string, Benchmark][]> {
  const open = async () => {
    const page = await browser.newPage({ viewport: PHONE });
    // The route must be in place before the page is opened, or the document would arrive without
    // the isolation headers.
    await page.route(url, isolate);
    await page.goto(url);
    await page.waitForFunction(() => 'bench' in globalThis);
    return page;
  };
  const page = await open();
  const list = await page.evaluate(() => bench.list());
  await page.close();
  // A function can't be passed from the page to Node.js, so the page lists only plain data, and
  // each benchmark gets a run that calls it by file and name.
  return list.map(({ file, name, aim, unit }) => {
    const run = async () => {
      const page = await open();
      const figure = await page.evaluate(([file, name]) => bench.run(file, name), [file, name] as const);
      await page.close();
      return figure;
    };
    return [name, { aim, unit, run }];
  });
}

/** Serves the page cross-origin isolated, which the browser requires for high-resolution timers. */
async function isolate(route: Route): Promise<void> {
  const response = await route.fetch();
  const headers = {
    ...response.headers(),
    'cross-origin-opener-policy': 'same-origin',
    'cross-origin-embedder-policy': 'require-corp',
  };
  await route.fulfill({ response, headers });
}

async function inNode(): Promise<[string, Benchmark][]> {
  const refuse = (problem: string) => {
    throw new Error(problem);
  };
  const folders = ['src', 'server', 'tools'].map((folder) =>
    loadSources<{ default: Benchmarks }>(folder, '.node.bench.ts', refuse),
  );
  // Only the modules load in parallel; their benchmarks wait until main runs them.
  return (await Promise.all(folders)).flat().flatMap(({ module }) => Object.entries(module.default));
}
