import { ConstVal } from '#config/ConstVal';
import type { HomeTaskState } from './records';

const SPECIAL_SHARE_ID = 100;

/** The achievements of a home that the player is invited to share. */
export class HomeShares {
  areaShare = false;
  houseShare = false;
  specialShare = false;
  specialShareId = 0;
  /** The task that finished the area or house. */
  taskId = 0;

  /** Marks what a task has completed. A house's last task also completes an area, and is shared as the house. */
  markShare(task: HomeTaskState): void {
    if (task.areaFinished) this.taskId = task.taskId;
    if (task.houseFinished) this.houseShare = true;
    else if (task.areaFinished) this.areaShare = true;
    if (task.finished && task.taskId === ConstVal('HOME_SPECIAL_SHARE_TASK')) {
      this.specialShare = true;
      this.specialShareId = SPECIAL_SHARE_ID;
    }
  }

  /** The share page has been closed. */
  clearShare(): void {
    this.areaShare = this.houseShare = this.specialShare = false;
  }

  /** The home is being left. The special share stays due. */
  reset(): void {
    this.areaShare = this.houseShare = false;
  }
}
