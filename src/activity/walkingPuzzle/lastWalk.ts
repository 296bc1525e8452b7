import { Now } from '#core/serverTime';
import { serverDay } from '#core/time/rules';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const KEY = 'last_walkdog_time';

export function rememberWalk(): void {
  LocalStorageMgr.setUserItem(KEY, Now());
}

/** Whether the player has finished a walk today, on this device. */
export function hasWalkedToday(): boolean {
  return serverDay(Number(LocalStorageMgr.getUserItem(KEY) ?? 0)) === serverDay(Now());
}
