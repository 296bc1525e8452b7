import { PlayerProxy } from '#player/PlayerProxy';
import { PetInitStatus, PetStatus } from '#player/records/homePet';
import { getPetPosConfig } from '../tables/petPositions';

/** The scenario of the spots where the owner's pets walk. */
const OWN_PET = 3;

/** Gives each of the player's pets a random spot of its own in a house. The dog stays where it is during its arrival story. */
export function changeSelfPetPos(houseId: number): void {
  const { pets } = PlayerProxy.getCurPlayerProxy();
  const spots = getPetPosConfig();
  const free = pets.petPosList.filter(
    (id) => spots[id]?.iHouse === houseId && spots[id].cScenario.includes(OWN_PET),
  );
  for (const pet of Object.values(pets.allPetData)) {
    if (!pet) continue;
    if (pet.petStatus <= PetStatus.NONE && pet.petInitStatus !== PetInitStatus.WAITING_FISH) continue;
    pet.posID = free.splice(Math.floor(Math.random() * free.length), 1)[0] ?? '';
  }
}
