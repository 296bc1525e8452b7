import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import type { BreedPetRow, PetGradeRow } from './breeding';
import type { WorthTables } from './rules';
import type { Kind } from './wire';

export interface BreedArgs {
  /** The worth of a trait with a coefficient and a level multiplier of 1. */
  BASE_QUALITY_VALUE: number;
  /** What fills a worth bar: for an adult, and while its traits grow. */
  HIGHEST_DOG_VALUE: number;
  HIGHEST_DOG_ORI_VALUE: number;
  /** The most puppies that a kennel holds. */
  MAX_INFAINT_NUM: number;
  /** With any plan but "DEFAULT", the cards show the grade's multiplier. */
  CLIENT_DISPLAY_PLAN?: string;
  /** The dog food for lending a dog, and the hours for which a loan is valid. */
  AUTH_DOG_FOOD_RED_POCKET: number;
  ONE_MATE_AUTH_VALID_TIME: number;
  /** How many one-click raises a player without VIP gets. */
  ONE_CULTIVATION_FREE_CNT: number;
  /** How many friends may answer a share for dog food in a day. */
  SHARE_DOG_FOOD_MAX_CNT: number;
  /** In minutes. */
  COLLECT_TIPS_OCCUR_INTERVAL: number;
  /** The hours of income that are kept: per kind, for dog food, in the bank, and extra in a VIP's bank. */
  BREED_COIN_EARN_MAX_STORAGE: number;
  BREED_FOOD_EARN_MAX_STORAGE: number;
  BANK_IDLE_TIME_MAX: number;
  VIP_EX_BANK_IDLE_TIME: number;
  MAX_BANK_IDLE_TIME_BUY_CNT: number;
  /** The minutes until the tutorial's puppy is born, and by house, where the home's dog and its mate wait. */
  GUIDE_DOG_BREED_TIME: number;
  [spots: `GUIDE_PET_CUSTOM_POS_${number}`]: readonly string[] | undefined;
}

declare module '#config/Tables' {
  interface Tables {
    'breed_pet/args': BreedArgs;
    /** How many adults of one kind a player may keep, from a number of stars on. */
    'breed_pet/pet_num': Rows<{ iNum: number }>;
    /** The dog food for each raise, from 1. */
    'breed_pet/upgrade_cost': Rows<{ iCost: number }>;
  }
}

export function breedArgs(): BreedArgs {
  return getGeneralConfig('breed_pet/args') ?? ({} as BreedArgs);
}

export function worthTables(): WorthTables {
  return {
    args: breedArgs(),
    traits: getGeneralConfig('breed_pet/pet_char') ?? {},
    traitLevels: getGeneralConfig('breed_pet/char_level') ?? {},
    grades: getGeneralConfig('breed_pet/char_evaluate') ?? {},
  };
}

export function kindRow(kind: Kind): BreedPetRow | undefined {
  return getGeneralConfig('breed_pet/pet')?.[kind];
}

export function gradeRow(grade: number): PetGradeRow | undefined {
  return getGeneralConfig('breed_pet/char_evaluate')?.[grade];
}

/** The worth that fills an adult's bar. */
export function highestWorth(): number {
  return breedArgs().HIGHEST_DOG_VALUE || 700_000;
}

/** Whether the cards show the grade's multiplier. */
export function isSpecialClientAction(): boolean {
  return breedArgs().CLIENT_DISPLAY_PLAN !== 'DEFAULT';
}
