import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import type { ChallengeTurn } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The body is a copy of the record. */
    UPDATE_CRWON_LEVEL_INFO: CrownLevelInfo;
  }
}

/** Where the player is in the crown challenge. */
export class CrownLevelInfo {
  hard = 0;
  /** The level in play, and the highest ones passed ever and today. */
  level = 0;
  maxLevel = 0;
  dayMaxLevel = 0;
  rule = '';
  /** From 0; negative without a place. */
  myRank = 0;
  version = '';
  /** Whether today's record reward has been given. */
  highAward = false;
  /** Whether the last reply raised the record. */
  newReward = false;
  /** The level that earns the record reward. */
  awardLevel = 0;
}

export const crownLevelInfo = perPlayer(() => new CrownLevelInfo());

export function setCrownLevelInfo(turn: ChallengeTurn): void {
  const {
    hard,
    level,
    rule,
    version,
    high_level,
    day_high,
    rank_place,
    high_reward = 0,
    award_level = 0,
  } = turn;
  const before = crownLevelInfo();
  updateCrownLevelInfo({
    hard,
    level,
    rule,
    version,
    // The first reply only brings the old record.
    newReward: before.level > 0 && high_level > before.maxLevel,
    maxLevel: high_level,
    dayMaxLevel: day_high,
    myRank: rank_place,
    highAward: high_reward > 0,
    awardLevel: award_level,
  });
}

export function updateCrownLevelInfo(changes: Partial<CrownLevelInfo>): void {
  notify('UPDATE_CRWON_LEVEL_INFO', { ...Object.assign(crownLevelInfo(), changes) });
}
