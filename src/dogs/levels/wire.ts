/*
 * Declares what the dog-level requests send and receive, merged into Requests so that each name is
 * tied to its arguments and reply.
 */
import type { NoArgs } from '#net/Requests';
import type { DogKey, PetBreedInfo } from '../model/wire';

/** 0 closed, 1 can be opened with diamonds, 2 open. */
export type LevelSystemState = 0 | 1 | 2;

/**
 * Holds the dog after and before the level, so a comparison needs no copy made in advance.
 */
export interface LevelUpgrade {
  pet_info: PetBreedInfo;
  prev_pet_info: PetBreedInfo;
}

declare module '#net/Requests' {
  interface Requests {
    'breed_pet/pet_level_system_info': { args: NoArgs; reply: { state: LevelSystemState } };
    'breed_pet/open_pet_level_system': { args: NoArgs; reply: object };
    'breed_pet/upgrade_pet_level': { args: DogKey & { level: number }; reply: LevelUpgrade };
    'breed_pet/has_pet_level_guide': { args: NoArgs; reply: { has_guide: number } };
    /** The dogs that can rise a level. */
    'breed_pet/has_pet_level_float_icon': { args: NoArgs; reply: { dogs: DogKey[] } };
  }
}
