/** Whether two times are at most `exp` milliseconds apart; false if either is unset. */
export function isNearTime(time1: number, time2: number, exp = 2000): boolean {
  return time1 > 0 && time2 > 0 && Math.abs(time1 - time2) <= exp;
}
