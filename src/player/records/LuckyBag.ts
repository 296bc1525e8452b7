import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** The body is whether to open the page. */
    UPDATE_FUDAI_INFO: boolean;
    /** 1 when a bag can be opened, else 0. */
    UPDATE_FUDAI_RED: 0 | 1;
  }
}

export interface FudaiData {
  /** How many the player has of each claw, by item. */
  fudaiItem: Readonly<Record<string, number | undefined>>;
  /** How many bags can still be opened today. */
  leftNum: number;
  /** The items needed to open one. */
  needItem: Readonly<Record<string, number>>;
}

/** The daily lucky bag, which is opened with claws. */
export class LuckyBag {
  fudaiData: FudaiData | null = null;

  /** 1 for yes, -1 for too few claws, -2 when none is left today. */
  canGetFudaiReward(): 1 | -1 | -2 {
    const { fudaiItem = {}, leftNum = 0, needItem = {} } = this.fudaiData ?? {};
    const isShort = Object.entries(needItem).some(
      ([type, need]) => (fudaiItem[type] ?? 0) < Math.max(1, need),
    );
    if (isShort) return -1;
    return leftNum > 0 ? 1 : -2;
  }

  updateFuDaiInfo(data: FudaiData, showUI: boolean): void {
    this.fudaiData = data;
    notify('UPDATE_FUDAI_INFO', showUI);
    notify('UPDATE_FUDAI_RED', this.canGetFudaiReward() > 0 ? 1 : 0);
  }
}
