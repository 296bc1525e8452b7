import type { ItemAmount } from '#config/items';
import type { PetBreedInfo } from '../model/wire';

declare module '#net/Requests' {
  interface Pushes {
    /** An adult found no room in its kind, so the cheapest one was sold. */
    'breed_pet/made_room': { pet_info: PetBreedInfo; reward: ItemAmount[] };
  }
}
