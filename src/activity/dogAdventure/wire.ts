import type { Battle, FightPlayer } from '#compete/battle/wire';
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { BoxType } from './enums';

export interface TreasureBox {
  box_id: number;
  box_type: BoxType;
  /** When it can be opened, in server seconds; 0 until it has been started. */
  expire_timestamp: number;
}

export interface DogAdventureData {
  /** From 1. */
  current_stage: number;
  treasure_box: TreasureBox[];
  /** The boxes that found no free place, by their ids. */
  abandon_treasure_box: Record<string, TreasureBox>;
  /** 1 while the boss waits. */
  show_challenge: 0 | 1;
  /** What exploring has earned so far, by item type. */
  total_income: Record<string, number>;
  explore_count: number;
  /** The fights against the current boss. */
  challenge_count: number;
  /** 1 after a lost fight, until the player retries or gives up. */
  challenge_state: 0 | 1;
  /** The levels that the player's dogs have gained against the boss. */
  add_level: number;
}

/** Where the search has ended, from 1, and what was there. */
export interface ExploreResult {
  rewards?: { index: number; list: ItemAmount[] };
  treasure_box?: { index: number; box_type: BoxType };
}

export interface BossFight {
  show_challenge: 0 | 1;
  challenge_count: number;
  explore_count: number;
  winner_player_id: string;
  /** The gained levels before this fight, and in it. */
  old_level: number;
  current_level: number;
  process_list: Battle[];
  attack_player_info: FightPlayer;
  current_stage: number;
  /** From 0; -1 without a place. */
  my_rank: number;
}

/** The code of a refusal for want of tickets. */
export const TICKETS_SHORT = -3;

declare module '#net/Requests' {
  interface Requests {
    'dog_adventure/get_dog_adventure_data': { args: NoArgs; reply: DogAdventureData };
    'dog_adventure/explore': { args: { mode: 1 }; reply: { explore_result: ExploreResult[] } };
    'dog_adventure/challenge': { args: NoArgs; reply: BossFight };
    'dog_adventure/abandon_challenge': {
      args: NoArgs;
      reply: Pick<DogAdventureData, 'show_challenge' | 'explore_count'>;
    };
    /** Starts to open a box. */
    'dog_adventure/select_treasure_box': {
      args: { box_id: number };
      reply: { box_id: number; expire_timestamp: number };
    };
    /** Opens a box at once: for nothing when it is ready, otherwise for diamonds. */
    'dog_adventure/open_treasure_box': {
      args: { mode: 1; box_id: number };
      reply: { box_id: number; reward_list: ItemAmount[] };
    };
    'dog_adventure/open_abandon_treasure_box': { args: NoArgs; reply: { reward_list: ItemAmount[] } };
    'dog_adventure/discard_abandon_treasure_box': { args: NoArgs; reply: NoArgs };
    'dog_adventure/purchase_promote_ticket': {
      args: { purchase_count: number };
      reply: { item_list: ItemAmount[] };
    };
  }
}
