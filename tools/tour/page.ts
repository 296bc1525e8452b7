import { useHost } from '#engine';
import { drawing } from '#engine/display/drawing';
import { listStops, showStop, useManualClock } from './allStops';
import { drawFrame } from './drawFrame';
import { findFaults } from './faults';
import { loadImage } from './loadImage';
import type { TourLanguage, TourPage } from './stops';

declare global {
  var tour: TourPage;
}

globalThis.tour = {
  stops: listStops,
  show: showStop,
  capture: async () => ({ png: await drawFrame(), faults: findFaults() }),
};

const query = new URLSearchParams(location.search);
if (query.has('tour')) {
  // Opened by hand with `?tour=name&language=en`: the stop keeps running and can be played with.
  const stop = (await tour.stops()).find(({ name }) => name === query.get('tour'));
  if (stop) await tour.show(stop, (query.get('language') ?? 'cn') as TourLanguage);
} else {
  useManualClock();
  useHost({ loadImage });
  // Nothing is drawn before the screenshot.
  drawing.everyFrame = false;
}
