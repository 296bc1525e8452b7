import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { RefreshType } from './enums';

export interface MarbleShop {
  /** The marbles on sale, by their slot from 1. */
  shop_marbles: Record<string, number>;
  /** Today's refreshes. */
  refreshed_cnt: number;
  /** When new marbles arrive by themselves, in server seconds. */
  next_refresh_time: number;
  refresh_type: RefreshType;
  /** The refreshes since the last free marble. */
  reward_refreshed_cnt: number;
}

export interface MarbleBag {
  /** By their cell, from 0. */
  bag_items: Record<string, number>;
  lock_indexs: number[];
  /** How many different marbles the player has ever had, and the stars of these. */
  handbook_cnt: number;
  star_cnt: number;
}

export interface MarbleScore {
  score: number;
  status: CLAIM_STATE[];
  reward_ids: number[];
}

/** Equal marbles that have become one of the next level. */
export interface Merge {
  cells: number[];
  cell: number;
  marble_id: number;
  reward_list: ItemAmount[];
}

/** What a new marble has brought about. */
export interface Arrival {
  bag_data: MarbleBag;
  shop_data: MarbleShop;
  score_data: MarbleScore;
  /** Where it landed before it merged. */
  cell: number;
  merges: Merge[];
  /** The marbles that the player had never had before. */
  new_marbles: number[];
}

/** Codes of refusals: the price can't be paid, or the bag is full. */
export const [SHORT, BAG_FULL] = [5, 8];

declare module '#net/Requests' {
  interface Requests {
    'marbles_handbook/query_shop': { args: NoArgs; reply: MarbleShop };
    'marbles_handbook/refresh_shop': {
      args: { next_refreshed_cnt: number; refresh_type: RefreshType };
      reply: MarbleShop;
    };
    'marbles_handbook/marbles_bag': { args: NoArgs; reply: MarbleBag };
    'marbles_handbook/query_score': { args: NoArgs; reply: MarbleScore };
    'marbles_handbook/buy_marble': {
      args: { index: number };
      reply: Arrival & { buy_shop_index: number; buy_marble_id: number };
    };
    /** Sells the marble of a cell for points. */
    'marbles_handbook/sell_marble': { args: { index: number }; reply: { score_data: MarbleScore } };
    'marbles_handbook/get_score_reward': {
      args: { index: number };
      reply: MarbleScore & { reward_index: number; reward_list: ItemAmount[] };
    };
    'marbles_handbook/get_free_marble_list': { args: NoArgs; reply: { free_list: number[] } };
    'marbles_handbook/select_free_marble': { args: { marble_id: number }; reply: Arrival };
  }
}
