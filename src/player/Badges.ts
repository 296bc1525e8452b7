import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** Views draw a badge again, by its key. */
    SHOW_COMMON_RED_POINT: string;
    /** The running scene looks at all its badges. */
    CUR_SCENE_CHECK: void;
    FINISHED_ONE_ACHIEVE: { achieve_id: number };
    UPDATE_ACHIEVE_DATA: void;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'red_point/multi_get_red_point': {
      args: { type_list: readonly string[] };
      reply: { red_point_result: Record<string, RedPoint> };
    };
    /** The player has seen what the badge points to. */
    'red_point/cancel_red_point': { args: { type: string }; reply: { type: string; status: number } };
  }
}

/** What the server says of a badge. */
export interface RedPoint {
  /** 1 shows it. */
  status: number;
  /** After how many seconds to ask again; 0 is never. */
  recheck_time?: number;
  /** For what the client judges itself, and for numbers on the badge. */
  cur_data?: Record<string, unknown>;
  /** Achievements that bring the badge up. */
  achieve_listener?: number[];
}

/** The badges that tell of something new, and the achievements that bring them up. */
export class Badges {
  /** By the badge's key. */
  readonly redPointsData: Record<string, RedPoint | undefined> = {};
  finishedAchieveData: number[] = [];

  /** Switches a badge that the server has told of. */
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

  /** The player has just finished an achievement: the badges that wait for it come up. */
  finishOneAchieve(achieve_id: number): void {
    for (const [key, redPoint] of Object.entries(this.redPointsData)) {
      if (redPoint?.achieve_listener?.includes(achieve_id)) this.setRedPointStatus(key, 1);
    }
    if (!this.finishedAchieveData.includes(achieve_id)) this.finishedAchieveData.push(achieve_id);
    notify('FINISHED_ONE_ACHIEVE', { achieve_id });
  }
}
