import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { getMediator } from '#scene/VexaMediator';
import { openView } from '#scene/view/openView';
import { HomeZOrder } from '../scene/HomeZOrder';
import { PetTravelMediator } from './areaTravel/PetTravelMediator';
import { PetTravelView } from './areaTravel/PetTravelView';
import { PetSystemEnterView } from './page/PetSystemEnterView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows the pet with this id in the pet frame, which has just opened. */
    OPEN_NEW_PET_SYSTEM: string;
    CLOSE_NEW_PET_SYSTEM: void;
    /** Opens the area travel on the pet with this id. */
    OPEN_PET_TRAVEL_VIEW: string;
  }
}

const names = ['SHOW_PET_SYSTEM', 'OPEN_PET_TRAVEL_VIEW'] as const;

const layer = HomeZOrder.petPages;

/** Opens the pet pages and the area travel. */
export class PetTravelCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_pet_system(petId: string): void {
    openView(PetSystemEnterView, { layer, opened: () => notify('OPEN_NEW_PET_SYSTEM', petId) });
  }

  _do_open_pet_travel_view(petId: string): void {
    let travel: PetTravelMediator | null = null;
    openView(PetTravelView, {
      layer,
      opened() {
        travel = getMediator<PetTravelMediator>(PetTravelMediator.NAME);
        travel?.changeShowPet(petId);
      },
      // The player may have switched to the other pet.
      ended: (how) => how === 'closed' && notify('SHOW_PET_SYSTEM', travel?.showingPetId ?? petId),
    });
  }
}
