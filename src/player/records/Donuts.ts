import { getDonutInfoConfig } from '#config/donuts';
import { ITEM_CATEGORY } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { getItemConfig, type ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { Bag } from '../bag/Bag';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_DONUT: { type: number; amount: number; firstDonut: boolean; firstDonutKind: boolean };
  }
}

/** The donuts that the player has made, and which of them appear on the board. */
export class Donuts {
  /** The donut of the wheel in play. */
  rotaryDonutType: number | undefined;
  /** Which donuts appear on the board, by type. Donuts without a record do. */
  picks: Readonly<Record<string, { pick: number } | undefined>> = {};
  private made = 0;

  constructor(private readonly bag: Bag) {}

  /** The player's donuts, the best first. */
  getDonutInBag(): ItemAmount[] {
    const donuts = getDonutInfoConfig();
    const items = getItemConfig();
    return Object.values(this.bag.bagData)
      .flatMap((entries) => entries?.[0] ?? [])
      .filter(({ type }) => items[type]?.iCategory === ITEM_CATEGORY.CATEGORY_DONUT && donuts[type])
      .sort((a, b) => donuts[b.type]!.iLevel - donuts[a.type]!.iLevel || a.type - b.type);
  }

  isDonutPick(type: number): boolean {
    return (this.picks[type]?.pick ?? 1) > 0;
  }

  /** At least one donut must stay picked, and the one in play can't be unpicked. */
  canDonutUnpick(type: number): boolean {
    if (!this.bag.bagData[type] || type === this.rotaryDonutType) return false;
    return this.getDonutInBag().filter((donut) => this.isDonutPick(donut.type)).length >= 2;
  }

  /** How many donuts have been made, which determines the price of the next. */
  getMakeConutCnt(): number {
    return this.made;
  }

  setMakeDonutCnt(count: number): void {
    this.made = count;
  }

  updateDonut(type: number, amount: number, firstMake: number): void {
    const firstDonutKind = !this.bag.hasItem(type);
    this.bag.addProp([{ type, amount }]);
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.INSPIRATION]);
    notify('PULL_RED_POINT_DATA', 'donut');
    notify('UPDATE_DONUT', { type, amount, firstDonut: firstMake > 0, firstDonutKind });
  }
}
