/*
 * Provides two stops of the tour: the page over a neighbour's home, and the same page with its
 * window of followed players open.
 */
import { tap } from '#engine/input/testing';
import { getMediator } from '#scene/VexaMediator';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { tourToHome } from '#tools/tour/tourHome';
import type { HomeVisitorViewMediator } from './HomeVisitorViewMediator';

/**
 * The visited neighbour isn't among the seven followed ones, so the owner's box keeps its follow
 * button.
 */
async function visit(): Promise<TourGame> {
  const game = await tourGame({ star: 60, follows: [3, 12, 25, 33, 41, 50, 58].map((n) => `neighbour${n}`) });
  await tourToHome(game, 'neighbour20');
  return game;
}

export default {
  'home/visitor': visit,

  'home/visitor/following': async () => {
    const game = await visit();
    tap(getMediator<HomeVisitorViewMediator>('HomeVisitorViewMediator')!.view.btnAttention);
    await game.advance(1000);
  },
} satisfies TourStops;
