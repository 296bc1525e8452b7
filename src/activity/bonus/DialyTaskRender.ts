/*
 * Runs the tab of daily tasks: a sorted list of tasks, and a bar of activity points with gifts
 * along it. `load` sends two independent queries, and their replies fill the list and the bar in
 * whichever order they come. Claims go through `claim` of the base class, which calls `load` again
 * afterwards, so a claimed task refreshes the points and gifts as well. The claim of the last task
 * also brings a big reward, which is shown after the ordinary one.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId } from '#config/rewards';
import { TASK_NOT_DONE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { type Button, Handler, type Node, tween } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import { AniProxy } from '#res/animation/AniProxy';
import type { AwardItem } from '#ui/reward/AwardItem';
import { showGoods } from '#ui/reward/showItems';
import { onClaim, showTrackRow, showTrackStep } from '#ui/showRewardTrack';
import { BonusTab } from './BonusTab';
import type { PresentView } from './PresentView';
import type { DailyTask } from './wire';

const { NOT_REACHED, READY, CLAIMED } = CLAIM_STATE;
/**
 * Tasks to claim come first and claimed ones last.
 */
const ORDER = [READY, NOT_REACHED, CLAIMED];
const FILL_MS = 600;
const THROTTLE = 500;
/** The activity points that fill the bar. */
const FULL = 100;

/** The tab with the day's tasks, and the gifts for the activity points that they bring. */
export class DialyTaskRender extends BonusTab {
  readonly box;
  private readonly rows;

  constructor(page: PresentView) {
    super(page);
    this.box = page.boxTask;
    // Sorting moves a task when its state changes, so a row is identified by the task's own index
    // and not by its place in the list.
    this.rows = page.listContent
      .onRender(page, (row, task: DailyTask) => this.renderTask(row, task))
      .identifyBy(({ index }) => index);
    page.btnBigReward.onClick(page, () => {
      page.boxLihe.visible = false;
    });
  }

  override load(): void {
    const options = { page: this.page };
    GameMessageMgr.ask('daily/query_task', {}, ({ task }) => this.updateList(task), options);
    GameMessageMgr.ask('liveness/query_liveness', {}, (record) => this.updateLiveness(record), options);
  }

  private updateList(tasks: readonly DailyTask[]): void {
    // Within a state the server's order is kept. A task whose state is missing from `ORDER` would
    // not be listed at all.
    this.rows.array = ORDER.flatMap((state) => tasks.filter((task) => task.state === state));
  }

  private renderTask(
    row: Node,
    { index, achieve_id, cnt: count, threshold: needed, reward, state }: DailyTask,
  ) {
    const title = getGeneralConfig('daily/task')?.[achieve_id]?.cDescTextID ?? '';
    const rewards = getRewardContentByRewardId(reward);
    const button = showTrackRow(row, { title, rewards, state }, { count, needed });
    onClaim(button, () => this.getTaskReward(index, button), TASK_NOT_DONE, 'not_finish_task');
  }

  private getTaskReward(index: number, hold: Button): void {
    const claimed = ({ reward_list: data, big_reward_list }: ReplyOf<'daily/get_reward'>) => {
      // Stays undefined unless the reply has a big reward, so an ordinary claim ends with its own
      // award.
      const callback = big_reward_list && Handler.once(null, () => this.getBigReward(big_reward_list));
      notify('COMMON_GET_AWARD', { data, with_bg: true, callback });
    };
    this.claim('daily/get_reward', { index }, hold, claimed);
  }

  /** The day's last task has been claimed. */
  private getBigReward(rewards: readonly AwardItem[]): void {
    const { page } = this;
    // The page may have been closed while the first award was showing. Its box can't be seen then,
    // so the big reward uses the common award window.
    if (!page.isOpen) return notify('COMMON_GET_AWARD', { data: rewards, with_bg: true });
    showGoods(page.bigRewards, rewards);
    page.boxLihe.visible = true;
    AniProxy.playLiHua(page);
    notify('REQ_SYNC_BASIC_INFO');
    notify(
      'REQ_SYNC_PROP',
      rewards.map(({ type }) => type),
    );
  }

  private updateLiveness({ liveness, reward_record }: ReplyOf<'liveness/query_liveness'>): void {
    const { barTask, pbTask, liveness_tip, gifts } = this.page;
    liveness_tip.text = liveness;
    // The bar's value runs from 0 to 1: 45 points give 0.45, and 130 points are held at 1.
    tween(pbTask, { value: Math.min(1, liveness / FULL) }, FILL_MS, 'linearNone');
    for (const [i, { iDailyActiveScore, iAwardID }] of (
      getGeneralConfig('liveness/progress_reward') ?? []
    ).entries()) {
      const gift = gifts.getChildAt(i);
      if (!gift) continue;
      // Centres the gift on its score. With the bar at 84 and 470 wide, a score of 50 puts the
      // centre at 84 + 235 = 319. This works because the box of gifts has the same left edge as
      // the bar's parent.
      gift.x = barTask.x + (barTask.width * iDailyActiveScore) / FULL - gift.width / 2;
      const isReached = liveness >= iDailyActiveScore;
      // The record holds the positions of claimed gifts. It is checked first, since a claimed gift
      // has been reached too.
      const state = reward_record.includes(i) ? CLAIMED : isReached ? READY : NOT_REACHED;
      showTrackStep(gift, {
        title: String(iDailyActiveScore),
        rewards: getRewardContentByRewardId(iAwardID),
        state,
      });
      gift.mouseEnabled = state === READY;
      // This runs on each load, so the old handler must go first; otherwise one tap would send
      // several claims.
      gift.offAll('click').onClick(gift, () => this.getProgressReward(i, gift), { throttle: THROTTLE });
    }
  }

  private getProgressReward(index: number, hold: Node): void {
    this.claim('liveness/get_liveness_progress_reward', { index }, hold, ({ reward_list: data }) =>
      notify('COMMON_GET_AWARD', { data, with_bg: true }),
    );
  }
}
