import type { NoArgs } from '#net/Requests';
import type { OwnedDog } from '../model/wire';

/** The player's first dog of a high grade, which they may share. */
export interface FirstShareOffer {
  type: string;
  evaluate: number;
}

declare module '#net/Requests' {
  interface Requests {
    /** Refused if there is nothing to share. */
    'breed_pet_share/try_first_pet_share': { args: NoArgs; reply: FirstShareOffer };
    'breed_pet_share/first_pet_share_option': {
      args: FirstShareOffer & { choose_share: 0 | 1 };
      reply: object;
    };
    /** Refused if no dog is waiting. */
    'breed_pet_share/try_get_first_share_pet': { args: NoArgs; reply: { new_pet: OwnedDog } };
  }
}
