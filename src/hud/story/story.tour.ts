/*
 * Makes one tour stop for each of the story's six pages. Every stop starts the story afresh and
 * turns pages until it reaches its own, so stops don't depend on each other.
 */
import { notify } from '#core/GameFacade';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { NovicePlotView } from './NovicePlotView';

/**
 * Must outlast a page's timeline, because `next` does nothing while one is playing.
 */
const ANIMATION_MS = 2400;

const page = (number: number) => async () => {
  await tourScene();
  const view = await showPage(NovicePlotView);
  notify('START_PLOT');
  await advance(ANIMATION_MS);
  for (let turned = 1; turned < number; turned++) {
    view.next();
    await advance(ANIMATION_MS);
  }
};

export default Object.fromEntries(
  [1, 2, 3, 4, 5, 6].map((number) => [`tutorial/story/${number}`, page(number)]),
) satisfies TourStops;
