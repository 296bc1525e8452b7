import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { Cell, Dot } from './rules';

/** The type of the week's leaderboard. */
export const WORLD_WALKING_DOG_RANK = 'walkdog_world_rank';

/** The day's rewards, by the number of walks that earns each. */
export type RewardStates = Record<string, { reward_id: number; reward_state: CLAIM_STATE }>;

export interface Hints {
  hint_cnt: number;
  /** How many more hints friends and ads can bring today. */
  help_left: number;
}

export interface Question extends Hints {
  level_id: number;
  level_info: Dot[];
  /** The walks completed today. */
  day_cnt: number;
  /** The player's puzzle level. Beginners have 1. */
  user_level: number;
  reward_state: RewardStates;
}

export interface WalkResult {
  day_cnt: number;
  user_level: number;
  /** Coins, and once a day the offer of a thousand. Empty after the day's last paid walk. */
  level_reward: ItemAmount[];
  /** The share of the other players who have walked less this week, from 0 to 100. */
  beaten: number;
}

declare module '#config/Tables' {
  interface Tables {
    'walkingdog/args': {
      /** The free hints of a day, and how many more friends can bring. */
      HINTS: number;
      HELPERS: number;
      /** The walks that pay each day, and their coins: some for each, and some more for each level. */
      PAID_WALKS: number;
      COINS: number;
      COINS_PER_LEVEL: number;
      /** The walk of the day that also brings the offer of a thousand coins. */
      OFFER_WALK: number;
    };
    /** How dots, and the lines that begin at them, are drawn. Dots of colour 0 take any style with `iISRAND`. */
    'walkingdog/node_style': Rows<{ cDOTRES: string; cLINERES: string; iISRAND: 0 | 1 }>;
    /** The day's rewards, by the number of walks that earns each. */
    'walkingdog/daily_award': Rows<{ iReward: number }>;
  }
}

declare module '#net/Requests' {
  interface Requests {
    /** The current puzzle; a new one once it has been solved. */
    'walkingdog/question': { args: NoArgs; reply: Question };
    'walkingdog/commit': { args: { path: Cell[] }; reply: WalkResult };
    /** Returns the part of the path that is right, and the next dot. */
    'walkingdog/hint': { args: { path: Cell[] }; reply: Hints & { answer: Cell[] } };
    'walkingdog/hint_cnt': { args: NoArgs; reply: Hints };
    /** Claims a reward of the day, or doubles it after an ad. */
    'walkingdog/get_reward': {
      args: { reward_id: string; double_reward: 0 | 1 };
      reply: { reward_id: string; reward_list: ItemAmount[]; reward_state: RewardStates };
    };
  }
}

declare module '#player/records/Ranks' {
  interface RankEntry {
    week_walkdog_cnt?: number;
  }
}
