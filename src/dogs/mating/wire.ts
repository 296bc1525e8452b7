import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { DogKey, OwnedDog, PetBreedInfo } from '../model/wire';
import type { SkipCDCostType } from './rules';

/** A possible parent. A borrowed one has the time of its loan, in seconds. */
export type Mate = OwnedDog & { timestamp?: number };

export interface MatingLists {
  self_pets: Mate[];
  other_pets: Mate[];
}

export interface CultivationCheck {
  is_vip: boolean;
  /** The free one-click raises that the player has left. */
  one_cultivation_count: number;
}

export interface Cultivation {
  pet_info?: PetBreedInfo;
  replace_reward?: ItemAmount[];
}

export type Parent = DogKey & { ownerId: string };

declare module '#net/Requests' {
  interface Requests {
    'breed_pet/query_mating_info': { args: NoArgs; reply: MatingLists };
    /** The first parent is the player's own. */
    'breed_pet/mate_pets': { args: { pets: Parent[] }; reply: { new_pet?: OwnedDog } };
    'breed_pet/skip_mate_cd': { args: DogKey & { cost_type: SkipCDCostType }; reply: DogKey };
    'breed_pet/one_cultivation_check': { args: DogKey; reply: CultivationCheck };
    /** Raises a puppy to an adult at once. */
    'breed_pet/one_cultivation': { args: DogKey; reply: Cultivation };
  }
}
