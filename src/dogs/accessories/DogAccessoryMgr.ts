import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { perPlayer, playerId } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import type { DevelopProgress } from '../model/wire';
import { KindRules } from './rules';
import type { DevelopData, ShowKind } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** A player's items of one kind have been stored. */
    UPDATE_ACCESSORY_DATA: { data: DevelopData; userID: string };
  }
}

export const rulesOf = (kind: ShowKind): KindRules => new KindRules(kind, getGeneralConfig);

export function ticketCount(kind: ShowKind): number {
  return PlayerProxy.getCurPlayerProxy().bag.getItemAmount(rulesOf(kind).args.TICKET_ITEM_TYPE);
}

/** The price of tickets in diamonds. */
export function calcTicketCost(kind: ShowKind, count: number): number {
  return count * rulesOf(kind).args.TICKET_COST;
}

/** The accessories and development items of each player that has been queried. */
export class DogAccessoryMgr {
  static readonly getInstance = perPlayer(() => new DogAccessoryMgr());

  private readonly records = new Map<string, DevelopData>();

  updateDevelopData(data: DevelopData, userID: string): void {
    this.records.set(`${userID}/${data.kind}`, data);
    notify('UPDATE_ACCESSORY_DATA', { data, userID });
  }

  /** Nothing for an item that the player doesn't own. */
  getProgress(kind: ShowKind, key: number, userID = playerId()): DevelopProgress | undefined {
    return this.records.get(`${userID}/${kind}`)?.quality[key] ?? undefined;
  }
}
