import type { NoArgs } from '#net/Requests';
import type { KnifeHitRecord } from '../turn/KnifeHitInfo';

declare module '#net/Requests' {
  interface Requests {
    /** The running challenge's turn. Rejected if no challenge is running. */
    'knife_challenge/query_box': { args: NoArgs; reply: ChallengeTurn };
    /** Starts a challenge, unless one is running. */
    'knife_challenge/open_box': { args: NoArgs; reply: ChallengeTurn };
    /** Ends the turn if all crowns are hit or all knives are thrown. Otherwise it only saves the turn. */
    'knife_challenge/commit_box': {
      args: { knife_list: readonly KnifeHitRecord[]; version: string };
      reply: ChallengeCommitted;
    };
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** The reward id of each milestone, by its level. "0" has the reward for matching one's record. */
    'crown/reward_info': Readonly<Record<string, number | undefined>>;
    /** In rising order, each from its level on: the donuts' difficulty, and the knives beyond one per crown. */
    'crown/hard_config': readonly { iFromLevel: number; iHard: number; iSpareKnife: number }[];
  }
}

declare module '#player/records/Ranks' {
  interface RankEntry {
    month_card_lv?: number;
    week_challenge_level?: number;
  }
}

export const RANK_TYPE = 'world_challenge_rank';

export interface ChallengeTurn {
  /** The donut. */
  type: number;
  /** The level's own knives, and the saved ones that are left. */
  knife: number;
  save_knife: number;
  knife_list: readonly KnifeHitRecord[];
  /** Where the crowns are. */
  angle_list: readonly number[];
  rule: string;
  hard: number;
  /** The level in play, and the highest ones passed ever and today. */
  level: number;
  high_level: number;
  day_high: number;
  /** From 0; negative without a place. */
  rank_place: number;
  version: string;
  /** Above 0 if today's record reward has been given. */
  high_reward?: number;
  /** The level that earns the record reward. */
  award_level?: number;
}

export enum ChallengeResult {
  GOES_ON,
  OVER,
  REFUSED,
}

export interface ChallengeCommitted {
  ret: ChallengeResult;
  reason?: string;

  // If the challenge goes on: the players just overtaken, and the places gained.
  surpass_list?: readonly { surpass_icon: string }[];
  rank_up?: number;
  rank_place?: number;

  // If it is over: the level reached, and a player whom it beat.
  level?: number;
  surpass_name?: string;
  suprpass_icon?: string;
}

/** The milestones' levels, in rising order. */
export function milestonesOf(table: object): number[] {
  return Object.keys(table)
    .map(Number)
    .filter((level) => level > 0)
    .sort((a, b) => a - b);
}
