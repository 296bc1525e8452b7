/// <reference types="vite/client" />
import { loadAllFonts } from '#content/fonts/load';
import type { Benchmarks, BenchPage } from './Benchmarks';

declare global {
  var bench: BenchPage;
}

/**
 * Maps each path to a function that imports the file on demand. Listing calls all of them, while a
 * run needs only one.
 */
const files = import.meta.glob<Benchmarks>(['/src/**/*.bench.ts', '!/src/**/*.node.bench.ts'], {
  import: 'default',
});

globalThis.bench = {
  async list() {
    const found = Object.entries(files).map(async ([file, load]) =>
      Object.entries(await load()).map(([name, { aim, unit }]) => ({ file, name, aim, unit })),
    );
    return (await Promise.all(found)).flat();
  },

  async run(file, name) {
    // The fonts are loaded before the benchmark starts, so that their loading isn't part of the
    // measurement.
    const [benchmarks] = await Promise.all([files[file]!(), loadAllFonts()]);
    return benchmarks[name]!.run();
  },
};
