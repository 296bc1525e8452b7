/*
 * Loads the home's pets and the places where they can stand. The handler's `this` is the player
 * who was current when the request was sent, so the reply is stored with that player.
 */
import type { NoArgs } from '#net/Requests';
import type { PlayerProxy } from '../PlayerProxy';
import type { HomePets } from '../records/homePet';
import { requestFresh } from './requestFresh';

declare module '#net/Requests' {
  interface Requests {
    'pet/get_pets': { args: NoArgs; reply: PetsReply };
  }
}

/** The home's pets by id, and where they can stand. */
export interface PetsReply {
  pet: HomePets;
  pet_pos_list: readonly string[];
}

export function sendReqGetPet(): void {
  requestFresh('pet/get_pets', {}, responseGetPet);
}

function responseGetPet(this: PlayerProxy, { pet, pet_pos_list }: PetsReply): void {
  this.pets.updatePet(pet, pet_pos_list);
}
