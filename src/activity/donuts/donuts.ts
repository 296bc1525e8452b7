import { turntableData } from '#board/turn/TurntableData';
import { type DonutRow, getDonutInfoConfig } from '#config/donuts';
import { getItemIcon, type ItemAmount } from '#config/items';
import { perPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { SplitItemStr } from '#util/text/SplitItemStr';

/** A donut in a list. */
export interface DonutEntry {
  type: number;
  icon: string;
  level: DonutRow['iLevel'];
  /** Whether it appears on the board, and whether the player can change that. */
  pick: boolean;
  canUnpick: boolean;
  own: boolean;
}

const bag = () => PlayerProxy.getCurPlayerProxy().bag;

/** The donuts that the player has made, and which of them appear on the board. */
export class Donuts {
  /** How many have been made today, which determines the price of the next. */
  made = 0;
  /** The donuts that the player keeps off the board. */
  unpicked: readonly number[] = [];

  /** The player's donuts, the rarest first. */
  getDonutInBag(): ItemAmount[] {
    return collection()
      .filter(([type]) => bag().hasItem(type))
      .map(([type]) => ({ type, amount: bag().getItemAmount(type) }));
  }

  isDonutPick(type: number): boolean {
    return !this.unpicked.includes(type);
  }

  /** At least one donut must stay picked, and the one in play can't be unpicked. */
  canDonutUnpick(type: number): boolean {
    if (!bag().hasItem(type) || type === turntableData().type) return false;
    return this.getDonutInBag().filter((donut) => this.isDonutPick(donut.type)).length >= 2;
  }

  /** Every kind of donut, the rarest first. */
  entries(): DonutEntry[] {
    const entries = collection().map(([type, { iLevel: level }]) => ({
      type,
      icon: ResManager.getResDir(getItemIcon(type)),
      level,
      pick: this.isDonutPick(type),
      canUnpick: this.canDonutUnpick(type),
      own: bag().hasItem(type),
    }));
    // Kinds with the same icon share one place.
    return entries.filter(({ icon }, i) => entries.findIndex((other) => other.icon === icon) === i);
  }

  /** The kinds that the player has, all kinds, and the stars that the former have brought. */
  progress(): { kinds: number; all: number; stars: number } {
    const donuts = getDonutInfoConfig();
    const owned = this.getDonutInBag();
    return {
      kinds: owned.length,
      all: Object.keys(donuts).length,
      stars: owned.reduce((sum, { type }) => sum + amountIn(donuts[type]!.cReward), 0),
    };
  }
}

export const donuts = perPlayer(() => new Donuts());

/** The amount of a reward's first item. */
export const amountIn = (reward: string): number => SplitItemStr(reward)[0]?.amount ?? 0;

function collection(): [type: number, row: DonutRow][] {
  const rows = Object.entries(getDonutInfoConfig()).map(([type, row]): [number, DonutRow] => [
    Number(type),
    row!,
  ]);
  return rows.sort(([a, one], [b, other]) => byText(other.iLevel, one.iLevel) || a - b);
}

const byText = (a: string, b: string): number => (a < b ? -1 : a > b ? 1 : 0);
