import type { StealResult } from './wire';

/** The default of `BACKYARD_VISIT_STEAL_WAITING_TIME`. */
export const STEAL_WAITING_HOURS = 2;

/** The last second of the cooldown after a theft. */
export const cooldownEnd = (lastSteal: number, hours: number): number => lastSteal + hours * 3600;

export const isWin = (spin: Pick<StealResult, 'random_result' | 'threshold'>): boolean =>
  spin.random_result < spin.threshold;
