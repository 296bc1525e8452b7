import { clock } from '#engine';
import { AppDetect } from './AppDetect';

const HALF_HOUR = 1_800_000;
let isFirst = true;

/** Makes the shell measure network latency shortly after the player enters the game, and then every half hour. */
export function startLoopDelayTest(): void {
  const delay = isFirst ? Math.floor(Math.random() * HALF_HOUR) : HALF_HOUR;
  isFirst = false;
  clock.once(delay, AppDetect, test);
}

function test(): void {
  AppDetect.loop_timer_delay_detect();
  startLoopDelayTest();
}
