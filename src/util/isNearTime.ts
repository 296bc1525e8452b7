/** Whether two points in time lie no further apart than `exp` milliseconds; a time that was never set is near none. */
export function isNearTime(time1: number, time2: number, exp = 2000): boolean {
  return time1 > 0 && time2 > 0 && Math.abs(time1 - time2) <= exp;
}
