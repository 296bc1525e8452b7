/*
 * Leads to the question shown when a puppy's growth would cost a named dog, and leaves it open.
 */
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { PetBreedInfoView } from '../cards/puppy/PetBreedInfoView';

export default {
  /** A puppy is about to outgrow dogs that all have names. */
  'yard/namedDogs': async () => {
    // Four named dogs fill the kind, so there is no unnamed one to sell without asking.
    const named = Array.from({ length: 4 }, () => ({ type: '1001', evaluate: 5, is_dear: 1 as const }));
    const game = await tourYard([...named, { type: '1001', upgrade_times: 4 }], { dogfood_cnt: 50 });
    await game.advance(1000);
    tap(yardHub().puppies.beds[0]!.boxPuppy);
    tap((await game.opened(PetBreedInfoView)).btnOdds);
    await game.advance(1000);
  },
} satisfies TourStops;
