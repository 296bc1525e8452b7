import { BUFF } from '#config/BUFF';
import { ConstVal } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { currentPlayer } from '#core/currentPlayer';
import { notify } from '#core/GameFacade';
import { onPlayerChange } from '#core/playerChange';
import { TimeLoopMgr } from '#core/time/TimeLoopMgr';

declare module '#config/Tables' {
  interface Tables {
    /** By the level of the monthly card. */
    'buff/vip_ap_rate_buff': Rows<{ iPercent: number }>;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** The progress towards the next point (may exceed 1), and the seconds remaining. */
    EVENT_STRENGTH_PROGRESS_UPDATE: { progress: number; remainTime: number };
    /** Requests the player's strength from the server. */
    USER_STRENGTH_INFO: void;
  }
}

const ASK = 'UpdateLocalStrengthUpdate';
const PROGRESS = 'UpdateLocalStrengthProgress';
const SECOND = 1000;
/** The initial retry delay when the server doesn't respond. */
const FIRST_PAUSE = 15 * SECOND;

/** Counts down to the next strength point, and requests the new value when it is due. */
export function startOrUpdateStrengthLoop({
  lastTime,
  nextTime,
}: {
  lastTime: number;
  nextTime: number;
}): void {
  stopStrengthTimeLoop();
  requestAfter(nextTime - lastTime + SECOND, lastTime, FIRST_PAUSE);
  const callback = (now: number) => notifyProgress(now - lastTime);
  TimeLoopMgr.getInstance().addTimeLoop(PROGRESS, { delay: SECOND, callback, last_time: lastTime });
}

export function stopStrengthTimeLoop(): void {
  const loops = TimeLoopMgr.getInstance();
  loops.removeTimeLoop(ASK);
  loops.removeTimeLoop(PROGRESS);
}

/** Requests the strength after a delay, and retries with doubling delays until there is a response. */
function requestAfter(delay: number, last_time: number, pause: number): void {
  const callback = () => {
    stopStrengthTimeLoop();
    requestAfter(pause, 0, pause * 2);
    notify('USER_STRENGTH_INFO');
  };
  TimeLoopMgr.getInstance().addTimeLoop(ASK, { delay, callback, last_time });
}

function notifyProgress(elapsed: number): void {
  const minutes = (ConstVal('PHYSICAL_RECOVERY_RATE', 5) * 100) / (100 + bonusPercent());
  const whole = minutes * 60 * SECOND;
  notify('EVENT_STRENGTH_PROGRESS_UPDATE', {
    progress: elapsed / whole,
    remainTime: Math.max(0, (whole - elapsed) / SECOND),
  });
}

/** The monthly card's bonus to strength regeneration, in percent. */
function bonusPercent(): number {
  const player = currentPlayer();
  if (!player?.hasBuff(BUFF.BUFF_VIP_AP_RATE_BUFF)) return 0;
  return getGeneralConfig('buff/vip_ap_rate_buff')?.[player.monthVIPLevel]?.iPercent ?? 0;
}

onPlayerChange(stopStrengthTimeLoop);
