import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['e2e/**/*.test.ts'],
    globalSetup: ['e2e/setup.ts'],
    testTimeout: 30_000,
    // One page draws at a time: software WebGL is slow when it shares the processor.
    fileParallelism: false,
  },
});
