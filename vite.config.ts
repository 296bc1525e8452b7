import { defineConfig } from 'vite';

export default defineConfig({
  base: './',
  // The output of the content build is served beside the page, not copied into the bundle.
  publicDir: false,
  build: {
    outDir: 'dist/client',
    // iOS 15 is the last system of the iPhone 6s and 7. Regular expressions aren't converted: write no look-behind.
    target: ['es2022', 'ios15.4'],
    rolldownOptions: {
      // Lets the physics follow the board into the second script, although `#engine` re-exports it.
      treeshake: { moduleSideEffects: [{ test: /\/src\/engine\/physics\//, sideEffects: false }] },
    },
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 4000,
  },
});
