import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { RankEntry, RankList } from '#player/records/Ranks';

/** The world leaderboards. */
export const RANK_TYPE = {
  WORLD_STAR_RANK: 'world_rank',
  /** By the worth of a player's dogs. */
  WORLD_PET_RANK: 'world_pet_rank',
  /** By what players gain when they are matched. */
  WORLD_POPULARITY_RANK: 'world_popularity_rank',
} as const;
export type WorldRankType = (typeof RANK_TYPE)[keyof typeof RANK_TYPE];
/** The leaderboards that bring perks and have a hall of fame. */
export type PerkRankType = Exclude<WorldRankType, 'world_popularity_rank'>;

/** The field of an entry that a leaderboard ranks by. */
export const RANKED_BY = {
  world_rank: 'star',
  world_pet_rank: 'pet_price',
  world_popularity_rank: 'popularity',
} as const satisfies Record<WorldRankType, keyof WorldRankEntry>;

/** Which players a leaderboard covers. */
export enum RANK_AREA {
  /** The players on the same game server. */
  LOCAL_AREA_RANK,
  /** The hall of fame: the best of all servers. */
  WORLD_PEEK_RANK,
}

/** How many places a leaderboard shows. */
export const LISTED_PLACES = 100;
/** How many of the first places in the hall of fame win its frame. */
export const FAME_AVA_RANK = 10;

export interface WorldRankEntry extends RankEntry {
  month_card_lv?: number;
  avatar?: string;
  avatar_ext_param?: number;
  /** The player's game server, from 0. */
  lsid: number;
  /** Of two entries with the same value, the one with the smaller time leads. */
  time: number;
  pet_price?: number;
  popularity?: number;
}

export interface WorldRankList extends RankList {
  type: WorldRankType;
  list: WorldRankEntry[];
  /** Has no `rank` if the player isn't on the leaderboard. */
  me?: WorldRankEntry;
  /** The number of the player's game server. */
  show_id: number;
}

export interface HallOfFame extends WorldRankList {
  /** The numbers of the game servers that take part. */
  show_id_list: readonly number[] | string;
  /** From 1. It decides which frames can be won. */
  peak_server_level: number;
  peek_rank_size: number;
  /** In server seconds. */
  cur_round_end_time: number;
}

/** The player's places, from 0; -1 if they have none. */
export interface RankPlaces {
  star: number;
  pet: number;
  peek_star: number;
  peek_pet: number;
}

/** What the last round in the hall of fame has brought the player. */
export interface RoundReward {
  round_id: number;
  /** 1 if the player has earned it; otherwise it is the gift of another player. */
  is_owner: 0 | 1;
  reward_list: ItemAmount[];
  given_reward_user_info?: RoundGiver;
}

export interface RoundGiver {
  player_id: string;
  icon: string;
  star: number;
  name: string;
}

declare module '#net/Requests' {
  interface Requests {
    'realtime_rank/get_rank': {
      args: { type: WorldRankType; begin: number; end: number };
      reply: WorldRankList;
    };
    'realtime_rank/get_peek_rank': { args: { type: WorldRankType }; reply: HallOfFame };
    'realtime_rank/get_simplify_rank': { args: NoArgs; reply: RankPlaces };
    'realtime_rank/query_pre_peak_settlement_reward': { args: NoArgs; reply: RoundReward };
    'realtime_rank/get_pre_peak_settlement_reward': {
      args: { round_id: number };
      reply: { reward_list: ItemAmount[] };
    };
  }
}
