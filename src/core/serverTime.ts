import { clock } from '#engine';

let offset: number | null = null;

/** The server's time in milliseconds; the device's own until the first keep-alive reply. */
export function Now(): number {
  return clock.wallTime() + (offset ?? 0) * 1000;
}

/** Server clock minus device clock, in seconds. */
export function setLocalServerTimeDiff(seconds: number): void {
  offset = seconds;
}

/** Whether the server's time has been received. */
export function isServerTimeKnown(): boolean {
  return offset !== null;
}
