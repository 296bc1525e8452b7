/*
 * Types a breeding goal as the server reports it, with its progress, state and bringer, and merges
 * the arguments and replies of the two goal requests into the shared request table, keyed by path.
 */
import type { GoalState } from './rules';

export interface AchieveTask {
  round_id: number;
  sub_round_id: number;
  cnt: number;
  threshold: number;
  state: GoalState;
  /** The player who brings the goal. */
  player_info: { player_id: string; icon: string; name: string; gender: number; star: number };
}

declare module '#net/Requests' {
  interface Requests {
    'breed_pet_achieve/query_pet_achieve': { args: { user_id: string }; reply: { task: AchieveTask[] } };
    'breed_pet_achieve/get_pet_achieve_reward': {
      args: { user_id: string; round_id: number; sub_round_id: number };
      reply: { sub_round_id: number };
    };
  }
}
