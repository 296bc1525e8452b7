import { PlayerProxy } from '#player/PlayerProxy';
import { type HomePet, PetInitStatus, PetStatus } from '#player/records/homePet';
import { getPetPosConfig } from '../tables/petPositions';

/** The scenario of the spots where the owner's pets walk. */
const OWN_PET = 3;

/** The pets that are on a map, by id. */
type Settled = ReadonlyMap<string, { readonly petPosId: string }>;

/**
 * Gives each of the player's pets a random spot of its own in a house. Those that are on its map already stay where they
 * are, and so does the dog during its arrival story.
 */
export function changeSelfPetPos(houseId: number, settled: Settled = new Map()): void {
  const { pets } = PlayerProxy.getCurPlayerProxy();
  for (const [petId, { petPosId }] of settled) pets.updatePetPosID(petId, petPosId);

  const own = Object.values(pets.allPetData).filter((pet) => pet !== undefined);
  const stays = (pet: HomePet) => settled.has(pet.petId) || isInStory(pet);
  const taken = own.filter(stays).map(({ posID }) => posID);
  const spots = getPetPosConfig();
  const free = pets.petPosList.filter(
    (id) => spots[id]?.iHouse === houseId && spots[id].cScenario.includes(OWN_PET) && !taken.includes(id),
  );
  for (const pet of own)
    if (!stays(pet)) pet.posID = free.splice(Math.floor(Math.random() * free.length), 1)[0] ?? '';
}

const isInStory = ({ petStatus, petInitStatus }: HomePet): boolean =>
  petStatus <= PetStatus.NONE && petInitStatus !== PetInitStatus.WAITING_FISH;
