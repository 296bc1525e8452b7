import type { NoArgs } from '#net/Requests';
import type { AwardItem } from '#ui/reward/AwardItem';

/** The champions are golden retrievers. */
export const CHAMPION_KIND = 1005;

/** A player's progress towards their champions. Times are server seconds. */
export interface AdoptRecord {
  /** From 1. Each level offers a dog of a higher grade. */
  adopt_level: number;
  king_dog_ticket_cnt: number;
  /** The draws since the last adoption. */
  cur_adopt_cnt: number;
  /** The adoptions that count towards the next level. */
  cur_success_cnt: number;
  /** 1 while a task's tickets are waiting. */
  task_red_point: 0 | 1;
  daily_first_charge_fresh_time: number;
  /** 0 until today's gift has been offered. */
  daily_first_charge_showed: 0 | 1;
  task_info: TaskPeriod;
}

export interface TaskPeriod {
  end_time: number;
  tasks: AdoptTask[];
}

export interface AdoptTask {
  task_index: number;
  /** The id of its description, which takes `cur` and `total`. */
  task_content: number;
  finished_cnt: number;
  total_cnt: number;
  /** The tickets that it pays. */
  reward_cnt: number;
  /** A `CLAIM_STATE`. */
  state: number;
}

export interface AdoptDraw {
  /** The first item decides where the wheel stops. */
  reward_list: AwardItem[];
  /** 1 for an adoption. */
  is_draw_success: 0 | 1;
  /** 1 if it was the last one for the next level. */
  adopt_level_up: 0 | 1;
}

/** The `ret_code` of a draw that the player has too few tickets for. */
export const TICKETS_SHORT = 6;

declare module '#net/Requests' {
  interface Requests {
    'king_dog_adopt/query_adopt_info': { args: NoArgs; reply: AdoptRecord };
    'king_dog_adopt/draw_lottery_king_dog': { args: NoArgs; reply: AdoptDraw };
    /** `reward_list` has the tickets of finished tasks that were left from an earlier day. */
    'king_dog_adopt/query_task_info': {
      args: NoArgs;
      reply: { task_info: TaskPeriod; reward_list?: AwardItem[] };
    };
    'king_dog_adopt/get_task_reward': { args: { task_index: number }; reply: { reward_list: AwardItem[] } };
    'king_dog_adopt/show_daily_first_charge': { args: NoArgs; reply: { daily_first_charge_showed: 0 | 1 } };
  }
}
