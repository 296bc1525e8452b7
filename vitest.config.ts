import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,server,tools,content}/**/*.test.ts'],
    globalSetup: ['tools/content/vitest.setup.ts'],
    setupFiles: ['src/engine/host/headless.setup.ts'],
    // A busy machine is no reason to fail.
    testTimeout: 30_000,
    pool: 'threads',
    isolate: true,
    // Keeps the transformed modules between runs: most of a run's time went there.
    experimental: { fsModuleCache: true },
  },
});
