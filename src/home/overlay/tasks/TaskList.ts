/*
 * Runs the task list box: it fills the list from getTaskList, hands taps to the row's own action
 * and plays what follows the replies. A tap passes through `confirm`, and the answer comes back as
 * a notification that either ticks off the matching row or rebuilds the list. `doneAnimation`
 * works as a lock: while it is set, taps and rebuilds are dropped, and one rebuild runs when it
 * completes.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { List, Timeline } from '#engine';
import { NotGoldView } from '#hud/widgets';
import { colors } from '#ui/kit/colors';
import { homeData } from '../../data/homeData';
import { areaOfTask, houseOfTask } from '../../data/rules';
import { houseName } from '../../houses/houseLooks';
import { getHouseAreaInfo } from '../../tables/houses';
import { getTaskInfo } from '../../tables/tasks';
import type { Boxes, Overlay } from '../Boxes';
import { AreaProgressBar } from './AreaProgressBar';
import { doneTimeline, drawTaskCell, ROW_HEIGHT, type TaskCell } from './taskCell';
import { getTaskList, type TaskListRow } from './taskRows';

/** The window's height without rows. */
const FRAME_HEIGHT = 152;

/** The box with what the player can do next, and above it the area's progress. */
export class TaskList {
  private readonly list: List<TaskListRow>;
  private readonly progress: AreaProgressBar;
  private doneAnimation: Timeline | null = null;
  private notGold: NotGoldView | null = null;
  /**
   * Index of the row pressed last. At -1 no cell is found, so doNotGoldAction does nothing.
   */
  private pressed = -1;

  /** `confirm` decides whether a tap on a row's button counts. */
  constructor(
    private readonly view: Overlay,
    private readonly boxes: Boxes,
    private readonly confirm: (action: () => void) => void,
  ) {
    this.list = view.taskList.onRender(view, (cell, row: TaskListRow) => this.onTaskListRender(cell, row));
    this.progress = new AreaProgressBar(view);
    // The wrapper drops the notification's payload, which would otherwise arrive as `isOpening`.
    const update = () => this._doupdateTaskList();
    listen(view, {
      DO_TASK_RET: ({ subTaskId }) => this.tickOff((row) => row.subTaskId === subTaskId),
      // Step rows can carry a posId too, so the check for subTaskId 0 keeps a repair reply from
      // ticking off a step.
      REPAIR_POS_RET: ({ posId }) => this.tickOff((row) => row.subTaskId === 0 && row.posId === posId),
      NEXT_TASK_RET: update,
      CHOOSE_AREA_LOGIC: update,
      UPDATE_HOME_POS_INFO: update,
      UNLOCK_NEW_HOUSE_SUCCESS: update,
      UPDATE_MANSION_TASK_ICON: update,
      QUERY_DAY_FINISHED_HOUSE_PROFIT_REWARD: update,
      FORCE_REFRESH_TASK_LIST: update,
      UPDATE_PROGRESS_BAR: () => this.isOpen && this.progress.updateProgress(),
      NOT_ENOUGH_MONEY: (subTaskId) => this.doNotGoldAction(subTaskId),
    });
  }

  private get isOpen(): boolean {
    return this.boxes.isBoxVisible('tasklist');
  }

  show(): void {
    // The box has to be visible first, because the update returns early while the list isn't open.
    this.boxes._showBox('tasklist');
    this._doupdateTaskList(true);
  }

  closed(): void {
    this.doneAnimation?.destroy();
    // If this stayed set, the next show() would find the lock taken and draw no rows.
    this.doneAnimation = null;
    this.notGold?.destroy();
    this.view.progress.visible = false;
    notify('HIDE_GREEN_POINT');
  }

  /** While a row is leaving, the update waits for it. */
  private _doupdateTaskList(isOpening = false): void {
    if (!this.isOpen || this.doneAnimation) return;
    const { view } = this;
    const { houseId, shownTaskId } = homeData();
    const isAtWork = houseOfTask(shownTaskId) === houseId;
    const rows = getTaskList();
    // Three rows give 152 + 3 * 134 = 554.
    view.upgrademodule.height = FRAME_HEIGHT + rows.length * ROW_HEIGHT;
    view.labArea.text = isAtWork ? getHouseAreaInfo(areaOfTask(shownTaskId)).areaName : houseName(houseId);
    view.labTask.text = isAtWork ? (getTaskInfo(shownTaskId)?.name ?? '') : '';
    // Has to be set before updateProgress, which does nothing while the progress box is hidden.
    view.progress.visible = view.target_label.visible = isAtWork;
    this.progress.updateProgress(isOpening);
    this.list.array = rows;
    notify('SHOW_GREEN_POINT', rows);
  }

  private onTaskListRender(cell: TaskCell, row: TaskListRow): void {
    drawTaskCell(cell, row);
    const act = () => {
      notify('PLAY_EFFECT', 'common_click');
      this.pressed = this.list.array.indexOf(row);
      // Passes the buttons of all drawn rows, not just the pressed one, so that a pending request
      // can hold them together.
      row.act(this.cells().map((one) => one.getChildByName('btnDoTask')));
    };
    cell.getChildByName('btnDoTask').onClick(cell, () => this.doneAnimation || this.confirm(act));
  }

  /**
   * Rows without a cell are left out. The callers index the result by row number, which fits as
   * long as each earlier row has its cell.
   */
  private cells(): TaskCell[] {
    return this.list.array.flatMap((_, index) => this.list.getCell<TaskCell>(index) ?? []);
  }

  private tickOff(isDone: (row: TaskListRow) => boolean): void {
    if (!this.isOpen || this.doneAnimation) return;
    const index = this.list.array.findIndex(isDone);
    // With three rows and a match at index 1, `cell` is the second one and `below` holds the
    // third. Without a match the list is simply rebuilt.
    const [cell, ...below] = index < 0 ? [] : this.cells().slice(index);
    if (!cell) return this._doupdateTaskList();
    notify('PLAY_EFFECT', 'ui_home_done');
    // The points follow the new state at once, while the rows wait for the animation.
    notify('SHOW_GREEN_POINT', getTaskList());
    this.doneAnimation = doneTimeline(cell, below).play();
    this.doneAnimation.once('complete', this.view, () => {
      this.doneAnimation = null;
      this._doupdateTaskList();
    });
  }

  /** Points out the step that is too dear, or with -1 the row that was pressed. */
  private doNotGoldAction(subTaskId: number): void {
    if (!this.isOpen) return;
    const index =
      subTaskId < 0 ? this.pressed : this.list.array.findIndex((row) => row.subTaskId === subTaskId);
    const cell = this.cells()[index];
    if (!cell) return;
    cell.getChildByName('coinLabel').color = colors.bad;
    this.notGold?.destroy();
    this.notGold = new NotGoldView();
    this.notGold.showAbove(cell.getChildByName('btnDoTask'));
    notify('PLAY_EFFECT', 'common_error');
  }
}
