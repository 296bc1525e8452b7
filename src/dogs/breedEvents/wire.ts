import type { NoArgs } from '#net/Requests';
import type { Kind, PetBreedInfo } from '../model/wire';

export enum BreedEventType {
  SUPER,
  FINAL,
}

/** The result of a try, in both events. */
export enum PetSuperBreedRetCode {
  OK,
  PERIOD_EXPIRED,
  PERIOD_FINISHED,
  UNAVAILABLE,
  NOT_ENOUGH_ITEM,
  FAIL_DEDUCT_ITEM,
}

export enum SuperBreedInfoRoundState {
  UNFINISHED,
  FINISHED,
}

export interface EventParent {
  type: Kind;
  evaluate: number;
  race_ratio: number;
}

/** The grade that ends an event, and the dog food for one try. */
export interface BreedEventOffer {
  target_evaluate: number;
  total_breed_cost: number;
}

export interface SuperBreedInfo extends BreedEventOffer {
  parent_info: [left: EventParent, right: EventParent];
}

/** The state of the super or the final breed event. */
export interface S2CSuperBreedInfo {
  cur_type: BreedEventType;
  /** When it began, in seconds. */
  t_cur_trigger: number;
  cur_level: number;
  /** Missing if no event is running. */
  cur_breed_info?: SuperBreedInfo;
  /** The tries made so far. */
  cur_breed_amounts: number;
  /** Above 0 if the target can be switched before the first try. */
  extreme_version: number;
}

export type RunningEvent = Required<S2CSuperBreedInfo>;

export interface TryReply {
  ret_code: PetSuperBreedRetCode;
  cur_level: number;
  round_state: SuperBreedInfoRoundState;
  new_pet_info?: PetBreedInfo;
}

declare module '#net/Requests' {
  interface Requests {
    'breed_pet_super/query_super_breed_info': { args: { query_type: 0 | 1 }; reply: S2CSuperBreedInfo };
    'breed_pet_super/try_super_breed': { args: NoArgs; reply: TryReply };
    'breed_pet_super/try_final_breed': { args: NoArgs; reply: TryReply };
    'breed_pet_super/change_extreme_strategy': { args: NoArgs; reply: BreedEventOffer };
  }
}
