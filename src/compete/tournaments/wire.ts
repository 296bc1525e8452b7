import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { GENDER } from '#util/gender';
import type { FamilyTournamentStatus, LeaderHint } from './enums';

/** The two tournaments, which take turns. Also the names of their view flags, badges and entries. */
export const STAR_TOURNAMENT = 'star_tournament';
export const FAMILY_TOURNAMENT = 'family_tournament';
export type TournamentName = typeof STAR_TOURNAMENT | typeof FAMILY_TOURNAMENT;

// All times are in server seconds. Ranks count from 0; -1 means unranked.

export interface StarDigest {
  rank: number;
  /** The seconds until the tournament ends. */
  count_down: number;
  /** Not above 0 once the tournament is over. */
  end_time: number;
}

/** A player's card in a tournament. */
export interface Contestant {
  player_id: string;
  name: string;
  gender: GENDER;
  icon: string;
  month_card_lv: number;
}

export interface StarCompetitor {
  /** The reward that the place earns, or 0. */
  reward_id: number;
  rank_data: { type: number; number: number; rank: number };
  meta_data: Contestant;
}

/** Progress towards a gift, which is claimed once the progress reaches `max_num`. */
export interface TargetGift {
  cur_num: number;
  max_num: number;
  target_reward_id: number;
  target_reward_state: CLAIM_STATE;
}

export interface StarCompetitorList extends TargetGift {
  count_down: number;
  tournament_reward_state: CLAIM_STATE;
  competitor_list: StarCompetitor[];
}

export interface StarRankInfo {
  prev_rank: number;
  rank: number;
}

/** A member's task. An entry of an achievement push lacks `task_id` and `expire_time`. */
export interface FamilyTask {
  task_id: number;
  dyn_achieve_id: number;
  cnt: number;
  threshold: number;
  /** -1 if it never expires. */
  expire_time: number;
}
export type TaskProgress = Pick<FamilyTask, 'dyn_achieve_id' | 'cnt' | 'threshold'>;

interface Schedule {
  status: FamilyTournamentStatus;
  /** -1 between two tournaments. */
  end_time: number;
  next_start_time: number;
}

export interface FamilyDigest extends Schedule {
  rank: number;
  /** The current task, if there is one. */
  task_info_list: FamilyTask[];
  prosperity: number;
  hint_status: LeaderHint;
  leader_info?: { icon: string; star: number };
}

export interface FamilyCompetitor {
  rank_data: { rank: number };
  meta_data: {
    id: string;
    name: string;
    /** The family's score, which gives its level. */
    score: number;
    prosperity: number;
    tournament_score: number;
    is_owner_family: boolean;
  };
  /** How the family's prosperity changes if it keeps this place. */
  prosperity_change: number;
  reward_id: number;
}

export interface FamilyCompetitorList extends Schedule {
  competitor_list?: FamilyCompetitor[];
}

export interface FamilyTaskReply {
  task_info_list: FamilyTask[];
  /** Instant finishes today, and how many of them can be free. */
  give_up_cnt: number;
  max_give_up_cnt: number;
  day_finish_cnt: number;
  /** -1 without a limit. */
  max_day_finish_cnt: number;
  finish_cnt: number;
  is_leader: boolean;
  /** The highest contribution of a member so far. */
  max_contribution_score: number;
}

export interface TaskDoneReply extends FamilyTaskReply {
  current_prize_pool: number;
  /** 1 if the player has won from the prize pool. */
  prize_pool_result: 0 | 1;
  /** The coins first. */
  prize_pool_reward_list: ItemAmount[];
}

/** A player in the ranking of all members. */
export interface FamilyUserRank extends Contestant {
  avatar: string;
  avatar_ext_param: number;
  family_name: string;
  family_score: number;
  rank: number;
  /** A row of the reward table, or 0. */
  reward_level: number;
  /** The share of players behind this one, from 0 to 1. */
  percentage: number;
  contribution: number;
}

export interface Contributor extends Contestant {
  avatar: string;
  avatar_ext_param: number;
  contribution_score: number;
}

export interface FamilyTargetGift extends TargetGift {
  /** How many gifts have been claimed, and how many there are. */
  cur_reward_cnt: number;
  max_reward_cnt: number;
}

export interface FamilyTournamentResult {
  reward_id: number;
  tournament_rank: number;
  prosperity: number;
  prosperity_change: number;
  /** The best members. */
  member_info_list: (Omit<Contestant, 'player_id'> & { contribution_score: number })[];
}

declare module '#net/Requests' {
  interface Requests {
    'star_tournament/get_competitor_digest': { args: NoArgs; reply: StarDigest };
    'star_tournament/get_competitor_list': { args: NoArgs; reply: StarCompetitorList };
    'star_tournament/get_target_reward': {
      args: NoArgs;
      reply: { reward_list: ItemAmount[]; target_reward_state: CLAIM_STATE };
    };
    'star_tournament/get_final_reward': { args: NoArgs; reply: { reward_list: ItemAmount[] } };
    /** How the player's rank has changed since the last request. */
    'star_tournament/get_rank_info': { args: NoArgs; reply: StarRankInfo };

    'family_tournament/get_digest': { args: NoArgs; reply: FamilyDigest };
    'family_tournament/get_competitor_list': { args: NoArgs; reply: FamilyCompetitorList };
    'family_tournament/get_user_rank': {
      args: NoArgs;
      reply: { list: FamilyUserRank[]; me: FamilyUserRank };
    };
    'family_tournament/get_contribution': { args: NoArgs; reply: { contribute_list: Contributor[] } };
    'family_tournament/get_task': { args: NoArgs; reply: FamilyTaskReply };
    'family_tournament/done_task': { args: { task_id: number }; reply: TaskDoneReply };
    /** `give_up_cnt` is the number of instant finishes for which the price was shown. */
    'family_tournament/immediate_do_task': {
      args: { task_id: number; give_up_cnt: number };
      reply: TaskDoneReply;
    };
    'family_tournament/get_prize_pool': { args: NoArgs; reply: { prize_pool: number } };
    'family_tournament/get_target_progress': { args: NoArgs; reply: FamilyTargetGift };
    'family_tournament/get_target_reward': { args: NoArgs; reply: { reward_list: ItemAmount[] } };
    /** Without a result to show, the reply is empty. */
    'family_tournament/get_result': { args: NoArgs; reply: { result?: FamilyTournamentResult } };
    'family_tournament/get_reward': { args: NoArgs; reply: { reward_list: ItemAmount[] } };
  }
  interface Pushes {
    /** The player's task has progressed. */
    'family_tournament/dyn_achieve': { achieve_list: TaskProgress[] };
  }
}
