const DAY_MS = 86_400_000;
/** The game's calendar is that of UTC+8. */
export const ZONE_MS = 8 * 3_600_000;

/**
 * The number of the server's day at a server time in milliseconds, counted from 1970. It changes at midnight in UTC+8,
 * wherever the player is; limits and rewards of a day start again then.
 */
export function serverDay(time: number): number {
  return Math.floor((time + ZONE_MS) / DAY_MS);
}
