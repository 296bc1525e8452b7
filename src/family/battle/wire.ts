import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { FamilyPkMode, FamilyPkStatus } from '../enums';

/** Only this many dogs fight on each side. */
export const FIGHTERS = 6;

/** A family in a battle. Times are in seconds. */
export interface FamilyPkFamilyData {
  family_id: string;
  name: string;
  leader_info: { icon: string; name: string; star: number };
  score: number;
  /** What families are ranked by. */
  area: number;
  /** From 0, or -1 without a place. */
  pk_rank: number;
  pk_status: FamilyPkStatus;
  /** When the fighting begins, or began. */
  pk_time: number;
  /** When it ends. Once it has ended, when the next battle can be prepared. */
  result_time: number;
}

/** A family that may be chosen as the rival. */
export interface FamilyPkChooseItem {
  /** 1 for the chosen rival. */
  status: 0 | 1;
  family_data: FamilyPkFamilyData;
  /** What each member gets for beating it completely. */
  reward_list: ItemAmount[];
  /** From 0 to 5, in halves. */
  difficulty: number;
}

export interface FamilyPkChoice {
  choose_list: FamilyPkChooseItem[];
}

interface Face {
  player_id: string;
  name: string;
  icon: string;
  avatar: string;
  avatar_ext_param: number;
}

/** A member's dogs of one kind. */
export interface FamilyPkPetInfo {
  type: string;
  count: number;
  total_price: number;
  /** Their best grade. */
  max_evaluate: number;
  hp: number;
  max_hp: number;
  clothes_id: number;
  /** 1 if they are beaten. */
  is_died?: 0 | 1;
  killer?: Face;
}

/** A member with their dogs by kind: a floor of the rival's house. */
export interface FamilyPkMemberInfo {
  player: Face & { star: number };
  pet_list: Record<string, FamilyPkPetInfo>;
}

/** A dog in a fight. */
export interface FamilyPkFightPet {
  type: string;
  evaluate: number;
  clothes_id: number;
  /** The trait that it is known for. Dogs attack better if they share the target's. */
  tag: number;
  hp: number;
  lv: number;
  fight_point: number;
  pet_index: number;
}

export interface S2CFamilyPkFightPets {
  self_pets: FamilyPkFightPet[];
  other_pets: FamilyPkFightPet[];
  contribution: number;
  /** Seconds until the player's tired dogs have recovered. */
  recover_time: number;
}

export interface S2CFamilyPkPreFight extends Omit<S2CFamilyPkFightPets, 'contribution'> {
  self_player: Face & { contribution: number };
  other_player: Face & { gender: number; month_card_lv: number };
}

export interface S2CFamilyPkAttack {
  /** How hard the blow was, up to 3. */
  hit_type: 1 | 2 | 3;
  /** Whether the target fell. Otherwise the attacker did. */
  success: boolean;
  self_pet: FamilyPkFightPet;
  other_pet: FamilyPkFightPet;
  contribution: number;
  recover_time: number;
  reward_list: ItemAmount[];
  /** For the last of the member's dogs of this kind. */
  big_reward_list: ItemAmount[];
  /** How many of them have been beaten. */
  conquer_pet_num: number;
  /** How many times the player has beaten all of a kind in this battle. */
  conquer_type_num: number;
}

export interface S2CFamilyPkFightResult {
  success: boolean;
  /** What the player has won from this target. */
  reward_list: ItemAmount[];
  /** The player's duels in this battle. */
  history: { win_cnt: number; lose_cnt: number };
}

/** A reward on the way to beating the rival. */
export interface BattleStep {
  /** Its place on the bar, from 0 to `max_num`. */
  index: number;
  /** 0 ahead, 1 claimable, 2 claimed. */
  status: number;
  reward_list: ItemAmount[];
}

export interface S2CFamilyBattleProgress {
  max_num: number;
  cur_num: number;
  reward_progress: BattleStep[];
}

/** How a battle ended for the player's family. */
export interface FamilyBattleResult extends S2CFamilyBattleProgress {
  is_peak: 0 | 1;
  is_win: 0 | 1;
  /** The beaten rival, or how many were beaten in a peak battle. */
  rival_name: string;
  area_change: number;
  /** What the player gets. */
  reward_list: ItemAmount[];
}

export interface S2CFamilyPeakRivalList {
  before_family_data: FamilyPkFamilyData[];
  cur_family_data: FamilyPkFamilyData[];
  after_family_data: FamilyPkFamilyData[];
}

/** Shares of the players that one has passed, from 0 to 1. */
export interface S2CFamilyPeakUserRankReward {
  percentage: number;
  next_percentage: number;
  /** Absent if there is no higher reward. */
  next_reward_level?: number;
}

export interface FamilyPeakUserRankItem extends Face {
  gender: number;
  /** From 0, or -1 without a place. */
  rank: number;
  /** How many dogs they have beaten. */
  cnt: number;
  family_name: string;
  family_score: number;
  /** A key of the reward table, or 0. */
  reward_level: number;
  percentage: number;
}

export interface S2CFamilyPeakUserRankList {
  list: FamilyPeakUserRankItem[];
  me: FamilyPeakUserRankItem;
  end_time: number;
  next_start_time: number;
}

export interface S2CFamilyDetail {
  family_data: FamilyPkFamilyData;
  /** The top floor first. */
  member_data: FamilyPkMemberInfo[];
  /** The kinds to show, or all if empty. */
  pet_type_list: string[];
}

interface Target {
  /** A member of the rival family. */
  player_id: string;
  /** The kind of dog. */
  type: string;
}

declare module '#config/Tables' {
  interface Tables {
    'family_pk/args': {
      /** Free tickets a day. */
      DAILY_TICKETS: number;
      /** Hours until a tired dog has recovered. */
      RECOVER_HOURS: number;
      /** What each member gets for beating a rival, and more for each point of difficulty. */
      RIVAL_COIN: number;
      DIFFICULTY_COIN: number;
      /** What everyone gets, however the battle ends. */
      LEAST_COIN: number;
      /** For each beaten dog, by its grade. */
      DOG_COIN: number;
      /** For the last dog of a kind. */
      KIND_COIN: number;
      KIND_FOOD: number;
      /** What a family gains in area by beating its rival completely. */
      AREA: number;
      /** What each rival beaten in a peak battle adds to the family's pool. */
      PEAK_COIN: number;
      PEAK_FOOD: number;
    };
    /** From which share of the rival's dogs the family's members get each reward. */
    'family_pk/progress': readonly { fShare: number; iReward: number }[];
    /** What a player gets for their standing in a peak battle, by level; the best first. */
    'family_peak_pk/rank_user_reward': Record<
      string,
      { iReward: number; iProportionText: number; iRewardText: number; fShare: number }
    >;
  }
}

declare module '#player/records/Ranks' {
  /** On the leaderboard of families: the family, in its leader's place. */
  interface RankEntry {
    id?: string;
    area?: number;
    score?: number;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'family/get_family_detail': {
      args: { family_id: string; user_id?: string; scene_type?: number };
      reply: S2CFamilyDetail;
    };

    'family_pk/pk_status': { args: NoArgs; reply: { pk_status: FamilyPkStatus } };
    'family_pk/pk_mode': { args: NoArgs; reply: { mode: FamilyPkMode } };
    /** `ret_code` is 0 once a day while a battle runs. */
    'family_pk/daily_notice': { args: NoArgs; reply: { ret_code: number; is_peak: 0 | 1 } };
    'family_pk/family_base': { args: NoArgs; reply: { family_data: FamilyPkFamilyData } };
    'family_pk/pk_rival_base': { args: NoArgs; reply: { family_data: FamilyPkFamilyData } };
    'family_pk/choose_list': { args: NoArgs; reply: FamilyPkChoice };
    'family_pk/choose_family': { args: { family_id: string }; reply: FamilyPkChoice };
    'family_pk/query_pk_progress': { args: NoArgs; reply: S2CFamilyBattleProgress };
    'family_pk/get_pk_progress_reward': {
      args: { reward_id: number };
      reply: S2CFamilyBattleProgress & { reward_list: ItemAmount[] };
    };
    /** The top floor first. */
    'family_pk/pk_member_list': { args: NoArgs; reply: { member_list: FamilyPkMemberInfo[] } };
    'family_pk/pk_member_info': {
      args: { player_id: string };
      reply: { member_info: FamilyPkMemberInfo };
    };
    /** Lets the other members see what has changed on a floor. */
    'family_pk/notify_member_info': { args: { player_id: string }; reply: NoArgs };
    'family_pk/pk_pre_fight': { args: Target; reply: S2CFamilyPkPreFight };
    /** A refusal carries `player_id` and `pet_type`. */
    'family_pk/pk_attack': {
      args: { user_pet_index: number; player_id: string; player_pet_index: number; pet_type: string };
      reply: S2CFamilyPkAttack;
    };
    'family_pk/get_fight_pets': { args: Target; reply: S2CFamilyPkFightPets };
    'family_pk/pk_fight_result': { args: Target; reply: S2CFamilyPkFightResult };
    /** The result that the player hasn't claimed yet, if there is one. */
    'family_pk/battle_result': { args: NoArgs; reply: { result?: FamilyBattleResult } };
    'family_pk/get_final_reward': { args: { is_peak: 0 | 1 }; reply: { reward_list: ItemAmount[] } };

    'family_peak_pk/reward_pool': { args: NoArgs; reply: { reward_list: ItemAmount[] } };
    'family_peak_pk/rival_list': { args: NoArgs; reply: S2CFamilyPeakRivalList };
    'family_peak_pk/user_rank_reward': { args: NoArgs; reply: S2CFamilyPeakUserRankReward };
    'family_peak_pk/user_rank_list': { args: NoArgs; reply: S2CFamilyPeakUserRankList };
  }

  interface Pushes {
    /** Another member has fought on this floor. */
    'family_pk/member_info': { member_info: FamilyPkMemberInfo };
  }
}
