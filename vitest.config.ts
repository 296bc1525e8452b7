import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,server,tools,content}/**/*.test.ts'],
    setupFiles: ['src/engine/host/headless.setup.ts'],
    pool: 'threads',
    isolate: true,
  },
});
