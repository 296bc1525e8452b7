import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { ShootItemType } from '../turn/enums';
import type { KnifeHitRecord } from '../turn/KnifeHitInfo';

declare module '#net/Requests' {
  interface Requests {
    /** The wheel in play, or else the next one. */
    'rotary/query_box': { args: { user_id: string }; reply: Box };
    /** Replaces a wheel that can no longer be played. */
    'rotary/open_box': { args: NoArgs; reply: Box };
    /** Ends the turn if there is a hit for each knife. With fewer hits, it only saves the turn. */
    'rotary/commit_box': { args: BoxHits; reply: Committed };
  }
}

/** A wheel that the server has dealt. */
export interface Box {
  /** The donut type, and the index of its crown layout. */
  type: number;
  scheme_type: number;
  /** The item at each position of the layout. */
  itemtype_list: readonly ShootItemType[];
  /** The turn's total number of knives, and how many have been thrown. */
  knife: number;
  knife_list: readonly KnifeHitRecord[];
  /** The strength spent on this wheel so far. */
  use_tili: number;
  /** The strength cost per throw; 0 lets the player choose. */
  cost_times: number;
  /** Identifies the wheel. */
  version?: string;
}

export interface BoxHits {
  /** The wheel that the hits belong to: a resent save may arrive after the next one has been dealt. */
  version?: string;
  user_id: string;
  knife_list: readonly KnifeHitRecord[];
  cost_times: number;
}

export enum BoxState {
  COMMITTED,
  /** A duplicate commit: the reward is returned again, but not granted twice. */
  STORED,
  /** The turn is over; there is nothing to save. */
  FINISHED,
  /** There is no such wheel. */
  MISSING,
  /** Only in a rejection: the player doesn't have enough strength. */
  NO_STRENGTH = 5,
}

export interface Committed {
  state: BoxState;
  reward: readonly ItemAmount[];
  /** The strength spent on this wheel so far. */
  use_tili: number;
}
