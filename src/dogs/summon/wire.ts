export interface AdvancedDog {
  pet_type: string;
  pet_index: number;
}

declare module '#net/Requests' {
  interface Requests {
    /** `ret_code` is 0 if the dog has advanced. */
    'breed_pet/pet_advanced': {
      args: AdvancedDog & { summon_type: number };
      reply: AdvancedDog & { ret_code: number };
    };
  }
}
