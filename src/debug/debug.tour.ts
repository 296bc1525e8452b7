/*
 * Gives the tour two stops, each on a scene of its own: the test panel, and the log overlay with
 * three entries. Time is advanced after opening, so that the views can settle.
 */
import { debugMode } from '#log/debugMode';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import { ShowDebugPanel } from './ShowDebugPanel';
import { showWizardView } from './WizardView';

/**
 * Spans several lines, which shows how entries of unequal height stack.
 */
const STACK = `TypeError: Cannot read properties of undefined (reading 'coat')
    at DogView.draw (assets/index-3f2a.js:812:17)
    at List.render (assets/index-3f2a.js:97:5)`;

async function commands(): Promise<void> {
  await tourScene();
  showWizardView();
  await advance(1000);
}

export default {
  'debug/commands': commands,
  'debug/log': async () => {
    await tourScene();
    debugMode.IS_DEBUG = true;
    for (const text of [STACK, 'a report failed: status 503', STACK]) ShowDebugPanel(text);
    await advance(500);
  },
} satisfies TourStops;
