import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { AdventureState, SkipType } from './enums';

/** A player's flight, and what they can use in it. */
export interface CatAdventureData {
  adventure_state: AdventureState;
  /** The level that is being played; 0 before a flight. */
  level: number;
  /** In metres. */
  height: number;
  /** The player's copters and darts. */
  activity_items: ItemAmount[];
  /** What the last balloon held; empty for the eagle. */
  level_reward_list: ItemAmount[];
  /** What the flight has collected. */
  reward_list: ItemAmount[];
  /** What waits at the top, once the cat is there. */
  max_level_reward_list?: ItemAmount[];
  /** How often the eagle can still be driven away. */
  revive_cnt: number;
  skip_type: SkipType;
  /** The energy spent today. */
  day_cost: number;
  /** The last energy reward claimed today, or -1. */
  last_award_index: number;
}

interface Flight {
  cat_adventure_data: CatAdventureData;
}

declare module '#net/Requests' {
  interface Requests {
    'cat_adventure/cat_adventure_data': { args: NoArgs; reply: Flight };
    /** Takes a copter. */
    'cat_adventure/start_adventure': { args: NoArgs; reply: Flight };
    /** Opens a balloon of the level. */
    'cat_adventure/next_level': { args: { level: number }; reply: Flight };
    /** Drives the eagle away and skips its level. */
    'cat_adventure/skip_level': { args: { skip_type: SkipType; level: number }; reply: Flight };
    /** Ends the flight and pays what it has collected. The eagle keeps half. */
    'cat_adventure/runaway': { args: NoArgs; reply: Flight & { reward_list: ItemAmount[] } };
    /** Pays the next reward for the energy spent today. */
    'cat_adventure/get_cost_award': {
      args: NoArgs;
      reply: { reward_list: ItemAmount[]; activity_items: ItemAmount[] };
    };
  }
}
