import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'dog_family_photo/args': PhotoArgs;
    /** What a dog adds to the score, by its grade. */
    'dog_family_photo/evaluate_score_map': Rows<{ iScore: number }>;
    'dog_family_photo/reward_info': readonly PhotoTier[];
  }
}

export interface PhotoArgs {
  FAMILY_PHOTO_DOG_NUM_MAX: number;
  /** How many dogs can be chosen from. */
  FAMILY_PHOTO_DOG_READY_NUM_MAX: number;
  FAMILY_PHOTO_EXTRA_REWARD: number;
}

/** A score that is rewarded. */
export interface PhotoTier {
  iScore: number;
  iRewardIDList: readonly number[];
}

/** The score of the tier that comes after those of the table. */
export const EXTRA_SCORE = 400;
/** How many of the highest tiers stay hidden until the one before them has been reached. */
const HIDDEN = 2;

/** The scores of all tiers. */
export function tierScores(tiers: readonly PhotoTier[]): number[] {
  return [...tiers.map(({ iScore }) => iScore), EXTRA_SCORE];
}

/** The scores of the tiers that are shown at a score. */
export function shownScores(tiers: readonly PhotoTier[], score: number): number[] {
  const all = tierScores(tiers);
  const first = all.slice(0, -1 - HIDDEN);
  return score < first.at(-1)! ? first : all;
}
