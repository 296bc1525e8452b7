import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import type { AwardItem } from '#ui/reward/AwardItem';

declare module '#net/Requests' {
  interface Requests {
    '7d/sevenday_get_reward_state': { args: { pet_type: number }; reply: SevenDaysRecord };
    '7d/sevenday_get_reward': { args: { day: number }; reply: ClaimedDay };
    /** Starts the next round, for the dog that the player has chosen. "" leaves the choice to the server. */
    'repeat_7d/sevenday_start_next': {
      args: { user_id: string; pet_type: string };
      reply: { ret_code: NextRound };
    };
  }
}

/** The dogs of the rounds, as item types. */
export enum RoundDog {
  /** The dog that is missing at the end. It isn't named before it comes. */
  MYSTERY = 0,
  SHIBA = 50101,
  CORGI = 50102,
  HUSKY = 50103,
  POODLE = 50104,
}

export enum NextRound {
  STARTED,
  UNCLAIMED_DAYS,
}

export interface SevenDay {
  /** From 1 to 7. */
  day_num: number;
  reward_id: number;
  state: CLAIM_STATE;
}

export interface SevenDaysRecord {
  reward_lst: SevenDay[];
  /** From 1. */
  round_count: number;
  /** The dog of each round, up to the current one. */
  pet_types: RoundDog[];
}

export interface ClaimedDay {
  day_num: number;
  reward: AwardItem[];
}

const LAST_DAY = 7;

/** What a day brings: the items of its reward, but on the last day of the last round the dog that is still missing. */
export function itemsOfDay(
  day: number,
  had: readonly RoundDog[],
  reward: readonly ItemAmount[],
): readonly ItemAmount[] {
  if (day < LAST_DAY || had.at(-1) !== RoundDog.MYSTERY) return reward;
  const missing = [RoundDog.CORGI, RoundDog.HUSKY, RoundDog.POODLE].find((dog) => !had.includes(dog))!;
  return [{ type: missing, amount: 1 }];
}

/** The dogs that the player can still choose for the next round. */
export function dogChoices(had: readonly RoundDog[]): RoundDog[] {
  if (had.length === 1) return [RoundDog.HUSKY, RoundDog.POODLE];
  if (had.length === 2)
    return [had.includes(RoundDog.POODLE) ? RoundDog.HUSKY : RoundDog.POODLE, RoundDog.CORGI];
  return [];
}
