import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** The places whose furniture comes in colours. */
    'home/color_pos': Rows<{ iPrice: number }>;
    /** The cost of unlocking a colour, for places that need more than coins. */
    'home/color_unlock_need': Rows<{
      iULType: ColorDoBoxUnlockWay;
      /** By colour: the amount of each item type. */
      arrPrice: readonly Rows<number>[];
    }>;
  }
}

export enum ColorDoBoxUnlockWay {
  useCoin = 1,
  useFurnishingTicket = 2,
}

export interface ColorCost {
  /** -1: the colour costs coins. */
  ul_type: number;
  cost: number;
  mansion_ticket?: number | null;
  adv_mansion_ticket?: number | null;
}

export function isColorPos(prefix: string): boolean {
  return getGeneralConfig('home/color_pos')?.[prefix] !== undefined;
}

/** Returns the coin price of one colour of a place; -1 if it sells no colours. */
export function getColorPrice(prefix: string): number {
  return getGeneralConfig('home/color_pos')?.[prefix]?.iPrice ?? -1;
}

/** The tickets that a colour costs. */
export function getColorCostWay(prefix: string, color: number): ColorCost {
  const need = getGeneralConfig('home/color_unlock_need')?.[prefix];
  if (need?.iULType !== ColorDoBoxUnlockWay.useFurnishingTicket) return { ul_type: -1, cost: 0 };
  const price = need.arrPrice[color] ?? {};
  return {
    ul_type: need.iULType,
    cost: price[ITEM_PROP_TYPE.FURNITURE_TICKET] ?? 0,
    mansion_ticket: price[ITEM_PROP_TYPE.MANSION_TICKET] || null,
    adv_mansion_ticket: price[ITEM_PROP_TYPE.ADV_MANSION_TICKET] || null,
  };
}
