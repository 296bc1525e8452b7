import type { ItemAmount } from '#config/items';
import type { BoxHits } from '../requests/wire';
import type { ShootItemType } from '../turn/enums';
import type { KnifeHitRecord } from '../turn/KnifeHitInfo';

declare module '#net/Requests' {
  interface Requests {
    /** The player's level and its wheel, which stays the same until it is finished. */
    'crown_challenge/query_challenge_info': {
      args: { user_id: string; cost_times: number };
      reply: LevelTurn;
    };
    /** Ends the turn if there is a hit for each knife. With fewer hits, it only saves the turn. */
    'crown_challenge/commit_challenge_result': { args: BoxHits & { version: string }; reply: LevelCommitted };
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** In rising order. A row applies from its main level on. */
    'crown/levels': readonly {
      iFromLevel: number;
      iSubLevels: number;
      /** The reward for passing a main level. */
      iReward: number;
      /** Every so many main levels win a lottery chance. */
      iLotteryEvery: number;
    }[];
  }
}

export interface LevelTurn {
  cost_times: number;
  /** With a skip, the level before it. */
  main_level_id: number;
  sub_level_count: number;
  /** Counted from 1. */
  cur_sub_level: number;
  rotate_type: string;
  /** Identifies the turn in its commit. */
  version: string;
  donut_id: number;
  knife_count: number;
  hit_knife_list: readonly KnifeHitRecord[];
  item_info_list: readonly { angle: number; type: ShootItemType }[];
  /** 1 if the reward of the last gold tournament can be claimed. */
  pre_tournament_finished: number;
  skip_main_level: number;
}

export enum LevelResult {
  PASSED,
  /** Crowns were left, so the sub-level is played again. */
  FAILED,
  SAVED,
}

export interface LevelCommitted {
  ret_code: LevelResult;
  reward_list: readonly ItemAmount[];
  /** The rewards for a main level that the turn has completed. */
  pass_reward_list?: readonly ItemAmount[];
}
