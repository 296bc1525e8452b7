import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** Redraws the badge with this key. */
    SHOW_COMMON_RED_POINT: string;
    /** Makes the current scene recheck all its badges. */
    CUR_SCENE_CHECK: void;
    FINISHED_ONE_ACHIEVE: { achieve_id: number };
    UPDATE_ACHIEVE_DATA: void;
  }
}

/** A badge's state on the server. */
export interface RedPoint {
  /** 1 shows it. */
  status: number;
  /** Seconds until the state should be requested again; 0 means never. */
  recheck_time?: number;
  /** Data for badges that the client evaluates itself, and for badge counts. */
  cur_data?: Record<string, unknown>;
  /** Achievements that turn the badge on. */
  achieve_listener?: number[];
}

/** Notification badges, and the achievements that turn them on. */
export class Badges {
  /** By the badge's key. */
  readonly redPointsData: Record<string, RedPoint | undefined> = {};
  finishedAchieveData: number[] = [];

  /** Sets a badge's status, if the server has sent that badge. */
  setRedPointStatus(redPointType: string, status: number): void {
    if (!(redPointType in this.redPointsData)) return;
    const redPoint = this.redPointsData[redPointType];
    if (redPoint) redPoint.status = status;
    notify('SHOW_COMMON_RED_POINT', redPointType);
  }

  updateAchieveData(achieveIds: readonly number[] = []): void {
    this.finishedAchieveData = [...achieveIds];
    notify('UPDATE_ACHIEVE_DATA');
  }

  /** Turns on the badges that listen for an achievement that was just completed. */
  finishOneAchieve(achieve_id: number): void {
    for (const [key, redPoint] of Object.entries(this.redPointsData)) {
      if (redPoint?.achieve_listener?.includes(achieve_id)) this.setRedPointStatus(key, 1);
    }
    if (!this.finishedAchieveData.includes(achieve_id)) this.finishedAchieveData.push(achieve_id);
    notify('FINISHED_ONE_ACHIEVE', { achieve_id });
  }
}
