import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { AwardItem } from '#ui/reward/AwardItem';

/** What a daily task counts, whatever the player does for it. */
export type DailyCount = 'wheels' | 'strength' | 'earned' | 'spent' | 'dogs' | 'food' | 'inspiration';

export interface DailyTaskRow {
  /** The task itself, not a text id. */
  cDescTextID: string;
  cCount: DailyCount;
  /** The view flag that opens the task. Without one, everybody has it. */
  cGate?: string;
  iReward: number;
  /** The activity points that its claim brings. */
  iLiveness: number;
}

export interface DailyTask {
  index: number;
  /** The task's key in the tables of daily tasks and achievements. */
  achieve_id: number;
  cnt: number;
  threshold: number;
  reward: number;
  state: CLAIM_STATE;
}

/** The state of a sign-in reward or an invitation reward. */
export enum REWARD_STATE {
  NOT_RECEIVED,
  RECEIVED,
  /** It can't be claimed at the moment. */
  INVALID,
}

/** The reward of one of the day's windows. Times are server seconds. */
export interface SignInReward {
  state: REWARD_STATE;
  /** The window's index. */
  type: number;
  reward_id: number;
  timestamp_range: readonly [start: number, end: number];
}

export interface InviteReward {
  state: REWARD_STATE;
  need_invite_num: number;
  reward_id: number;
}

export interface InvitedPlayer {
  user_id: string;
  icon: string;
}

export interface Invitations {
  invite_num: number;
  content: InviteReward[];
  invite_user: InvitedPlayer[];
}

/** A claimed reward: its index, what it brought and its new state. */
export interface ClaimedReward {
  type: number;
  reward: AwardItem[];
  state: REWARD_STATE;
}

declare module '#config/Tables' {
  interface Tables {
    'daily/task': Rows<DailyTaskRow>;
    /** The gifts on the bar of activity points. */
    'liveness/progress_reward': readonly { iDailyActiveScore: number; iAwardID: number }[];
    /** The rewards of the sign-in windows, in their order. */
    'daily/sign_in': readonly number[];
    'invite/reward': readonly { iPlayers: number; iReward: number }[];
  }
}

declare module '#net/Requests' {
  interface Requests {
    'daily/query_task': { args: NoArgs; reply: { task: DailyTask[] } };
    /** The day's last task also brings the big reward. */
    'daily/get_reward': {
      args: { index: number };
      reply: { task: DailyTask; reward_list: AwardItem[]; big_reward_list?: AwardItem[] };
    };
    'liveness/query_liveness': { args: NoArgs; reply: { liveness: number; reward_record: number[] } };
    'liveness/get_liveness_progress_reward': {
      args: { index: number };
      reply: { reward_record: number[]; reward_list: AwardItem[] };
    };
    'login_reward/query_state': { args: NoArgs; reply: { content: SignInReward[] } };
    'login_reward/get_reward': { args: { type: number }; reply: ClaimedReward };
    'invite/query_state': { args: NoArgs; reply: Invitations };
    'invite/get_invite_reward': { args: { type: number }; reply: ClaimedReward };
  }
}
