import { BUFF } from '#config/BUFF';
import { ConstVal } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { currentPlayer } from '#platform/player';
import { notify } from '../GameFacade';
import { onPlayerChange } from '../playerChange';
import { TimeLoopMgr } from './TimeLoopMgr';

declare module '#config/Tables' {
  interface Tables {
    /** By the level of the monthly card. */
    'buff/vip_ap_rate_buff': Rows<{ iPercent: number }>;
  }
}

declare module '../Notifications' {
  interface Notifications {
    /** The part of the next point that has come back, which may pass 1, and the seconds that it still takes. */
    EVENT_STRENGTH_PROGRESS_UPDATE: { progress: number; remainTime: number };
    /** Asks the server how much strength the player has. */
    USER_STRENGTH_INFO: void;
  }
}

const ASK = 'UpdateLocalStrengthUpdate';
const PROGRESS = 'UpdateLocalStrengthProgress';
const SECOND = 1000;
/** The first pause before the server is asked again when no answer came. */
const FIRST_PAUSE = 15 * SECOND;

/** Counts down to the next point between the server's two times, and asks the server once it has come. */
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

/** Without an answer, the server is asked again after pauses that double. */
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

/** How much sooner strength comes back with the monthly card. */
function bonusPercent(): number {
  const player = currentPlayer();
  if (!player?.hasBuff(BUFF.BUFF_VIP_AP_RATE_BUFF)) return 0;
  return getGeneralConfig('buff/vip_ap_rate_buff')?.[player.monthVIPLevel]?.iPercent ?? 0;
}

onPlayerChange(stopStrengthTimeLoop);
