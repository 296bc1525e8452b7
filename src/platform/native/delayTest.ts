import { clock } from '#engine';
import { AppDetect } from './AppDetect';

const HALF_HOUR = 1_800_000;
let isFirst = true;

/** Has the shell measure the line every half hour from the time that the player enters the game; the first one sooner. */
export function startLoopDelayTest(): void {
  const delay = isFirst ? Math.floor(Math.random() * HALF_HOUR) : HALF_HOUR;
  isFirst = false;
  clock.once(delay, AppDetect, test);
}

function test(): void {
  AppDetect.loop_timer_delay_detect();
  startLoopDelayTest();
}
