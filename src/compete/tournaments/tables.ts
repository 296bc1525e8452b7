import type { Range } from '#config/ranks';

/** What a task counts: a field of the player's record that grows or, with `iSign` -1, is spent. */
export interface FamilyTaskRow {
  cCount: 'coin' | 'dogfood_cnt' | 'star' | 'strength';
  iSign: 1 | -1;
  iThreshold: number;
  /** How long the player has for it, or 0. */
  iHours: number;
  /** What it adds to the family's score. */
  iTaskScore: number;
  cIcon: string;
  /** The text of its progress. */
  cBottomTipsID: number;
}

/** What a place earns. Places count from 1. */
export interface PlaceRow {
  iPlace: Range;
  iReward: number;
}

export interface TournamentArgs {
  /** From this prosperity on, a family's members can see who has contributed most. */
  MIN_PROSPERITY_CONTRIBUTE_RANK: number;
  /** The tasks that a player can finish in a day. */
  TASKS_PER_DAY: number;
  /** The stars that earn the star tournament's gift, and that gift. */
  STAR_TARGET: number;
  STAR_TARGET_REWARD: number;
  /** One of so many finished tasks wins a tenth of the prize pool. */
  PRIZE_ODDS: number;
  PRIZE_FOOD: number;
}

declare module '#config/Tables' {
  interface Tables {
    'tournament/args': TournamentArgs;
    'tournament/family_tournament_task': Readonly<Record<string, FamilyTaskRow | undefined>>;
    'tournament/star_reward': readonly PlaceRow[];
    /** `iProsperity` is added to the family's prosperity. */
    'tournament/family_reward': readonly (PlaceRow & { iProsperity: number })[];
    /** The gifts for a family's score. */
    'tournament/family_target': readonly { iScore: number; iReward: number }[];
    /** By level, the best first: the rewards of the players who are among the best `iPercent`. */
    'family/rank_user_reward': Readonly<
      Record<string, { iPercent: number; iProportionText: number; iRewardText: number; iReward: number }>
    >;
  }
}
