/*
 * Brings the game to each pet event page for the tour. Each stop enters a home, taps the bag's pet
 * or the event button, and waits for the page. The bags and the foster request in the player's
 * home are set up on the server through a callback, while the stealing stops visit a neighbour.
 */
import { tap } from '#engine/input/testing';
import { askToFoster } from '#server/home/events/foster';
import { sendRedBag } from '#server/home/events/redBags';
import type { TourStops } from '#tools/tour/stops';
import { tourHome, tourToHome } from '#tools/tour/tourHome';
import { homeControl } from '../controlBar/homeControl';
import { PET_EVENT_TYPE } from './enums';
import { PetEventView } from './page/PetEventView';
import { tapBagPet } from './testing';

const LAST_AREA = 1060101;

async function ownBag(kind: PET_EVENT_TYPE): Promise<void> {
  const game = await tourHome(LAST_AREA, {}, ({ server, player }) => {
    const sender = { server: server!, player: server!.state.player('neighbour12')! };
    for (const coins of [1500, 2400]) sendRedBag(sender, player, coins, kind);
  });
  tapBagPet();
  await game.opened(PetEventView);
}

/**
 * Sets up no bag itself, so it relies on this neighbour having one; otherwise there is no pet to
 * tap.
 */
async function othersBag() {
  const game = await tourHome(LAST_AREA);
  await tourToHome(game, 'neighbour30');
  tapBagPet();
  return { game, page: await game.opened(PetEventView) };
}

export default {
  'petEvents/foster': async () => {
    const game = await tourHome(LAST_AREA, {}, ({ server, player }) =>
      askToFoster({ server: server!, player }, server!.state.player('neighbour12')!),
    );
    tap(homeControl()!.view.btnPetEvent);
    tap((await game.opened(PetEventView)).doneBtn);
    await game.advance(1000);
  },

  'petEvents/redBag': () => ownBag(PET_EVENT_TYPE.PET_RED_BAG),
  'petEvents/returnGift': () => ownBag(PET_EVENT_TYPE.PET_RETURN_RED_BAG),
  'petEvents/steal': othersBag,

  'petEvents/steal/wheel': async () => {
    const { game, page } = await othersBag();
    // Above the highest odds of 0.9, so the try loses. The wait below outlasts the spin of 2500 ms
    // and ends on the result.
    game.server!.random.next = () => 0.99;
    tap(page.stealRedbagBtn);
    await game.advance(3200);
  },
} satisfies TourStops;
