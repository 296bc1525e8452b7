import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { PET_EVENT_TYPE } from './enums';

declare module '#net/Requests' {
  interface Requests {
    'pet_event/get_pet_events': {
      args: { player_id: string };
      reply: { player_id: string; pet_event: PetEvents };
    };
    /** Answers an event in the player's own home, with a `FosterAnswer` or a `RedBagAnswer`. */
    'pet_event/update_pet_event': {
      args: { event_type: PET_EVENT_TYPE; player_id: string; status: number };
      reply: { pet_event: PetEvent };
    };
    /** `player_id` owns the home. Every try but the first follows an ad. */
    'pet_event/steal_pet_red_bag': {
      args: { player_id: string; sender_id: string; by_ad: 0 | 1 };
      reply: RedBagTheft;
    };
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** The story of a foster request, by its status: the text, and the status after each answer. */
    'pet_event/foster': Rows<{ iText: number; iAgree?: number; iRefuse?: number }>;
  }
}

export interface RedBagTheft {
  success: number;
  /** The stake of this try, also if it has failed. */
  coin: number;
  player_id: string;
  sender_id: string;
  event: PetEvent;
}

/** Another player's pet that has come to a home. */
export interface PetEvent {
  event_type: PET_EVENT_TYPE;
  /** The other party. */
  player_id: string;
  player_name: string;
  icon: string;
  star: number;
  gender: number;
  month_card_lv: number;
  /** Below 0 it is over. A foster pet waits for an answer above 0, and has been adopted at 0. */
  event_status: number;
  pet_id?: string;
  pet_name: string;
  /** A red bag's packs, or the reward for fostering. */
  reward_list: ItemAmount[];
  /** When a foster event changes by itself, in seconds. */
  refresh_time: number;
  /** 1 and 2 are rank rewards. */
  redbag_skin?: number;
  meta_info?: RedBagMeta;
}

/** Who has tried to steal from a red bag. */
export interface RedBagMeta {
  steal_list?: { player_id: string; icon: string; coin: number }[];
  /** By visitor. */
  user_steal_stat?: Record<
    string,
    { cnt: number; cur_steal_index: number; last_steal_index: number } | undefined
  >;
  /** By pack. */
  redbag_steal_stat?: Record<string, { steal_cnt: number } | undefined>;
}

export type PetEvents = { [T in PET_EVENT_TYPE]?: PetEvent[] };
