/// <reference types="vite/client" />
import { loadAllFonts } from '#content/fonts/load';
import { loader } from '#engine';
import type { TourPage, TourStops } from './stops';

declare global {
  var tour: TourPage;
}

const files = import.meta.glob<TourStops>('/src/**/*.tour.ts', { import: 'default' });

globalThis.tour = {
  async stops() {
    const found = Object.entries(files).map(async ([file, load]) =>
      Object.keys(await load()).map((name) => ({ file, name })),
    );
    return (await Promise.all(found)).flat();
  },

  async show(file, name) {
    const [stops] = await Promise.all([files[file]!(), loadAllFonts()]);
    await stops[name]!();
    await loadsEnded();
  },
};

/** Ends once a few frames have passed in which nothing was loading. */
async function loadsEnded(): Promise<void> {
  for (let quiet = 0; quiet < 4; quiet = loader.loading === 0 ? quiet + 1 : 0) {
    await new Promise((resolve) => requestAnimationFrame(resolve));
  }
}

// Opened by hand with `?tour=name`, the page shows that stop at once.
const asked = new URLSearchParams(location.search).get('tour');
if (asked) {
  const stop = (await tour.stops()).find(({ name }) => name === asked);
  if (stop) await tour.show(stop.file, stop.name);
}
