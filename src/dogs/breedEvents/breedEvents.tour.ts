/*
 * Brings the pages of the breed events up for a tour: the super breed at level 3, the announcement
 * of the final breed, and the final breed's own page. The last has to dismiss the announcement
 * before it can tap the event's button in the yard.
 */
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { PetFinalBreedTipsView } from './final/PetFinalBreedTipsView';
import { PetFinalBreedView } from './final/PetFinalBreedView';
import { PetSuperBreedView } from './super/PetSuperBreedView';

const STATE = { star: 170, dogfood_cnt: 1500 };
const CHAMPIONS = ['1005', '1009', '1010'].map((type, i) => ({ type, evaluate: i ? 9 : 10 }));

export default {
  'breed-events/super': async () => {
    const game = await tourYard(
      [7, 6].map((evaluate) => ({ type: '1002', evaluate })),
      STATE,
    );
    // Changed before the tap, because the button queries the event anew and the page shows that
    // reply.
    game.player.breed_events[0]!.cur_level = 3;
    tap(yardHub().boxSupperBreed);
    await game.opened(PetSuperBreedView);
    // Lets the chances finish their roll of one second.
    await game.advance(1200);
  },

  'breed-events/unlocked': async () => (await tourYard(CHAMPIONS, STATE)).opened(PetFinalBreedTipsView),

  'breed-events/final': async () => {
    const game = await tourYard(CHAMPIONS, STATE);
    tap((await game.opened(PetFinalBreedTipsView)).btnDone);
    await game.advance(500);
    tap(yardHub().boxFinalBreed);
    await game.opened(PetFinalBreedView);
    await game.advance(1200);
  },
} satisfies TourStops;
