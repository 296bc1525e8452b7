import { ConstVal } from '#config/ConstVal';
import { SpaceTime } from '#config/time/SpaceTime';
import { Now } from '#core/serverTime';
import { clock, stage } from '#engine';
import { nofifyAddictLimit } from '#util/input';

/** Minors may play on the evenings of holidays, by the server's clock. Raises `ADDICT_LIMIT_TRRIGER` when that is over. */
export function checkAddiction(isAdult: boolean): void {
  stopAddictionCheck();
  if (isAdult) return;
  const now = new SpaceTime(Now());
  const left = now.isHoliday() ? timeLeft(now) : 0;
  if (left > 0) clock.once(left, stage, nofifyAddictLimit);
  else nofifyAddictLimit();
}

/** Stops the check; the next login starts it again. */
export function stopAddictionCheck(): void {
  clock.clear(stage, nofifyAddictLimit);
}

/** Milliseconds until the window closes; 0 outside it. */
function timeLeft(now: SpaceTime): number {
  const [startHour, startMinute, endHour, endMinute] = ConstVal('CHILD_PLAY_TIME', [20, 0, 20, 55]);
  const at = (hour: number, minute: number) =>
    now.startofDay().setHour(hour).setMinute(minute).epoch - now.epoch;
  return at(startHour, startMinute) < 0 ? Math.max(0, at(endHour, endMinute)) : 0;
}
