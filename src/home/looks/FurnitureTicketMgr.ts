import { ConstVal } from '#config/ConstVal';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { homeData } from '../data/homeData';
import type { FurnitureItem } from '../map/FurnitureItem';
import { ColorDoBoxUnlockWay } from '../tables/colors';
import { getHouseAreaIdArr } from '../tables/houses';
import {
  colorOptions,
  colorPositionsOf,
  getFurnishingSelectListItemInfoArr,
  type LookOption,
} from './options';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_FURNITURE_TICKET_SET_REDPOINT: SetListRedPoint;
  }
}

/** A cell of the set box: an area, and an index into its colours. An empty area means none. */
export interface SetListRedPoint {
  areaId: string;
  index: number;
}

/** The guides that introduce furniture tickets, and the badge that suggests where to spend them. */
export class FurnitureTicketMgr {
  static readonly getInstance = perPlayer(() => new FurnitureTicketMgr());

  furnitureSetListRedPointData: SetListRedPoint = { areaId: '', index: -1 };
  /** The furniture whose tap started the first guide. */
  private willOpenFurniture: FurnitureItem | null = null;
  /** The last finished step whose furniture the second guide suggests. */
  private curTaskId = -1;

  moduleIsOpen(): boolean {
    return Boolean(getModuleSwitch('FURNITURE_TICKET_OPEN'));
  }

  /** Starts the first guide in place of a tap on furniture with a locked look. Returns whether it did. */
  holdForGuide(furniture: FurnitureItem): boolean {
    const { guideData } = PlayerProxy.getCurPlayerProxy().guides;
    if (!this.moduleIsOpen() || guideData.guide_first_furniture_ticket_reward !== 0) return false;
    const options = getFurnishingSelectListItemInfoArr(furniture.posIdPrefix);
    if (options.length < 2 || !options.some(({ isLock }) => isLock)) return false;
    this.willOpenFurniture = furniture;
    notify('GUIDE_FIRST_FURNITURE_TICKET');
    return true;
  }

  /** Repeats the tap that the first guide held back, unless that map is gone. */
  tryOpenFurniture(): void {
    const furniture = this.willOpenFurniture;
    this.willOpenFurniture = null;
    if (furniture && !furniture.destroyed) notify('FURNITURE_CLICKED', furniture);
  }

  eventAfterTask(subTaskId: number): void {
    if (ConstVal('FURNITURE_TICKET_GUIDE_TASK_LIST')?.includes(subTaskId)) this.curTaskId = subTaskId;
  }

  tryTriggerFurnitureTicketGuide(): void {
    if (this.curTaskId !== -1) notify('GUIDE_GO_FURNITURE_TICKET', this.curTaskId);
  }

  /** The colours of the shown house, by area. */
  getFurnitureSetCurHouseTaskShowInfo(): Map<number, LookOption[]> {
    const areas = getHouseAreaIdArr(homeData().houseId);
    return new Map(areas.map((areaId) => [areaId, colorPositionsOf(areaId).flatMap(colorOptions)]));
  }

  /** Puts the badge on the cheapest colour that the player's tickets can unlock. */
  checkSetFurnitureListRedPoint(): void {
    let best: SetListRedPoint = { areaId: '', index: -1 };
    let limit = PlayerProxy.getCurPlayerProxy().bag.furnitureTicket + 1;
    for (const [areaId, options] of this.getFurnitureSetCurHouseTaskShowInfo()) {
      for (const [index, { isLock, isBuilded, unlockWay, otherUnlock }] of options.entries()) {
        const isOnOffer = isLock && isBuilded && unlockWay === ColorDoBoxUnlockWay.useFurnishingTicket;
        if (!isOnOffer || otherUnlock.cost >= limit) continue;
        best = { areaId: String(areaId), index };
        limit = otherUnlock.cost;
      }
    }
    this.furnitureSetListRedPointData = best;
    notify('UPDATE_FURNITURE_TICKET_SET_REDPOINT', best);
  }
}
