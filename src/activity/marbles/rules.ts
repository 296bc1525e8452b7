import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'marbles_handbook/args': MarbleArgs;
    /** By their ids. */
    'marbles_handbook/handbook': Rows<MarbleRow>;
    /** The marble of each donut and level. */
    'marbles_handbook/compound_info': Rows<Rows<{ iMarbleID: number }>>;
    'marbles_handbook/level_info': Rows<MarbleLevel>;
    /** The price of a refresh at each stage of the shop. */
    'marbles_handbook/refresh_info': readonly { iAmount: number }[];
    'marbles_handbook/reward_info': readonly { iScore: number; iRewardID: number }[];
  }
}

export interface MarbleArgs extends Record<`MARBLES_BUY_COST_LV${1 | 2 | 3 | 4}`, number> {
  MARBLES_BAG_COLUMN: number;
  MARBLES_BAG_ROW: number;
  MARBLES_CAT_CALLOUT: readonly number[];
  /** The refreshes for a free marble. */
  MARBLES_UNIVERSAL_HOODLE_REQUIRED: number;
}

export interface MarbleLevel {
  /** The capsule in front of the donut and behind it. */
  cSkin: string;
  cBottom: string;
  /** The donut's size in percent. */
  iScale: number;
}

type Pair = readonly [number, number];

/** A donut in a capsule. */
export interface MarbleRow {
  cItem: number;
  cName: string;
  iLevel: number;
  /** What it is worth when it is sold. */
  iStar: number;
  iSole: 0 | 1;
  /** What merging three marbles into this one brings. */
  iCompoundReward?: number;
  /** Different marbles and stars that the player must have collected before the shop sells this donut. */
  cConditions?: Pair;
  /** On the first marble only: the marbles of the highest level and the player's stars for each stage of the shop. */
  cConditions2?: Pair;
  cConditions3?: Pair;
  cConditions4?: Pair;
}

export const FIRST_MARBLE = 10_001;
export const TOP_LEVEL = 5;
/** How many equal marbles merge. */
export const TRIPLE = 3;

type Stage = 1 | 2 | 3 | 4;

/** The stage of the shop, which sets its prices. */
export function shopStage(handbook: Rows<MarbleRow>, bag: Record<string, number>, star: number): Stage {
  const best = Object.values(bag).filter((id) => handbook[id]!.iLevel >= TOP_LEVEL).length;
  const first = handbook[FIRST_MARBLE]!;
  const reaches = ([marbles, stars]: Pair = [Infinity, Infinity]) => best >= marbles && star >= stars;
  if (reaches(first.cConditions4)) return 4;
  if (reaches(first.cConditions3)) return 3;
  return reaches(first.cConditions2) ? 2 : 1;
}

/** The donuts that the shop sells to a player, as their first marbles. */
export function donutsOnSale(handbook: Rows<MarbleRow>, marbles: number, stars: number): number[] {
  return Object.entries(handbook).flatMap(([id, row]) => {
    const [needed, neededStars] = row!.cConditions ?? [0, 0];
    return row!.iLevel === 1 && marbles >= needed && stars >= neededStars ? Number(id) : [];
  });
}

/** The cells that hold a marble, in ascending order. */
export const cellsWith = (bag: Record<string, number>, id: number): number[] =>
  Object.keys(bag)
    .map(Number)
    .filter((cell) => bag[cell] === id)
    .sort((a, b) => a - b);
