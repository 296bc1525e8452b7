import { clock } from '#engine';

/**
 * Runs `expired` when `owner` has waited this long in the foreground. Time spent in another app, such as an advertised store or
 * a wallet, doesn't count.
 */
export function limitWait(owner: object, seconds: number, expired: () => void): void {
  let left = seconds;
  // After a pause, the clock runs a late loop only once.
  const tick = () => {
    if (--left > 0) return;
    clock.clear(owner, tick);
    expired();
  };
  clock.loop(1000, owner, tick);
}
