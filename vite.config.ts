import { defineConfig } from 'vite';

export default defineConfig({
  base: './',
  // What the content build writes is served beside the page, never copied into the bundle.
  publicDir: false,
  build: {
    outDir: 'dist/client',
    target: 'es2022',
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 4000,
  },
});
