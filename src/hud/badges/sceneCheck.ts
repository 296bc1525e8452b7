import { Now } from '#core/serverTime';

const PAUSE_MS = 1000;
let lastCheckTime = -1;

/** Lets a recheck of a scene's badges through at most once a second. */
export function redpont_curscene_precheck(): boolean {
  const now = Now();
  if (lastCheckTime > 0 && Math.abs(now - lastCheckTime) <= PAUSE_MS) return false;
  lastCheckTime = now;
  return true;
}
