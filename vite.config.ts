import { defineConfig } from 'vite';

export default defineConfig({
  base: './',
  // The output of the content build is served beside the page, not copied into the bundle.
  publicDir: false,
  build: {
    outDir: 'dist/client',
    // Without the parts that iOS 15 lacks: see tools/client/bundleChecks.ts.
    target: 'es2022',
    rolldownOptions: {
      // Lets the physics follow the board into the second script, although `#engine` re-exports it.
      treeshake: { moduleSideEffects: [{ test: /\/src\/engine\/physics\//, sideEffects: false }] },
    },
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 4000,
  },
});
