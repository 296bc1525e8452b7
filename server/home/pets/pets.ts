import { NO_SUCH_PET, type TextId } from '#config/TextId';
import { PetID, PetInitStatus, PetStatus } from '#player/records/enums';
import type { HomePet } from '#player/records/homePet';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';

/** Where the dog's box stands. */
const BOX_SPOT = 'pos_102_pet_1';

/** The names that the server picks from. They are texts, so each player reads them in their language. */
export const PET_NAMES = ([61600011, 61600012, 61600013, 61600014, 61600015] satisfies TextId[]).map((id) =>
  textReason(id),
);

/** A pet's record, which is created on first use. */
export function recordOf(player: PlayerState, petId: PetID = PetID.DEFAULT_DOG): HomePet {
  if (!player.pets[petId]) {
    const start = {
      petStatus: PetStatus.NONE,
      petInitStatus: PetInitStatus.NOT_TRIGGER,
      metTime: 0,
      level: 0,
      exp: 0,
    };
    player.pets = { ...player.pets, [petId]: { petId, petName: '', posID: BOX_SPOT, ...start } };
  }
  return player.pets[petId]!;
}

/** The pet that a request names. Refuses the request unless the player owns it. */
export function ownedPet(player: PlayerState, petId: string): HomePet {
  const pet = Object.hasOwn(player.pets, petId) ? player.pets[petId] : undefined;
  if (!pet || pet.petStatus < PetStatus.OUTHOME) throw new Refused(textReason(NO_SUCH_PET));
  return pet;
}

/** Makes a pet the player's, at the end of its story or in place of it. */
export function adoptPet(player: PlayerState, petId: PetID = PetID.DEFAULT_DOG, name?: string): HomePet {
  const pet = recordOf(player, petId);
  const petName = name ?? pet.petName;
  return Object.assign(pet, {
    petName,
    petStatus: PetStatus.INHOME,
    petInitStatus: PetInitStatus.ALREADY_GOT,
  });
}
