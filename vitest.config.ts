import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const pixiInOneFile = fileURLToPath(new URL('node_modules/pixi.js/dist/pixi.mjs', import.meta.url));

export default defineConfig({
  // Each test file starts with an engine of its own, and one large file loads faster than 750 small ones.
  resolve: { alias: [{ find: /^pixi\.js(\/.*)?$/, replacement: pixiInOneFile }] },
  test: {
    include: ['{src,server,tools,content}/**/*.test.ts'],
    globalSetup: ['tools/content/vitest.setup.ts'],
    setupFiles: [
      'tools/test/fresh.setup.ts',
      'src/engine/host/headless.setup.ts',
      'server/failures.setup.ts',
    ],
    // A busy machine is no reason to fail: some tests compute for half a minute there.
    testTimeout: 600_000,
    hookTimeout: 600_000,
    pool: 'threads',
    // Workers are reused; the first setup file gives each test file new module instances.
    isolate: false,
    silent: 'passed-only',
    // Keeps the transformed modules between runs: most of a run's time went there.
    experimental: { fsModuleCache: true },
  },
});
