declare module '#core/Notifications' {
  interface Notifications {
    /** Uses the item that starts a fate link. It is a presentation of the board's reward queue. */
    USE_FATE_LINK_TRIGGER: void;
    REQ_FATE_LINK_STATE: void;
    REQ_FATE_LINK_STATE_RET: FateLinkStateInfo;
    REQ_FATE_LINK_TASK_INFO: void;
    REQ_FATE_LINK_TASK_INFO_RET: FateLinkTaskInfo;
    SHOW_FATE_LINK_TASK_VIEW: { viewType: FateLinkTaskViewType };
  }
}

/** The state of a fate link: a set of tasks that two players share. */
export enum FateLinkState {
  NoTask,
  Matching,
  ProcessingTask,
  FinishedTask,
}

export enum FateLinkTaskViewType {
  UsingItem,
  CreatedTask,
  ProcessTask,
  FinishedTask,
}

export interface FateLinkStateInfo {
  state: FateLinkState;
  /** While matching: when the search began, in server seconds. */
  find_teammate_start_time?: number;
}

export interface FateLinkProgress {
  player_info: { player_id: string };
  finished_cnt: number;
  total_task_cnt: number;
}

export interface FateLinkTaskInfo {
  state: FateLinkState;
  /** In server seconds. */
  end_time?: number;
  send_info?: FateLinkProgress;
  receive_info?: FateLinkProgress;
}
