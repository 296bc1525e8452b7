import { closeView, findView } from '#scene/view/openView';
import { PetAdultInfoView } from './adult/PetAdultInfoView';
import { PetTypeListView } from './kindList/PetTypeListView';
import { PetBreedNameView } from './naming/PetBreedNameView';
import { PetBreedInfoView } from './puppy/PetBreedInfoView';
import { PetBreedCharInfoView } from './worth/PetBreedCharInfoView';

/** Whether the puppy card is open. Offers wait while it is. */
export function isPuppyCardOpen(): boolean {
  return findView(PetBreedInfoView) !== null;
}

/** Whether any dog card is open. Guides wait while one is. */
export function isDogCardOpen(): boolean {
  const others = [
    findView(PetAdultInfoView),
    findView(PetTypeListView),
    findView(PetBreedCharInfoView),
    findView(PetBreedNameView),
  ];
  return isPuppyCardOpen() || others.some(Boolean);
}

/** Closes the puppy card, the adult card and the kind list. */
export function closeDogCards(): void {
  closeView(PetBreedInfoView);
  closeView(PetAdultInfoView);
  closeView(PetTypeListView);
}
