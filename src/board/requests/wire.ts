import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { ShootItemType } from '../turn/enums';
import type { KnifeHitRecord } from '../turn/KnifeHitInfo';

declare module '#net/Requests' {
  interface Requests {
    /** The wheel in play, or else the next one. */
    'rotary/query_box': { args: { user_id: string }; reply: Box };
    /** The next wheel in place of one that can't be played any more. */
    'rotary/open_box': { args: NoArgs; reply: Box };
    /** Ends the turn when there is a hit for each knife; with fewer it is saved. */
    'rotary/commit_box': { args: BoxHits; reply: Committed };
  }
}

/** A wheel that the server has dealt. */
export interface Box {
  /** The donut, and the number of its layout of crowns. */
  type: number;
  scheme_type: number;
  /** What sits at each place of the layout. */
  itemtype_list: readonly ShootItemType[];
  /** All knives of the turn, and those that are thrown. */
  knife: number;
  knife_list: readonly KnifeHitRecord[];
  /** The strength that it has cost so far. */
  use_tili: number;
  /** The strength that a throw takes; 0 leaves it to the player. */
  cost_times: number;
}

export interface BoxHits {
  user_id: string;
  knife_list: readonly KnifeHitRecord[];
  cost_times: number;
}

export enum BoxState {
  COMMITTED,
  /** This commit has come before: its reward is told once more, not given. */
  STORED,
  /** The turn is over; there is nothing to save. */
  FINISHED,
  /** There is no such wheel. */
  MISSING,
  /** In a refusal: the player hasn't enough strength. */
  NO_STRENGTH = 5,
}

export interface Committed {
  state: BoxState;
  reward: readonly ItemAmount[];
  /** The strength that the wheel has cost so far. */
  use_tili: number;
}
