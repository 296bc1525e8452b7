import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'rotary/events': Rows<EventRow>;
    'rotary/event_args': EventArgs;
    /** In ascending order of `iNum`. */
    'ad/award': readonly AdAwardRow[];
  }
}

/** Something that a wheel can bring besides its coins. */
export interface EventRow {
  /** One of these item types is picked. */
  arrItem: readonly number[];
  iNum: number;
  iWeight: number;
  /** It is dealt from this many stars, while its view flag is open and the player holds less than `iMost`. */
  iStar: number;
  cFlag?: string;
  iMost?: number;
  /** 1 if it needs another player as its target. */
  iNeedsPlayers?: 1;
}

interface EventArgs {
  /** The fewest and the most wheels from one event to the next. */
  WHEELS_BETWEEN: readonly [number, number];
  GIFT_GOLD: number;
  GIFT_OTHER_GOLD: number;
  /** The bonus on a gift's coins, by the buff of a leaderboard perk. */
  GIFT_PERK_PERCENT: Rows<number>;
  TRICK_GOLD: number;
  TRICK_SHIELDED_GOLD: number;
  /** What a victim with no shield and no furniture to damage loses. */
  TRICK_LOSE_GOLD: number;
  /** The probability of the rare gift, from 0 to 1. */
  COIN_GIFT_CHANCE: number;
  GUESS_RIGHT_GOLD: number;
  GUESS_WRONG_GOLD: number;
  DOG_NAMES: readonly [chinese: readonly string[], latin: readonly string[]];
}

export interface AdAwardRow {
  /** The number of refused ads from which the row applies. */
  iNum: number;
  iRedBagTimes: number;
}

/** How a special coin is claimed. It is sent as the first of the item's `int_args`. */
export enum CoinClaim {
  BASE,
  /** Multiplied after an ad or a share. */
  RAISED,
}

/** The multiplier that an ad or a share unlocks. It grows with the number of offers that the player has refused. */
export function coinMultiplier(rows: readonly AdAwardRow[], refusals: number): number {
  return rows.findLast(({ iNum }) => refusals >= iNum)?.iRedBagTimes ?? 0;
}

/** The coins of the free thousand-gold claim. */
export function freeThousandGold(fullAmount: number): number {
  return Math.floor(fullAmount / 1000);
}

/** The reward for both sides of a friend's help with a super red bag. */
export const RED_BAG_HELP_REWARD = 2905;

/** The rare gift that may come with multiplied coins. */
export const COIN_GIFT_REWARD = 2908;
