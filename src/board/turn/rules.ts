import type { Tables } from '#config/Tables';

/** The reward id of a crown, by the strength that its wheel costs. */
export const crownRewardId = (costTimes: number): number => (costTimes === 2 ? 203 : 201);

/** The constant that lists the coins of a turn's knives, by the strength that its wheel costs. */
export const knifeCoinsName = (costTimes: number) =>
  costTimes === 2 ? 'GOLD_FUNDERMENTAL_DOUBLE' : 'GOLD_FUNDERMENTAL';

/** The coin bonus for a number of stars, in percent. */
export function starBonusOf(bonuses: Tables['buff/star_buff'], star: number): number {
  return Object.entries(bonuses).findLast(([least]) => Number(least) <= star)?.[1]?.iPercent ?? 0;
}

/** Adds a star bonus to coins, unless the table of buffs has switched it off. */
export function withStarBonus(coins: number, percent: number, buffs: Tables['buff/buff'] = {}): number {
  const isOn = (buffs.star_buff?.iInit ?? 0) > 0;
  return Math.floor((coins * (100 + (isOn ? percent : 0))) / 100);
}
