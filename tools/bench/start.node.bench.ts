import { readdirSync, readFileSync, statSync } from 'node:fs';
import { buildClient } from '../client/build';
import { launchChromium } from '../shared/chromium';
import { serveGame } from '../start/serve';
import type { Benchmarks } from './Benchmarks';

interface Start {
  requests: number;
  kilobytes: number;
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
      return {
        requests: entries.length,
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

/** The scripts that the page names itself: what a host must have before anything runs. */
function firstScripts(): number {
  const html = readFileSync('dist/client/index.html', 'utf8');
  const assets = readdirSync('dist/client/assets').filter(
    (file) => file.endsWith('.js') && html.includes(file),
  );
  return assets.reduce((sum, file) => sum + statSync(`dist/client/assets/${file}`).size, 0) / 1000;
}

export default {
  'start-up requests': { aim: 40, run: async () => (await startUp()).requests },
  'start-up size': { aim: 6000, unit: 'kB', run: async () => (await startUp()).kilobytes },
  'start-up time': { aim: 3, unit: 's', run: async () => (await startUp()).seconds },
  'first script': {
    aim: 2000,
    unit: 'kB',
    run: async () => {
      await startUp();
      return firstScripts();
    },
  },
} satisfies Benchmarks;
