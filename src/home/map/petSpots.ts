import { getPetPosConfig } from '#config/home/petPositions';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetStatus } from '#player/records/homePet';

/** The scenario of the spots where the owner's pets walk. */
const OWN_PET = 3;

/** Gives each of the player's pets a random spot of its own in a house. Pets in their arrival story stay where they are. */
export function changeSelfPetPos(houseId: number): void {
  const { pets } = PlayerProxy.getCurPlayerProxy();
  const spots = getPetPosConfig();
  const free = pets.petPosList.filter(
    (id) => spots[id]?.iHouse === houseId && spots[id].cScenario.includes(OWN_PET),
  );
  for (const pet of Object.values(pets.allPetData)) {
    if (!pet || pet.petStatus <= PetStatus.NONE) continue;
    pet.posID = free.splice(Math.floor(Math.random() * free.length), 1)[0] ?? '';
  }
}
