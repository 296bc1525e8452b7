import type { PetBreedInfo } from '#dogs/model/wire';
import type { AwardItem } from '#ui/reward/AwardItem';

/** How a summon ended. */
export enum SummonState {
  SUMMONED,
  BONES_SHORT,
  BONES_NOT_TAKEN,
}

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
    /** Exchanges ten bones of a kind for a dog, the first item of `reward`. */
    'crown_tournament/exchange_tournament_reward': {
      args: { bone_type: number };
      reply: { state: SummonState; reward: AwardItem[] };
    };
    /** Raises an adult by one grade, to `summon_type`, for bones. */
    'breed_pet/pet_advanced': {
      args: AdvancedDog & { summon_type: number };
      reply: Advancement;
    };
  }
}
