import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId, type RewardItem } from '#config/rewards';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { getRewardID } from './rules';

/** Looks up what the small goals' boxes hold. */
export class SmallGoalMgr {
  static readonly getInstance = perPlayer(() => new SmallGoalMgr());

  /** The little activities, with their times in server seconds. Their feature sets this when its digest arrives. */
  activity_list: readonly { activity_id: string; start_time: number; end_time: number }[] = [];

  get levelsPerBox(): number {
    return getGeneralConfig('small_goal/args')?.LEVELS_PER_BOX ?? 1;
  }

  getReward(boxId: number): RewardItem | undefined {
    const now = Now() / 1000;
    const running = this.activity_list.filter(
      ({ start_time, end_time }) => start_time <= now && now <= end_time,
    );
    const id = getRewardID(
      boxId,
      getGeneralConfig('small_goal/level_reward') ?? [],
      getGeneralConfig('small_goal/repeat_level_reward') ?? [],
      running.map(({ activity_id }) => activity_id),
    );
    return id === undefined ? undefined : getRewardContentByRewardId(id)[0];
  }
}
