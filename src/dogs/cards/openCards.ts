import { closeView } from '#scene/view/openView';
import { PetAdultInfoView } from './adult/PetAdultInfoView';
import { PetTypeListView } from './kindList/PetTypeListView';
import { PetBreedInfoView } from './puppy/PetBreedInfoView';

/** Closes the puppy card, the adult card and the kind list. */
export function closeDogCards(): void {
  closeView(PetBreedInfoView);
  closeView(PetAdultInfoView);
  closeView(PetTypeListView);
}
