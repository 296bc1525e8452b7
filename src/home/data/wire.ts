/** The records that the server sends about a home. Flags are numbers: 0 is false. */

export interface HomeInfo {
  /** Whose home it is. */
  player_id: string;
  /** The current task of the ordinary houses. */
  task_id: number;
  /** The last entry decides the current area. */
  task_info: TaskEntry[];
  pos_info: PosEntry[];
  area_info: AreaInfo;
  /** The ordinary houses opened so far. */
  house_open_info: number[];
  mansion_data: MansionData;
  /** The house that the owner looked at last. */
  last_house_id?: number;
}

export type AreaInfo = Record<number, { open: number } | undefined>;

/** The opened mansions, by house id. */
export type MansionData = Record<string, MansionEntry | undefined>;

export interface MansionEntry {
  mansion_id: number;
  /** 0 while no area has been chosen. */
  task_id: number;
}

export interface TaskEntry {
  task_id: number;
  /** 0 until the reward is claimed. */
  reward_state: number;
  big_reward_state: number;
  finished: number;
  /** The task is finished, and was the last of its area or house. */
  area_finished: number;
  house_finished: number;
  sub_task: { sub_task_id: number; finished: number }[];
}

/** What a step has made of a position. */
export interface BuiltPos {
  /** The position's prefix. */
  pos_id: string;
  level: number;
  color: number;
  cleaned: number;
  added: number;
}

export interface PosEntry extends BuiltPos {
  damaged: number;
  /** Sent with a damaged position: the step that built it, and who damaged it. */
  last_task?: number;
  damage_info?: Vandal;
  paid_color?: number[];
  /** Empty without a set. */
  cur_set_id: string;
  paid_set?: string[];
}

export interface Vandal {
  name: string;
  gender: number;
  star: number;
  icon: string;
  player_id: string;
}

/** The outcome for one position of a request to change sets. */
export interface SetResult {
  /** Empty on success. */
  reason: string;
  pos_id: string;
  set_id: string;
  paid_set: string[];
}
