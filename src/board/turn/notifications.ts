import type { KnifeHitScoreType, KnifeHitType, ShootItemType } from './enums';

/** A hit as a board reports it. */
export interface KnifeHit {
  hitType: KnifeHitType;
  /** Unique for each thrown knife. */
  knifeId: string;
  /** Whole degrees on the wheel. */
  pos: readonly number[];
  /** The kinds of the crowns and fruit that were hit, in the same order as `pos`. */
  shootItemType: readonly ShootItemType[];
}

/** The coins of a hit. */
export interface HitScore {
  type: KnifeHitScoreType;
  /** Includes the monthly card's bonus, so it may be fractional. */
  score: number;
  combo: number;
  shootItemType: readonly ShootItemType[];
  /** Excludes the monthly card's bonus. */
  raw_score: number;
}

/** Notifications between the boards, the turn's command and the HUD. */
declare module '#core/Notifications' {
  interface Notifications {
    /** Requests the classic board's turn, commits it when it is over, or saves it unfinished. */
    QUERY_INFO: void;
    COMMIT_INFO: void;
    SYNC_INFO: void;
    KNIFE_SHOOT: void;
    KNIFE_HIT_TURNTABLE_ITEM: KnifeHit;
    /** The coins for a hit; empty if there are none. */
    KNIFE_HIT_COIN_REWARD: readonly HitScore[];
    /** The combo after a hit. */
    EVENT_UPDATE_COMBO: number;
    /** The server's total has arrived, so queued hit scores must not be added to it. */
    STOP_HIT_SCORE_ADD: void;
    /** The donut kitchen has loaded and is about to be entered. */
    INIT_DONUT_INFO: void;
  }
}
