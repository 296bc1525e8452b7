/*
 * Stages four screens of the game for the tour, each from the same player record and the same
 * grown dogs. Each stop opens a game, home or yard, adds what its screen needs, then taps or waits
 * until the view has settled. The order of the awaits matters, because later steps look up views
 * that earlier ones opened.
 */
import { getRunningBoard, isBoardReady } from '#board/testing';
import { notify } from '#core/GameFacade';
import { Wardrobe } from '#dogs/clothes/Wardrobe';
import { PetBreedMatingView } from '#dogs/mating/PetBreedMatingView';
import { rowButton } from '#dogs/mating/testing';
import { tap } from '#engine/input/testing';
import { lookAt, mapPet } from '#home/pets/testing';
import { PetID } from '#player/records/homePet';
import { giveClothes } from '#server/dogs/clothes/wardrobe';
import { adoptPet } from '#server/home/pets/pets';
import type { PlayerState } from '#server/State';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { tourYard, yardHub } from '#tools/tour/tourYard';

/** A player on their fourth day. No entry is forced: the bars show what these stars have opened. */
const PLAYER: Partial<PlayerState> = {
  star: 164,
  coin: 248_650,
  diamond_cnt: 180,
  dogfood_cnt: 1320,
  strength: 27,
  levels: { main: 12, sub: 4, skipped: 0 },
};
/**
 * The list gives the ratings and the index gives the types: the third entry becomes type 1003 with
 * `evaluate` 6.
 */
const ADULTS = [7, 6, 6, 5, 4].map((evaluate, i) => ({ type: String(1001 + i), evaluate }));
const PUPPIES = [{ type: '1002' }, { type: '1003' }, { type: '1005' }];
const OUTFITS = [65104, 65205, 65403];

/** The main screens as a player sees them. The README's image is made from these stops. */
export default {
  'showcase/board': async () => {
    const game = await tourGame(PLAYER);
    giveDogs(game, ...ADULTS);
    // The board has to be ready before the first tap, since `getRunningBoard` is used without a
    // null check.
    await game.until(isBoardReady);
    for (let knife = 0; knife < 2; knife++) {
      tap(getRunningBoard()!);
      await game.advance(1800);
    }
  },

  'showcase/home': async () => {
    // The pet is adopted before REQ_GET_PET is sent, so the request can find it; `mapPet` below
    // relies on it being there.
    const game = await tourHome(1060302, PLAYER, (game) => {
      adoptPet(game.player, PetID.DEFAULT_DOG, 'Mochi');
      notify('REQ_GET_PET');
      giveDogs(game, ...ADULTS);
    });
    lookAt(mapPet()!);
    await game.advance(300);
  },

  'showcase/yard': async () => {
    const game = await tourYard([...ADULTS, ...PUPPIES], PLAYER);
    for (const id of OUTFITS) giveClothes({ server: game.server!, player: game.player }, id);
    // The clothes are handed out on the server's side, so the wardrobe reloads after the loop; a
    // reload before it would miss them.
    Wardrobe.getInstance().reloadWithDogs();
    await game.advance(1000);
  },

  'showcase/puppy': async () => {
    const game = await tourYard(ADULTS, PLAYER);
    tap(yardHub().puppies.beds[0]!.btnAdd);
    const view = await game.opened(PetBreedMatingView);
    // The first parent takes row 0 and the second row 1. The pause after each tap lets the view
    // catch up before the next.
    for (const [row, parent] of [view.pet01, view.pet02].entries()) {
      tap(parent);
      await game.advance(600);
      tap(rowButton(view, row));
      await game.advance(600);
    }
    tap(view.matingBtn);
    await game.advance(4000);
  },
} satisfies TourStops;
