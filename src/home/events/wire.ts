import type { ItemAmount } from '#config/items';
import type { PET_EVENT_TYPE } from './enums';

/** Another player's pet that has come to a home. */
export interface PetEvent {
  event_type: PET_EVENT_TYPE;
  /** The other party. */
  player_id: string;
  /** Below 0 it is over. A foster pet waits for an answer above 0, and has been adopted at 0. */
  event_status: number;
  pet_id?: string;
  pet_name: string;
  /** A red bag's packs. */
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
