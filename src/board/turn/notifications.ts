import type { KnifeHitScoreType, KnifeHitType, ShootItemType } from './enums';

/** A hit as a board reports it. */
export interface KnifeHit {
  hitType: KnifeHitType;
  /** Each thrown knife has its own. */
  knifeId: string;
  /** Whole degrees on the wheel. */
  pos: readonly number[];
  /** The kinds of the crowns and fruit that were hit, in the order of their places. */
  shootItemType: readonly ShootItemType[];
}

/** The coins of a hit. */
export interface HitScore {
  type: KnifeHitScoreType;
  /** With the bonus of the monthly card, which may leave a fraction. */
  score: number;
  combo: number;
  shootItemType: readonly ShootItemType[];
  /** Without it. */
  raw_score: number;
}

/** How boards, the command of the turn and the displays around a board talk. */
declare module '#core/Notifications' {
  interface Notifications {
    /** Asks for the turn of the classic board, commits it when it is over, or saves it as it is. */
    QUERY_INFO: void;
    COMMIT_INFO: void;
    SYNC_INFO: void;
    KNIFE_SHOOT: void;
    KNIFE_HIT_TURNTABLE_ITEM: KnifeHit;
    /** What a hit brings; an empty list for nothing. */
    KNIFE_HIT_COIN_REWARD: readonly HitScore[];
    /** The combo after a hit. */
    EVENT_UPDATE_COMBO: number;
    /** The server's figure has come: coins that wait to be shown add nothing to it. */
    STOP_HIT_SCORE_ADD: void;
    /**
     * Nothing else will lead to the next turn: the board starts it by itself. For refused queries and commits, and for
     * rewards and events that can't be shown.
     */
    RESUME_TURN: void;
    /** The donut kitchen is there and will be entered; before it, as before a home, the board saves its turn. */
    INIT_DONUT_INFO: void;
  }
}
