import type { Node } from '#engine';
import { PetID } from '#player/records/homePet';
import { ownsPet } from '../../requests';

/** Shows the arrows to the cat and the dog if the player has both. The grey one is the pet already shown. */
export function showPetSwitch(
  { btnLeft, btnRight }: Record<'btnLeft' | 'btnRight', Node>,
  petId: string,
  isAllowed = true,
): void {
  btnLeft.visible = btnRight.visible = isAllowed && Object.values(PetID).every(ownsPet);
  btnLeft.gray = petId === PetID.DEFAULT_CAT;
  btnRight.gray = petId === PetID.DEFAULT_DOG;
}
