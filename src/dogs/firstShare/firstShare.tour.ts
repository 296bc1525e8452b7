/*
 * Opens the first-share page in each of its three states for the tour, starting from a yard whose
 * server state is already `offered` or `shared`.
 */
import type { TourStops } from '#tools/tour/stops';
import { tourYard } from '#tools/tour/tourYard';
import { PetBreedFirstShareView } from './PetBreedFirstShareView';

async function enterAt(stage: 'offered' | 'shared') {
  const game = await tourYard(undefined, { first_share: { stage, type: '1005', evaluate: 6 } });
  return { game, view: await game.opened(PetBreedFirstShareView) };
}

export default {
  'yard/firstShare/offer': () => enterAt('offered'),
  'yard/firstShare/dog': () => enterAt('shared'),
  'yard/firstShare/confirm': async () => {
    // The question has no server state of its own, so it is opened by hand.
    const { game, view } = await enterAt('offered');
    view.showBoxTip();
    await game.advance(500);
  },
} satisfies TourStops;
