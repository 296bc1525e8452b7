import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { GENDER } from '#util/gender';
import type { RewardTier } from '../seasonRewards/showTier';

/** The player's place in the current season. */
export interface GoldTournamentStanding {
  /** The main levels that the player has passed this season. */
  user_main_level: number;
  /** The share of players ahead of this one, from 0 to 1. */
  user_top_percentage: number;
  /** The best first. */
  top_ten_user_list: readonly TopPlayer[];
  /** In seconds. */
  cur_round_remain: number;
  /** What the player would win now: a row of the reward table, or one more than it has if they haven't passed a level. */
  cur_reward_level: number;
}

export interface TopPlayer {
  player_id: string;
  user_name: string;
  gender: GENDER;
  icon: string;
  avatar: string;
  avatar_ext_param: number;
  main_level: number;
}

export enum LastSeasonState {
  UNCLAIMED,
  CLAIMED,
  /** The player didn't take part. */
  NONE,
}

export interface LastSeason {
  state: LastSeasonState;
  /** 0 for none. */
  reward_level: number;
  /** How many seasons there had been. */
  round_count: number;
  /** The share of players who were ahead, from 0 to 1. */
  user_percent: number;
  tournament_reward: readonly ItemAmount[];
}

declare module '#net/Requests' {
  interface Requests {
    'crown_tournament/query_tournament_info': { args: NoArgs; reply: GoldTournamentStanding };
    'crown_tournament/query_tournament_reward_info': { args: NoArgs; reply: LastSeason };
    'crown_tournament/request_give_tournament_reward': { args: NoArgs; reply: { reward_list: ItemAmount[] } };
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** By reward level, from "1". `iProportion` is the share of players who reach it, in millionths. */
    'crown/tournament_reward': Readonly<Record<string, (RewardTier & { iProportion: number }) | undefined>>;
  }
}
