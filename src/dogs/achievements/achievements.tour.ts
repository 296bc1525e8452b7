/*
 * Opens the goals view as one named tour stop, from a yard seeded with counts for three goals, one
 * of them claimed, and then lets 600 of game time pass.
 */
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { PetBreedAchieveView } from './PetBreedAchieveView';

export default {
  'yard/goals': async () => {
    const game = await tourYard(undefined, {
      breed_goals: { counts: { 101: 1, 102: 1, 104: 1 }, claimed: [102] },
    });
    tap(yardHub().boxSundoggroup);
    await game.opened(PetBreedAchieveView);
    await game.advance(600);
  },
} satisfies TourStops;
