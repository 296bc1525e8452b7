import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'puzzle/puzzle_info': { args: NoArgs; reply: PuzzleInfo };
    /** Places fragments. The i-th reward is for the i-th fragment; the big reward is for finishing the image. */
    'puzzle/use_frags': {
      args: { frags: readonly number[] };
      reply: { reward_list?: readonly ItemAmount[]; big_reward_list?: readonly ItemAmount[] };
    };
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** The prefixes of each puzzle's fragment images. */
    'puzzle/res': Rows<{ [fragment: `cImgSrc0${number}`]: string | undefined }>;
    'puzzle/args': { readonly MAX_REWARD_WEEK_CNT: number; readonly PIECE_GOLD: number };
    /** The reward id of each completion in a week, from 1. */
    'puzzle/reward': Rows<number>;
  }
}

/** The item types of the nine fragments. */
export const FRAGMENTS: readonly number[] = Array.from({ length: 9 }, (_, i) => T.PUZZLE_FRAG_1 + i);

export interface PuzzleInfo {
  /** Server seconds. */
  end_time: number;
  puzzle_id: number;
  /** The item types of the placed fragments. */
  finished: readonly number[];
  /** The completion rewards won this week. */
  get_reward_cnt: number;
}
