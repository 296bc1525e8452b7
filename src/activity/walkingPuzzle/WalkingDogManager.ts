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
  private levelId = 0;

  /** Starts a puzzle. One that is still being solved keeps its path, with the hints that have been spent on it. */
  load(question: Question): void {
    if (question.level_id !== this.levelId || this.isComplete) this.startGame(question.level_info);
    this.levelId = question.level_id;
    this.userLevelTime = Now();
    this.loadDay(question);
  }

  /** Takes over what has changed in the day, and leaves the path as the player has drawn it. */
  loadDay({ day_cnt, user_level, reward_state, ...hints }: Question): void {
    this.day_cnt = day_cnt;
    this.userLevel = user_level;
    this.awardListState = reward_state;
    this.setHints(hints);
  }

  setHints({ hint_cnt, help_left }: Hints): void {
    this.hintCnt = hint_cnt;
    this.helpLeft = help_left;
  }
}

export const walkingDog = perPlayer(() => new WalkingDogManager());
