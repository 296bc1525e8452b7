import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { IdleWindow, StorageType } from '../bank/rules';
import type { PetBreedInfo } from '../model/wire';
import type { VisitRecordType } from './enums';

declare module '#net/Requests' {
  interface Requests {
    /** Each visit is reported once. */
    'steal_food/unread_record_check': { args: NoArgs; reply: { unread_visit_record?: VisitRecord[] } };
    'steal_food/pull_visit_record': { args: NoArgs; reply: VisitRecords };
    'steal_food/pull_candidate_list': { args: NoArgs; reply: { candidate_list: Candidate[] } };
    'steal_food/find_next_visit_backyard': { args: NoArgs; reply: { next_visited_owner_id?: string } };
    'steal_food/pull_backyard_show_data': { args: Owner; reply: { backyard_show_data: Backyard } };
    /** A lost spin leaves the attempt open: the same request spins again. */
    'steal_food/query_steal_food': { args: Owner; reply: StealResult };
    /** Ends the open attempt, which starts the cooldown. */
    'steal_food/abandon_steal_food': { args: NoArgs; reply: object };
    'steal_food/query_like': { args: Owner; reply: { like_reward?: ItemAmount[] } };
    'steal_food/update_alarm_bell': { args: NoArgs; reply: { alarm_bell_count?: number } };
  }
}

export type Owner = { player_id: string };

/** A player's avatar and frame. */
export interface Head {
  icon: string;
  avatar: string;
  avatar_ext_param?: number;
}

export interface YardOwner extends Owner, Head {
  name: string;
  star: number;
  gender: number;
}

export interface StealState {
  /** 1 unless the two players' dogs differ too much in worth. */
  can_steal?: number;
  /** When the player last stole here, in seconds. */
  last_steal_timestamp?: number;
}

/** Another player's yard, as a visitor sees it. */
export interface Backyard extends StealState {
  user_info: YardOwner;
  breed_pet: { pet_list: { type: string; list: PetBreedInfo[] }[] };
  /** `acc_idle_time` is added to the window's length. */
  breed_pet_bank: { [S in StorageType]?: IdleWindow & { acc_idle_time: number } };
  is_breed_vip?: boolean;
  /** 0 until the player has liked the yard today. */
  today_liked?: number;
}

export interface StealResult extends StealState {
  /** The share of the wheel that wins. */
  threshold: number;
  /** Wins if it is below `threshold`. */
  random_result: number;
  is_alarm_bell_blocked: number;
  reward_list: ItemAmount[];
  /** The seconds of income taken from each store. */
  reduce_idle_time_dict?: { [S in StorageType]?: number };
}

/** What a visitor did in the player's yard. */
export interface VisitSummary {
  user_id: string;
  type: VisitRecordType;
  msg_meta?: { reward_list?: readonly ItemAmount[] };
}

export interface VisitRecord extends VisitSummary, Head {
  timestamp: number;
  /** Grows with each record. */
  tag: number;
  msg_meta: { name: string; reward_list?: readonly ItemAmount[] };
}

export interface VisitRecords {
  visit_record: VisitRecord[];
  /** When the player last stole from each of the others. */
  last_steal_timestamp: Record<string, number | undefined>;
  /** Records with a higher tag are new. */
  oldest_tag: number;
}

/** A yard that is worth a visit. */
export interface Candidate extends Omit<Head, 'avatar_ext_param'> {
  /** A number written as text. */
  avatar_ext_param: string;
  user_id: string;
  name: string;
  gender: number;
  /** The seconds of income in its bank. */
  acc_idle_time: number;
  last_steal_timestamp?: number;
}
