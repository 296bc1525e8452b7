import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { NoArgs } from '#net/Requests';

/** The player's photo in this round. */
export interface FamilyPhoto {
  score: number;
  /** The state of each tier; the extra one is the last. */
  status: CLAIM_STATE[];
  /** The rewards of the other tiers, and that of the extra one. */
  reward_ids: number[];
  extra_reward: number;
  /** The dogs that can join the photo now. */
  dog_list_for_show: PetBreedInfo[];
  /** The dogs in the photo by their place, from 0. They looked like this when they joined. */
  dog_photos: Record<string, PetBreedInfo>;
}

interface PhotoDog {
  pet_type: string;
  pet_index: number;
}

declare module '#net/Requests' {
  interface Requests {
    'dog_family_photo/dog_family_photo_data': { args: NoArgs; reply: FamilyPhoto };
    /** In a full photo, the dog takes the place of the one with the lowest grade. */
    'dog_family_photo/draw_dog': { args: PhotoDog; reply: FamilyPhoto };
    'dog_family_photo/remove_dog': { args: PhotoDog; reply: FamilyPhoto };
    'dog_family_photo/get_dog_family_reward': {
      args: { index: number };
      reply: { index: number; reward_list: ItemAmount[] };
    };
  }
}
