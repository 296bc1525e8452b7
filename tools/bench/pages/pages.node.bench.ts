import { rm } from 'node:fs/promises';
import { buildPage, PAGES_ENTRY } from '../../client/build';
import { HEAP_ACCESS, preferHeadlessShell } from '../../shared/chromium';
import { progress } from '../../shared/progress';
import { serveGame } from '../../start/serve';
import type { TourStop } from '../../tour/stops';
import type { Benchmarks, Figure } from '../Benchmarks';
import { OPENINGS, SLOWDOWN } from './PagesPage';
import { share, Visitor } from './Visitor';

const AIM_MS = 100;
/** Less than the smallest page would leave behind if it leaked. */
const AIM_KB = 20;
/** Other processes and caches that fill only ever add to a figure, so one that misses its aim is measured again. */
const ATTEMPTS = 5;
/** Without these, the heap grows for hundreds of openings with compiled code. */
const STEADY_HEAP =
  '--js-flags=--expose-gc --no-opt --no-maglev --no-sparkplug --no-lazy-feedback-allocation --no-flush-bytecode';

/** Figures by the name of a page. */
type Figures = Map<string, number>;

interface Results {
  times: Figures;
  heaps: Figures;
  objects: Figures;
}

let measured: Promise<Results> | undefined;
const results = (): Promise<Results> => {
  measured ??= measure();
  return measured;
};

async function measure(): Promise<Results> {
  preferHeadlessShell();
  const client = await buildPage(PAGES_ENTRY);
  const server = await serveGame({ port: 0, client });
  try {
    const { times, openers } = await progress('Opening every page', () =>
      Visitor.team(server.url, [], timePages),
    );
    const leaks = await progress('Reopening every page', () =>
      Visitor.team(server.url, [...HEAP_ACCESS, STEADY_HEAP], (team) => findLeaks(team, openers)),
    );
    return { times, ...leaks };
  } finally {
    await server.close();
    await rm(client, { recursive: true });
  }
}

/**
 * Times the first opening of each page at each stop (see `timeOpenings`), and notes a stop that opens it. The CPU is
 * throttled by calculation: the browser's own throttling pauses the thread in proportion to wall time, so it would also
 * multiply the waits for the software graphics card.
 */
async function timePages(team: Visitor[]): Promise<{ times: Figures; openers: Map<string, TourStop> }> {
  const times: Figures = new Map();
  const openers = new Map<string, TourStop>();
  let stops = (await team[0]!.listStops()).filter(({ name }) => name.match(process.env.STOPS ?? ''));
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const slow = new Set<TourStop>();
    await share(team, stops, async (visitor, stop) => {
      for (const [page, ms] of await visitor.time(stop)) {
        if (keepLeast(times, `${page} at ${stop.name}`, ms * SLOWDOWN) > AIM_MS) slow.add(stop);
      }
      for (const page of await visitor.opened()) if (!openers.has(page)) openers.set(page, stop);
    });
    stops = [...slow];
  }
  return { times, openers };
}

async function findLeaks(team: Visitor[], openers: Map<string, TourStop>): Promise<Omit<Results, 'times'>> {
  const heaps: Figures = new Map();
  const objects: Figures = new Map();
  await share(team, [...openers], async (visitor, [page, stop]) => {
    await visitor.visit(stop);
    for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
      const left = await visitor.reopen(page);
      const kilobytes = keepLeast(heaps, page, left.heapBytes / 1000);
      // The scene behind the page lives on, so its own counts vary a little.
      const perOpening = Object.entries(left.objects).map(([kind, count]) =>
        keepLeast(objects, `${page}: ${kind}`, Math.floor(count / OPENINGS)),
      );
      if (kilobytes <= AIM_KB && Math.max(...perOpening) <= 0) return;
    }
  });
  return { heaps, objects };
}

function keepLeast(figures: Figures, name: string, value: number): number {
  const least = Math.min(value, figures.get(name) ?? value);
  figures.set(name, least);
  return least;
}

/** The highest figure, with the five highest as details. */
function worstOf(figures: Figures): Figure {
  const worst = [...figures].sort(([, a], [, b]) => b - a).slice(0, 5);
  const details = worst
    .filter(([, value]) => value > 0)
    .map(([name, value]) => `${value.toFixed(0)} ${name}`);
  return { value: worst[0]![1], details };
}

/** Every page of the tour. `STOPS=market npm run bench "every page"` limits it to the stops whose names match. */
export default {
  'first frame of every page, on a four times slower CPU': {
    aim: AIM_MS,
    unit: 'ms',
    run: async () => worstOf((await results()).times),
  },
  'heap after ten openings of every page': {
    aim: AIM_KB,
    unit: 'kB',
    run: async () => worstOf((await results()).heaps),
  },
  'nodes, textures, listeners and timers left by an opening of every page': {
    aim: 0,
    run: async () => worstOf((await results()).objects),
  },
} satisfies Benchmarks;
