import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { BuiltPos, HomeInfo, PosEntry, SetResult, TaskEntry } from '../data/wire';
import type { ColorDoBoxUnlockWay } from '../tables/colors';

declare module '#net/Requests' {
  interface Requests {
    'home/get_home_info': { args: { player_id: string }; reply: HomeInfo };

    'home/do_task': { args: { sub_task_id: number; op_args: [] }; reply: DoTaskReply };
    'home/get_task_reward': { args: { task_id: number }; reply: TaskRewardReply };
    'home/next_task': { args: NoArgs; reply: NewTaskReply };
    /** The one or two areas that may be built next. */
    'home/query_area': { args: NoArgs; reply: { options: number[] } };
    'home/choose_area': { args: { area_id: number }; reply: NewTaskReply };

    /** `mask` is 1 for a first choice. If one has been made already, that stays and nothing is charged. */
    'home/set_pos_color': {
      args: { pos_id: string; color: number; mask: number; ul_type: ColorDoBoxUnlockWay };
      reply: ColorReply;
    };
    'home/set_pos_set': {
      args: { set_info: { pos_id: string; set_id: string }[] };
      reply: { set_info: SetResult[] };
    };
    'home/get_first_furniture_ticket': { args: NoArgs; reply: { reward: ItemAmount[] } };
    'home/repair_pos': { args: { pos_id: string }; reply: RepairReply };

    /** Opens the house after `house_id`, which is the player's highest. */
    'home/unlock_house': { args: { house_id: number }; reply: { house_open_info: number[] } };
    'home/mark_last_house': { args: { house_id: number }; reply: NoArgs };
    'home/query_house_progress': { args: { house_id: number }; reply: HouseProgress };
    /** The finished houses whose reward of the day is waiting. */
    'home/query_day_reward': { args: NoArgs; reply: { house_list: string[] } };
    'home/get_day_reward': { args: { house_id: number }; reply: { reward_list: ItemAmount[] } };
    /** `is_show` is 0 while the story of the second house is due. */
    'home/query_2nd_house_dialog': { args: NoArgs; reply: { is_show: number } };
    'home/mark_2nd_house_dialog': { args: NoArgs; reply: NoArgs };
  }
  interface Pushes {
    /** Another player has damaged the home. It lists all positions. */
    'home/update_pos_info': { pos_info: PosEntry[] };
  }
}

export interface DoTaskReply {
  sub_task_id: number;
  pos_info: BuiltPos[];
  task_info: TaskEntry;
}

export interface TaskRewardReply {
  task_id: number;
  reward_state: number;
  big_reward_state: number;
  reward: ItemAmount[];
  /** The size of the gift: 0 for a task, 1 for an area, 2 for a house. */
  reward_type: number;
}

export interface NewTaskReply {
  /** Exactly one entry. */
  task_info: TaskEntry[];
}

export interface ColorReply {
  pos_id: string;
  color: number;
  paid_color: number[];
  /** The coins spent. */
  gold: number;
  /** The tickets spent, by item type. */
  [ticket: number]: number | undefined;
}

export interface RepairReply {
  pos_id: string;
  damaged: number;
}

export interface HouseProgress {
  finished_task_cnt: number;
  total_task_cnt: number;
}
