import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'cat_adventure/args': CatAdventureArgs;
    /** By level, from 1 to the last one below the top. */
    'cat_adventure/height_reward': Rows<HeightReward>;
    /** The column with the balloons of each reward, by item type. */
    'cat_adventure/reward_map': Rows<ShowColumn>;
  }
}

export interface CatAdventureArgs {
  /** How often the eagle can be driven away in a flight: for nothing, and for an ad or a dart. */
  FREE_MAX_CNT: number;
  PAY_MAX_CNT: number;
  /** Metres per level. */
  LEVEL_HEIGHT: number;
  CAT_ADVENTURE_ONE_KEY_FLY_OPEN_STAR: number;
  /** The energy for each of the day's rewards, on top of the one before. */
  TODAY_ENENGY_COST_LIMIT: readonly number[];
  /** What each of them pays. */
  COST_REWARDS: readonly number[];
  '0M_CALLOUT_ID': number;
  CAT_CALLOUT: readonly number[];
  /** What waits at the top. */
  CAT_ADVENTURE_FINAL_REWARD_ID: number;
}

export type ShowColumn = 'cCoinShow' | 'cFoodShow' | 'cTicketShow';

/** The four balloons of a level for each outcome, as "icon:amount" or "eagle". The first is the one that was picked. */
export interface HeightReward extends Readonly<Record<ShowColumn, string>> {
  iGold: 0 | 1;
  cBirdShow: string;
  /** The chance of the eagle, out of 10,000. */
  iEagleOdds: number;
  /** The weights of coins, dog food and dog tickets. */
  arrWeight: readonly number[];
}

/** What a balloon holds: a reward, or null for the eagle. */
export type BalloonContent = { icon: string; amount: number } | null;

export function parseBalloons(show: string): BalloonContent[] {
  return show.split(',').map((entry) => {
    const [icon = '', amount] = entry.split(':');
    return amount === undefined ? null : { icon, amount: Number(amount) };
  });
}

/** The level at the top, where nothing is left to pick. */
export function topLevel(levels: Rows<HeightReward>): number {
  return Math.max(0, ...Object.keys(levels).map(Number)) + 1;
}

export const amountIn = (items: readonly ItemAmount[] = [], type: number): number =>
  items.find((item) => item.type === type)?.amount ?? 0;
