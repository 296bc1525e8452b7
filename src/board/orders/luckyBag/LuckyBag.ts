import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type { Claws } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The body is whether to show the page. */
    UPDATE_FUDAI_INFO: boolean;
    /** 1 when a bag can be opened, else 0. */
    UPDATE_FUDAI_RED: 0 | 1;
  }
}

export interface FudaiData {
  /** The claws that the player has. */
  fudaiItem: Claws;
  /** How many bags can still be opened today. */
  leftNum: number;
  /** The claws needed to open one. */
  needItem: Claws;
}

/** The daily lucky bag, which is opened with claws. */
export class LuckyBag {
  static readonly getInstance = perPlayer(() => new LuckyBag());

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
    const { bag } = PlayerProxy.getCurPlayerProxy();
    const claws = Object.entries(data.fudaiItem).map(([type, amount]) => ({ type: Number(type), amount }));
    // Setting an amount reloads this data, even if the amount is the same.
    bag.syncProp(claws.filter(({ type, amount }) => amount !== bag.getItemAmount(type)));
    notify('UPDATE_FUDAI_INFO', showUI);
    notify('UPDATE_FUDAI_RED', this.canGetFudaiReward() > 0 ? 1 : 0);
  }
}

export function clawImage(type: number): string {
  return ResManager.getResDir(`main/order/icon_zhua0${type % 10}.png`);
}
