/*
 * Lists the day's tasks and claims their tickets. The tasks are requested on opening, after a
 * resync and when the period's time is up, and each answer comes back as UPDATE_KING_DOG_TASK_VIEW
 * and replaces the rows.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { TASK_NOT_DONE } from '#config/TextId';
import { listen } from '#core/listen';
import type { Node } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { onClaim, showTrackRow } from '#ui/showRewardTrack';
import { sendReqGetTaskReward, sendReqQueryKingTaskInfo } from './requests';
import { taskTitle } from './taskTitle';
import type { AdoptTask, TaskPeriod } from './wire';

/** The day's tasks. */
export class KingDogTasksView extends ui.game.operatingActivities.KingDog.KingDogTasksUI {
  /**
   * Rows are told apart by `task_index`, not by their position in the list.
   */
  private readonly rows = this.taskLists
    .onRender(this, this.renderTask)
    .identifyBy(({ task_index }) => task_index);
  private readonly timeLeft = new CountdownRenderer(this.shopTime);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    listen(this, {
      UPDATE_KING_DOG_TASK_VIEW: (period) => this.updateTaskView(period),
      RESYNC_PLAYER: sendReqQueryKingTaskInfo,
    });
    sendReqQueryKingTaskInfo();
  }

  private updateTaskView({ end_time, tasks }: TaskPeriod): void {
    this.rows.array = tasks;
    // `end_time` is multiplied by 1000 for the countdown, at whose end the next period's tasks are
    // requested.
    this.timeLeft.refreshAt(end_time * 1000, sendReqQueryKingTaskInfo);
  }

  private renderTask(row: Node, task: AdoptTask): void {
    const { task_index, finished_cnt: count, total_cnt: needed, reward_cnt: amount, state } = task;
    const rewards = [{ type: T.KING_DOG_TICKET, amount }];
    const button = showTrackRow(row, { title: taskTitle(task), rewards, state }, { count, needed });
    const claimed = () => {
      // Changed on the local task, so that the button goes without waiting for a new list. The
      // reply may come after the popup has closed, when there are no rows to refresh.
      task.state = CLAIM_STATE.CLAIMED;
      if (!this.destroyed) this.rows.refresh();
    };
    const claim = () => sendReqGetTaskReward(task_index, button, claimed);
    onClaim(button, claim, TASK_NOT_DONE, 'not_finish_task');
  }
}
