import { buildClient } from '../client/build';
import { launchChromium } from '../shared/chromium';
import { serveGame } from '../start/serve';
import type { Benchmarks } from './Benchmarks';

interface Start {
  requests: number;
  kilobytes: number;
  /** Kilobytes, too. */
  scripts: number;
  seconds: number;
}

let measured: Promise<Start> | undefined;

/** Opens the built game once, until the network has nothing more to do. */
async function openGame(): Promise<Start> {
  await buildClient();
  const server = await serveGame({ port: 0, client: 'dist/client' });
  const browser = await launchChromium();
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.goto(server.url, { waitUntil: 'networkidle' });
    return await page.evaluate(() => {
      const entries = performance.getEntries().filter((entry) => entry instanceof PerformanceResourceTiming);
      const scripts = entries.filter(({ name }) => name.endsWith('.js'));
      return {
        requests: entries.length,
        scripts: scripts.reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0) / 1000,
        kilobytes: entries.reduce((sum, { transferSize }) => sum + transferSize, 0) / 1000,
        seconds: Math.max(...entries.map(({ responseEnd }) => responseEnd)) / 1000,
      };
    });
  } finally {
    await browser.close();
    await server.close();
  }
}

function startUp(): Promise<Start> {
  measured ??= openGame();
  return measured;
}

export default {
  'start-up requests': { aim: 40, run: async () => (await startUp()).requests },
  'start-up size': { aim: 6000, unit: 'kB', run: async () => (await startUp()).kilobytes },
  'start-up time': { aim: 3, unit: 's', run: async () => (await startUp()).seconds },
  // Mini-game hosts take no first package above 4,000 kB.
  'start-up scripts': { aim: 2000, unit: 'kB', run: async () => (await startUp()).scripts },
} satisfies Benchmarks;
