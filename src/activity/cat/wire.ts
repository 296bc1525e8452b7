import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

/** The kinds of tasks that bring fish. Each has one task at a time, in the place of the same number. */
export enum FishTask {
  WHEELS = 1,
  STARS = 2,
  INVITATIONS = 3,
}

export interface ExchangeTask {
  task_type: FishTask;
  /** The place of the task among those of its kind, from 0. */
  task_id: number;
  reward_type: CLAIM_STATE;
  cur_data: number;
}

export interface FishReward {
  task_type: FishTask;
  reward: ItemAmount[];
}

declare module '#net/Requests' {
  interface Requests {
    /** The tasks by kind. Empty once the player has a cat. */
    'exchangeCat/task_list': { args: NoArgs; reply: Record<string, ExchangeTask> };
    'exchangeCat/get_reward': { args: { task_type: FishTask }; reply: FishReward };
    /** Exchanges the fish for the cat. */
    'exchangeCat/choose_cat': { args: { pet_id: number }; reply: { pet_id: number } };
  }
}
