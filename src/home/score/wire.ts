/*
 * Types the messages of the furniture score by adding them to the shared `Requests` and `Pushes`
 * interfaces; it has no runtime code.
 */
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { FurnitureScoreData, Scores } from './FurnitureScoreManager';
import type { GradeStatus } from './rules';

declare module '#net/Requests' {
  interface Requests {
    'furniture_score/query_furniture_score_data': { args: NoArgs; reply: FurnitureScoreData };
    'furniture_score/query_progress_reward': {
      args: { key: string; progress_index: number };
      reply: GradeReward;
    };
  }
  interface Pushes {
    'furniture_score/score_change': { furniture_score_change: Scores };
  }
}

/**
 * `key` and `progress_index` name the grade whose `status` is stored, so the reply is applied
 * without looking back at the request.
 */
export interface GradeReward {
  key: string;
  progress_index: number;
  status: GradeStatus;
  /** Empty if it had been claimed before. */
  item_list: ItemAmount[];
}
