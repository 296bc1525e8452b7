import type { ItemAmount } from '#config/items';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';

/** Finds the event items that wait in the bag between two turns. It never offers an item that couldn't be used twice. */
export class BagCheck {
  /** By type: the amount at its last presentation. The type is offered again only if some were used since. */
  private readonly presented = new Map<number, number>();

  /** `types` are the item types to look for, in order. */
  constructor(private readonly types: readonly number[]) {}

  /** Leaves a type out, because the turn's own reward of that type has just been presented. */
  skip(type: number): void {
    this.presented.set(type, 0);
  }

  /** Reports the next item, if any. The server confirms it first, because the last event may have used it. */
  findNext(owner: object, found: (item?: ItemAmount) => void): void {
    const { bag } = PlayerProxy.getCurPlayerProxy();
    const prop_type = this.types.filter((type) => bag.hasItem(type) && this.presented.get(type) !== 0);
    if (prop_type.length === 0) return found();
    const take = ({ prop_value }: { prop_value: ItemAmount[] }) => {
      bag.syncProp(prop_value);
      const item = prop_value.find((one) => this.isNew(one));
      if (item) this.presented.set(item.type, item.amount);
      found(item);
    };
    const options = { needReSend: false, onRefused: () => found() };
    GameMessageMgr.ask('user/sync_prop', { prop_type }, take, { ...options, page: owner });
  }

  private isNew({ type, amount }: ItemAmount): boolean {
    return amount > 0 && amount < (this.presented.get(type) ?? Number.POSITIVE_INFINITY);
  }
}
