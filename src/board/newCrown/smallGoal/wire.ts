import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'small_goal/query_small_goal_info': { args: NoArgs; reply: SmallGoalInfo };
    /** Claims an unlocked box, which holds exactly one item. */
    'small_goal/get_small_goal_reward': {
      args: { box_id: number };
      reply: { reward_list: readonly ItemAmount[] };
    };
  }
}

export enum GoalState {
  UNCLAIMED,
  CLAIMED,
}

/** The player's chain of boxes, which passing main levels unlocks. */
export interface SmallGoalInfo {
  unlock_box?: readonly { id: number; state: GoalState }[];
  /** `level` is the main level that must be passed to unlock it. */
  next_box: { id: number; level: number };
  /** The seconds until the chain starts again. */
  expire_time: number;
}
