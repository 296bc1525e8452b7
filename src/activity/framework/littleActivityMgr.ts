import { SmallGoalMgr } from '#board/newCrown/smallGoal/SmallGoalMgr';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import {
  type ActivityDigest,
  type ActivityRank,
  ActivityRankType,
  type ActivityUserInfo,
  type DigestEntry,
  type Little_Activity_Id,
} from './wire';

const nextRound = perPlayer(() => new CountdownRenderer());

/** What the server has reported about the little activities. */
export class littleActivityMgr {
  static readonly getInstance = perPlayer(() => new littleActivityMgr());

  digest_data: ActivityDigest = { activity_list: [] };
  /** The activity that was entered last, and the player's place in it. */
  user_info_data: ActivityUserInfo | null = null;
  /** Whether the player has chosen an activity, and the server hasn't let them in yet. */
  isEntering = false;
  private readonly rank_data = new Map<string, ActivityRank>();

  getDigestDataById(id: Little_Activity_Id): DigestEntry | undefined {
    return this.digest_data.activity_list.find(({ activity_id }) => activity_id === id);
  }

  /** Stores the running activities, and asks for them again when the first round ends. */
  setDigest(digest: ActivityDigest): void {
    const { activity_list } = digest;
    this.digest_data = digest;
    SmallGoalMgr.getInstance().activity_list = activity_list;
    if (activity_list.length === 0) return nextRound().stop();
    const firstEnd = Math.min(...activity_list.map(({ end_time }) => end_time));
    nextRound().refreshAt(firstEnd * 1000, () => notify('GET_LITTLE_ACTIVITY_DIGEST'));
  }

  getRank(id: Little_Activity_Id, type: ActivityRankType): ActivityRank | undefined {
    return this.rank_data.get(`${id}/${type}`);
  }

  setRank(id: Little_Activity_Id, type: ActivityRankType, rank: ActivityRank): void {
    this.rank_data.set(`${id}/${type}`, rank);
    const info = this.user_info_data;
    if (type === ActivityRankType.ZONE && info?.activity_id === id) info.zone_rank = rank.rank_me.rank;
  }
}
