import type { BreedArgs } from '../model/tables';

export const BANK_STORAGE_TYPE_LIST = ['ALL_COIN', 'ALL_DOGFOOD'] as const;
export type StorageType = (typeof BANK_STORAGE_TYPE_LIST)[number];

/** The time for which a store has been filling, in seconds. */
export interface IdleWindow {
  start_idle_timestamp: number;
  /** -1 while the window grows with the clock. */
  end_idle_timestamp: number;
}

export interface BankLevelRow {
  iBankLevel: number;
  /** The worth of all adults that this level spans, in units of 10,000. The upper bound allows the next level. */
  iEvaluateRegion: readonly [from: number, to: number];
  /** In units of 10,000 coins. */
  iCoinPerDay: number;
  iDogfoodPerDay: number;
}

const DAY = 86_400;

/** Not capped. */
export function idleTime(
  { start_idle_timestamp: start, end_idle_timestamp: end }: IdleWindow,
  now: number,
): number {
  return (end === -1 ? now : end) - start;
}

export function maxIdleTime(args: BreedArgs, isVip: boolean): number {
  return (args.BANK_IDLE_TIME_MAX + (isVip ? args.VIP_EX_BANK_IDLE_TIME : 0)) * 3600;
}

/** What a store earns in a number of seconds at a bank level; not a whole number. */
export function bankIncome(level: BankLevelRow | undefined, store: StorageType, seconds: number): number {
  if (!level) return 0;
  const perDay = store === 'ALL_COIN' ? level.iCoinPerDay * 10_000 : level.iDogfoodPerDay;
  return (perDay * Math.max(0, seconds)) / DAY;
}

/** What the breeding VIP adds to an amount. */
export function vipExtra(amount: number): number {
  return Math.floor(amount * 0.3);
}

export interface TopUpRow {
  /** The first and last purchase of a day that have this price, counted from 1. */
  iBuyRegion: readonly [first: number, last: number];
  iDiamond: number;
}

/** The diamonds for filling the coin store after `bought` purchases today. The first is free during the bank's tutorial. */
export function topUpPrice(rows: readonly TopUpRow[], bought: number, isTutorial: boolean): number {
  const row = rows.find(({ iBuyRegion: [first, last] }) => first <= bought + 1 && bought + 1 <= last);
  return isTutorial && bought === 0 ? 0 : (row?.iDiamond ?? 0);
}
