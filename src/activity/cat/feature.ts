import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetID, PetInitStatus } from '#player/records/homePet';
import type { Feature } from '#scene/Feature';
import { ExchangeCatCommand } from './ExchangeCatCommand';

/** The cat that moves into the home for some fish. */
export const cat: Feature = {
  commands: [ExchangeCatCommand],
  registerHooks() {
    listen(cat, { UPDATE_VIEW_DATA: findCat });
  },
};

/** The cat comes to the home when its entry opens. */
function findCat(): void {
  const { views, pets } = PlayerProxy.getCurPlayerProxy();
  const status = pets.getPetData(PetID.DEFAULT_CAT)?.petInitStatus ?? PetInitStatus.NOT_TRIGGER;
  const hasLoaded = pets.petPosList.length > 0;
  if (hasLoaded && status === PetInitStatus.NOT_TRIGGER && views.viewShouldShow('cat')) notify('REQ_GET_PET');
}
