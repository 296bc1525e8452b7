import type { PetBreedInfo } from '../model/wire';

export interface AdvancedDog {
  pet_type: string;
  pet_index: number;
}

/** `ret_code` is 0 if the dog has advanced. */
export interface Advancement extends AdvancedDog {
  ret_code: number;
  new_pet_info: PetBreedInfo;
}

declare module '#net/Requests' {
  interface Requests {
    /** Raises an adult by one grade, to `summon_type`, for bones. */
    'breed_pet/pet_advanced': {
      args: AdvancedDog & { summon_type: number };
      reply: Advancement;
    };
  }
}
