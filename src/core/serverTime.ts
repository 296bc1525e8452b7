import { clock } from '#engine';

let offset = 0;

/** The server's time in milliseconds; the device's own until the first keep-alive reply. */
export function Now(): number {
  return clock.wallTime() + offset * 1000;
}

/** Server clock minus device clock, in seconds. */
export function setLocalServerTimeDiff(seconds: number): void {
  offset = seconds;
}

export function getLocalServerTimeDiff(): number {
  return offset;
}
