import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['e2e/**/*.test.ts'],
    // Software WebGL is slow on a busy machine.
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // Only one page renders at a time.
    fileParallelism: false,
  },
});
