/*
 * Brings up each of the two choosing pages in a yard, ready to be looked at.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { TourStops } from '#tools/tour/stops';
import { tourYard } from '#tools/tour/tourYard';
import { ChooseNewPetView } from './ChooseNewPetView';
import { UsePetTicketView } from './UsePetTicketView';

export default {
  'dogShop/newBreed': async () => {
    const game = await tourYard();
    // Of six kinds the one at index 3 is centred, so the page rests on 1008.
    notify('SHOW_CHOOSE_NEW_PET_VIEW', { selectDogList: [1005, 1006, 1007, 1008, 1009, 1010] });
    await game.opened(ChooseNewPetView);
  },
  'dogShop/ticket': async () => {
    // No notification is needed, since entering the yard loads the tickets.
    const game = await tourYard(undefined, { bag: { [T.CHOOSE_PET_TICKET_SSS]: 1 } });
    await game.opened(UsePetTicketView);
  },
} satisfies TourStops;
