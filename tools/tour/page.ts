/// <reference types="vite/client" />
import { loadAllFonts } from '#content/fonts/load';
import { gameConfig } from '#core/gameConfig';
import { useHost } from '#engine';
import { drawing } from '#engine/display/drawing';
import { silentAudio } from '#engine/host/silentAudio';
import { useSeed } from '#testing/useSeed';
import { drawFrame } from './drawFrame';
import { findFaults, watchForFaults } from './faults';
import { loadImage } from './loadImage';
import type { TourLanguage, TourPage, TourStops } from './stops';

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

  async show({ file, name }, language) {
    const [stops] = await Promise.all([files[file]!(), loadAllFonts()]);
    gameConfig.default_language = language;
    useSeed(1);
    watchForFaults();
    await stops[name]!(language);
  },

  async capture() {
    return { png: await drawFrame(), faults: findFaults() };
  },
};

const query = new URLSearchParams(location.search);
if (query.has('tour')) {
  // Opened by hand with `?tour=name&language=en`: the stop keeps running and can be played with.
  const stop = (await tour.stops()).find(({ name }) => name === query.get('tour'));
  if (stop) await tour.show(stop, (query.get('language') ?? 'cn') as TourLanguage);
} else {
  // Only the stop advances the clock, nothing is drawn before the screenshot, and no stop sees what another has stored.
  useHost({ nextFrame: undefined, audio: silentAudio, loadImage });
  drawing.everyFrame = false;
  localStorage.clear();
}
