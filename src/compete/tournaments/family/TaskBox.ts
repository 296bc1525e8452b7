/*
 * Draws the family task from the latest server reply and sends the claim or the instant finish.
 * `load` asks for the task, `renderTaskBox` stores the reply and redraws the box, and
 * `dealWithDynAchieve` updates the stored reply as progress comes in. The button handlers read
 * that same reply, so they act on the task that is drawn. A press disables both buttons; a failure
 * enables them here, but after a success they stay disabled until `renderTaskBox` runs again.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getFamilyTournaImmeFinishCostDiamond, getFamilyTournaImmeFinishMaxCnt } from '#config/ranks';
import {
  FINISH_TASK_NOW,
  FREE_FINISHES_LEFT,
  HIGHEST_CONTRIBUTION,
  INSTANT_FINISHES_USED_UP,
  LEADERS_TASK,
  MEMBERS_TASK,
  NO_TASK_NOW,
  TASK_LIMIT_REACHED,
  TASK_NEVER_EXPIRES,
  TASKS_DONE,
  TASKS_DONE_OF,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { type Label, tween } from '#engine';
import { mayRequest } from '#market/orders/diamonds';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import type * as ui from '#ui/pages';
import { showProgressValueByGrid } from '#ui/showProgressValueByGrid';
import { progressText } from '../progressText';
import { sendReqFamilyTournaDoneTask, sendReqFamilyTournaImediateDoTask } from '../requests';
import { tournamentMgr } from '../TournamentMgr';
import type { FamilyTask, FamilyTaskReply } from '../wire';

const FILL_MS = 300;

/** The player's family task: its progress, its time, and the button that claims it or finishes it at once. */
export class TaskBox {
  /**
   * Null until the first reply. Progress and presses that come before it are ignored.
   */
  private reply: FamilyTaskReply | null = null;
  private readonly expiry: CountdownRenderer<Label>;

  constructor(private readonly page: ui.game.championship.QualifyingUI) {
    this.expiry = new CountdownRenderer(page.remain_time);
    page.btnChangeTask.onClick(this, this.onBtnChangeTask);
    page.btnDoTaskDone.onClick(this, this.onBtnDoneTask);
  }

  /** Loads the task. It is drawn when it arrives. */
  load = (): void => {
    const { page } = this;
    GameMessageMgr.ask('family_tournament/get_task', {}, (reply) => this.renderTaskBox(reply), { page });
  };

  renderTaskBox(reply: FamilyTaskReply): void {
    const { page } = this;
    // An empty list leaves `task` undefined, which switches the box to its message.
    const [task] = reply.task_info_list;
    this.reply = reply;
    // The button on the home screen draws its progress from the manager, so it has to learn of the
    // new task too.
    tournamentMgr().setTask(task);
    this.enableTaskBtn(true);
    page.boxCurrentTask.visible = task !== undefined;
    page.emptyTask.visible = task === undefined;
    // Stopped before either branch, or the countdown of the previous task could run on behind the
    // empty message.
    this.expiry.stop();
    if (task) return this.draw(task, reply);
    const { day_finish_cnt, max_day_finish_cnt } = reply;
    // A maximum of -1 stands for no limit. With a maximum of 5, the fifth finished task brings up
    // the limit message.
    const isAtLimit = max_day_finish_cnt !== -1 && day_finish_cnt >= max_day_finish_cnt;
    page.emptyTask.text = getTextById(isAtLimit ? TASK_LIMIT_REACHED : NO_TASK_NOW);
  }

  /** Follows the progress that the server reports while the page is open. */
  dealWithDynAchieve(task: FamilyTask): void {
    // Progress on a task other than the one drawn must not overwrite it.
    if (!this.reply || this.reply.task_info_list[0]?.dyn_achieve_id !== task.dyn_achieve_id) return;
    // Written back into the reply, because the button handlers take their task from there.
    this.reply.task_info_list[0] = task;
    this.page.taskDescript.text = progressText(task);
    this.set_task_progress(task.cnt / task.threshold, false);
    this.drawButtons(task, this.reply);
    this.drawTime(task);
  }

  set_task_progress(value: number, init = true): void {
    const { pr_progress: bar } = this.page;
    // A count of 12 out of 10 gives 1.2; the cap keeps the bar from going past its end. A fresh
    // task sets the bar directly, while pushed progress glides to the new value.
    const shown = Math.min(1, showProgressValueByGrid(value, bar));
    if (init) bar.value = shown;
    else tween(bar, { value: shown }, FILL_MS, 'linearNone');
  }

  private draw(task: FamilyTask, reply: FamilyTaskReply): void {
    const { page } = this;
    const row = getGeneralConfig('tournament/family_tournament_task')?.[task.task_id];
    const {
      is_leader,
      day_finish_cnt: cnt,
      max_day_finish_cnt: threshold,
      max_contribution_score: star,
    } = reply;
    const hasLimit = threshold !== -1;
    page.labName.text = getTextById(is_leader ? LEADERS_TASK : MEMBERS_TASK);
    page.completeCnt.text = GameLanguage.getFormatTextByTextID(hasLimit ? TASKS_DONE_OF : TASKS_DONE, {
      cnt,
      threshold,
    });
    page.msgTips.text = star > 0 ? GameLanguage.getFormatTextByTextID(HIGHEST_CONTRIBUTION, { star }) : '';
    page.taskIcon.skin = row ? ResManager.getResDir(row.cIcon) : '';
    page.star_num.text = row ? `+${row.iTaskScore}` : '';
    page.taskDescript.text = progressText(task);
    this.set_task_progress(task.cnt / task.threshold);
    this.drawButtons(task, reply);
    this.drawTime(task);
  }

  /** A finished task waits for its claim. */
  private drawTime({ cnt, threshold, expire_time }: FamilyTask): void {
    // An `expire_time` of -1 means that the task has no end. Other values are in seconds, hence
    // the factor 1000. `load` can be handed over bare because it is an arrow function and keeps
    // its `this`.
    if (expire_time !== -1 && cnt < threshold) return this.expiry.refreshAt(expire_time * 1000, this.load);
    this.expiry.stop();
    this.page.remain_time.text = getTextById(TASK_NEVER_EXPIRES);
  }

  private drawButtons(task: FamilyTask, { give_up_cnt, max_give_up_cnt }: FamilyTaskReply): void {
    const { btnChangeTask, btnDoTaskDone, labPrice, lingqu } = this.page;
    const isDone = task.cnt >= task.threshold;
    // Prices go by the number of the finish: after 2 instant finishes this asks for the price of
    // the third. Below 0 there are none left, 0 is free, and above 0 is the cost in diamonds.
    const price = getFamilyTournaImmeFinishCostDiamond(give_up_cnt + 1);
    btnDoTaskDone.visible = isDone;
    btnChangeTask.visible = !isDone;
    btnChangeTask.gray = price < 0;
    // With 3 allowed and 1 used, a free finish is offered with 2 left. A paid or used-up one gets
    // the plain text, and the used-up one is also gray.
    btnChangeTask.label =
      price === 0
        ? GameLanguage.getFormatTextByTextID(FREE_FINISHES_LEFT, { val0: max_give_up_cnt - give_up_cnt })
        : getTextById(FINISH_TASK_NOW);
    labPrice.visible = !isDone && price > 0;
    labPrice.getChildByName('num').text = price;
    // This runs on each progress report as well, so a pulse that is already playing is left alone;
    // starting it again would make it jump.
    if (isDone && !lingqu.isPlaying) lingqu.play(0, true);
    else if (!isDone) lingqu.reset();
  }

  /** Holds the buttons from a press until the task is drawn again. */
  private enableTaskBtn(enable: boolean): void {
    this.page.btnChangeTask.disabled = this.page.btnDoTaskDone.disabled = !enable;
  }

  /** The task may have changed, or the request may have been lost: loads it again, and lets the player try once more. */
  private readonly failed = (): void => {
    // The refusal can arrive after the player has closed the page, whose nodes must not be touched
    // then.
    if (this.page.destroyed) return;
    // Drawing the task would enable the buttons too, but only if the reply to `load` arrives.
    this.enableTaskBtn(true);
    this.load();
  };

  private onBtnDoneTask(): void {
    const task = this.reply?.task_info_list[0];
    if (!task) return;
    this.enableTaskBtn(false);
    sendReqFamilyTournaDoneTask(task, this.failed);
  }

  private onBtnChangeTask(): void {
    const task = this.reply?.task_info_list[0];
    if (!task || !this.reply) return;
    const { give_up_cnt } = this.reply;
    const price = getFamilyTournaImmeFinishCostDiamond(give_up_cnt + 1);
    // The button is gray in this case but can still be pressed, so that the player gets the
    // reason.
    if (price < 0) return tip(INSTANT_FINISHES_USED_UP);
    // The count and the price are fixed at the press. If the player confirms later, the request
    // still carries the `give_up_cnt` that belongs to the price shown.
    const finish = () => {
      // A free finish skips this check. If it fails, the buttons are still enabled, because they
      // are disabled only just before sending.
      if (price > 0 && !mayRequest(price)) return;
      this.enableTaskBtn(false);
      sendReqFamilyTournaImediateDoTask(task, give_up_cnt, this.failed);
    };
    if (price === 0) return finish();
    const remainCnt = getFamilyTournaImmeFinishMaxCnt() - give_up_cnt;
    // The dialog gets `finish` as its `yes`. Nothing is sent or disabled until that is called, so
    // turning the offer down needs no clean-up.
    notify('SHOW_FAMILY_TOURNA_IMME_TIP', { yes: finish, costDiamond: price, remainCnt });
  }
}
