const HOUR = 3_600_000;

/** Days since 1970, which change at midnight in China. */
export function dayOf(now: number): number {
  return Math.floor((now + 8 * HOUR) / (24 * HOUR));
}
