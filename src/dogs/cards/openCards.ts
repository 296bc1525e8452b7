import { closeView, findView } from '#scene/view/openView';
import { PetAdultInfoView } from './adult/PetAdultInfoView';
import { PetTypeListView } from './kindList/PetTypeListView';
import { PetBreedInfoView } from './puppy/PetBreedInfoView';

/** Whether the puppy card is open. Offers wait while it is. */
export function isPuppyCardOpen(): boolean {
  return findView(PetBreedInfoView) !== null;
}

/** Closes the puppy card, the adult card and the kind list. */
export function closeDogCards(): void {
  closeView(PetBreedInfoView);
  closeView(PetAdultInfoView);
  closeView(PetTypeListView);
}
