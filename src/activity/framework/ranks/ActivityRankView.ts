/*
 * Shows one activity's leaderboard, with a tab for each kind of ranking. showActivity sets the
 * activity, selects the first tab and starts the countdown; showRanks then redraws whenever the
 * tab changes or a ranking reply is announced. Rankings are read from littleActivityMgr, so the
 * view sends no request itself.
 */
import { getRewardContentByRewardId } from '#config/rewards';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Node } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { CustomTab } from '#ui/CustomTab';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import { littleActivities } from '../activities';
import { activityTimeLeft } from '../frame';
import { littleActivityMgr } from '../littleActivityMgr';
import type { ActivityRankRow, Little_Activity_Id } from '../wire';

/** The places in an activity, among the players of the region or of the world. */
export class ActivityRankView extends ui.game.operatingActivities.RankActivitiesUI {
  own_activity_id?: Little_Activity_Id;

  private readonly tabs = new CustomTab([this.tab_zoom, this.tab_world]);
  private readonly rows = this.rankList.onRender(this, this.render_rank_item);
  private readonly timeLeft = new CountdownRenderer(this.textTime);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.tabs.selectHandler = () => this.showRanks();
    listen(this, { GET_LITTLE_ACTIVITY_RANK_RET: () => this.showRanks() });
  }

  showActivity(id: Little_Activity_Id): void {
    this.own_activity_id = id;
    this.tabs.selectTab(0);
    const { end_time = 0 } = littleActivityMgr.getInstance().getDigestDataById(id) ?? {};
    // Server times are in seconds and the countdown works in milliseconds. The time left is
    // rounded up, so 1500 ms reads as 2 seconds. An activity missing from the digest counts as
    // ending at 0.
    this.timeLeft.resetAndStart(end_time * 1000, (_, ms) => {
      this.textTime.text = activityTimeLeft(Math.ceil(ms / 1000));
    });
  }

  private showRanks(): void {
    const { own_activity_id: id } = this;
    // The tab's index doubles as the ActivityRankType, 0 for ZONE and 1 for WORLD, so the order of
    // the tabs must match the enum.
    const ranks = id && littleActivityMgr.getInstance().getRank(id, this.tabs.selectIndex);
    this.boxEmpty.visible = !ranks;
    this.rankMe.visible = !!ranks;
    this.rows.array = ranks?.rank_list ?? [];
    if (!ranks) return;
    this.render_rank_item(this.rankMe, ranks.rank_me);
    notify('PLAY_EFFECT', 'ui_page_click');
  }

  private render_rank_item(row: Node, { rank, player_info, score, reward_id }: ActivityRankRow): void {
    // An activity without its own scoreText shows the bare score.
    const text = littleActivities[this.own_activity_id!]?.scoreText?.(score) ?? score;
    const rewards = reward_id ? getRewardContentByRewardId(reward_id) : [];
    showRankedRow(row, { ...player_info, rank }, text, { rewards });
  }
}
