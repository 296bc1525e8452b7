import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { Walk } from './rules';
import type { Hints, Question, RewardStates } from './wire';

/** The current puzzle, and what the server has reported of the day. */
export class WalkingDogManager extends Walk {
  day_cnt = 0;
  userLevel = 1;
  hintCnt = 0;
  /** How many more hints friends and ads can bring today. */
  helpLeft = 0;
  /** When the puzzle arrived, on the server's clock. */
  userLevelTime = 0;
  awardListState: RewardStates = {};

  load({ level_info, day_cnt, user_level, reward_state, ...hints }: Question): void {
    this.startGame(level_info);
    this.day_cnt = day_cnt;
    this.userLevel = user_level;
    this.setHints(hints);
    this.awardListState = reward_state;
    this.userLevelTime = Now();
  }

  setHints({ hint_cnt, help_left }: Hints): void {
    this.hintCnt = hint_cnt;
    this.helpLeft = help_left;
  }
}

export const walkingDog = perPlayer(() => new WalkingDogManager());
