import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { DogKey, PetBreedInfo } from '../model/wire';

export interface StallPrice {
  /** This many adults of exactly this grade and at least this level. */
  pet_cnt: number;
  evaluate: number;
  level: number;
  item_list: readonly [ItemAmount];
}

export interface Stall {
  /** The keeper's row of `cute_house/task_info`, and their avatar. */
  task_level: number;
  icon: string;
  /** The kind, grade and label trait of the dog on offer. */
  pet_type: string;
  target_evaluate: number;
  pet_tag: string;
  require: StallPrice;
  finish: 0 | 1;
}

export interface StallInfo {
  /** In seconds. */
  expire_time: number;
  stall_info_list: Stall[];
}

declare module '#config/Tables' {
  interface Tables {
    'cute_house/args': { CUTE_HOUSE_STAR_REQUIRE: number; CUTE_HOUSE_DAYS: number };
    'cute_house/task_info': Rows<{
      cName: string;
      iHeadFrame: number;
      iEvaluate: number;
      cRequire: StallPrice;
    }>;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'cute_house/get_stall_info': { args: NoArgs; reply: StallInfo };
    'cute_house/exchange_pet': {
      args: { pet_indexes: DogKey[]; stall_index: number };
      reply: { pet_info: PetBreedInfo };
    };
  }
}
