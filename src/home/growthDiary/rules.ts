import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'growth_diary/args': { readonly GIFT_SOLDOUT_COUNT: number };
    /** By pack type. */
    'growth_diary/newgrowth_base': Rows<PackRow>;
    /** By the number of the purchase: what it brings on top, depending on the player's stars. */
    'growth_diary/newgrowth_add': Rows<readonly Bracket[]>;
  }
}

export interface PackRow {
  /** The reward that shows what the goods contain. */
  iResource: number;
  iGoodsID: number;
  /** How often it can be bought between two restocks. */
  iTime: number;
  /** Its worth as a percentage of its price. */
  iDiscount: number;
  /** The reward of each sign-in day. */
  arrSignIn: readonly number[];
}

interface Bracket {
  cStarLimit: readonly [lowest: number, highest: number];
  cResource: number;
}

export enum GrowthGiftpackPurchaseState {
  NotPurchased,
  /** Its sign-in days are running. */
  Purchased,
  Received,
}

/** What a player has done with one type of pack. */
export interface PackHistory {
  purchase_state: GrowthGiftpackPurchaseState;
  sold_counts: number;
  /** The days that have been claimed. */
  sign_in_counts: number;
  /** When the next day can be claimed, in server seconds. */
  next_valid_timestamp: number;
}

export interface GiftpackRecord {
  star: number;
  /** The packs bought since the last restock, and ever. */
  sold_counts: number;
  total_sold_counts: number;
  /** 1 until the advice before buying a small pack has been shown. */
  show_tips: number;
  next_refresh_timestamp: number;
  /** By pack type. */
  sign_in_history: PackHistory[];
}

export const GIFTPACK_VERSION = '1';
export const PACK_TYPES = [0, 1, 2, 3];

/** The id of the extra reward that the next purchase brings, if any. */
export function extraRewardId(
  table: Rows<readonly Bracket[]>,
  { star, total_sold_counts }: Pick<GiftpackRecord, 'star' | 'total_sold_counts'>,
): number | undefined {
  return table[total_sold_counts + 1]?.find(
    ({ cStarLimit: [lowest, highest] }) => star >= lowest && star <= highest,
  )?.cResource;
}

/** Whether a pack's next day can be claimed. `now` is in milliseconds. */
export function isSignInDue({ purchase_state, next_valid_timestamp }: PackHistory, now: number): boolean {
  return purchase_state === GrowthGiftpackPurchaseState.Purchased && now >= next_valid_timestamp * 1000;
}
