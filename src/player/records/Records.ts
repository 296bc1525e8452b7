import type { AD_POS } from '#platform/AD_POS';

export interface LivenessInfo {
  /** How often the family's gift shop has been used today. */
  buy_cnt?: number;
}

export interface NoviceTasks {
  /** 1 while they run, 2 once all are done. */
  all_task_state: number;
  cur_task_info: { achieve_id: number; cnt: number; state: number };
}

/** Replies stored unchanged for the features that read them. */
export class Records {
  readonly livenessInfo: LivenessInfo = {};
  /** How many ads have been watched today, by placement. */
  readonly viewAdData: { [P in AD_POS]?: { cnt: number } } = {};
  /** How often the player has refused an ad. */
  refuse_ad_cnt = 0;
  noviceTaskInfo: NoviceTasks | null = null;

  updateLivenessInfo(info: Partial<LivenessInfo>): void {
    Object.assign(this.livenessInfo, info);
  }

  updateViewAdData(pos: AD_POS, cnt: number): void {
    this.viewAdData[pos] = { cnt };
  }
}
