import { Now } from '#core/serverTime';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const KEY = 'last_walkdog_time';
const HOUR = 3_600_000;

/** The game's day begins at midnight in UTC+8. */
const dayOf = (time: number) => Math.floor((time + 8 * HOUR) / (24 * HOUR));

export function rememberWalk(): void {
  LocalStorageMgr.setUserItem(KEY, Now());
}

/** Whether the player has finished a walk today, on this device. */
export function hasWalkedToday(): boolean {
  return dayOf(Number(LocalStorageMgr.getUserItem(KEY) ?? 0)) === dayOf(Now());
}
