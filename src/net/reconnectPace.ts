import { clock } from '#engine';

/** Up to so many attempts, the next one waits so many milliseconds. */
const WAITS = [
  [6, 500],
  [20, 6000],
  [60, 30_000],
  [Number.POSITIVE_INFINITY, 60_000],
] as const;
/** After so many attempts, a line must hold for so many milliseconds to count as a good one. */
const CLEAR_TIMES = [
  [5, 15_000],
  [20, 30_000],
  [60, 40_000],
  [Number.POSITIVE_INFINITY, 50_000],
] as const;

const pick = (steps: typeof WAITS | typeof CLEAR_TIMES, count: number): number =>
  steps.find(([most]) => count <= most)![1];

/** Lets a client that can't connect try ever more seldom. */
export const reconnectPace = {
  count: 0,

  getReconnectWaitTime(): number {
    return pick(WAITS, reconnectPace.count);
  },

  getReconnectClearTime(): number {
    return pick(CLEAR_TIMES, reconnectPace.count);
  },

  addReconnect(): void {
    reconnectPace.count++;
  },

  /** The player is signed in: once the line has held, the next break is followed up soon again. */
  onSignedIn(): void {
    clock.once(reconnectPace.getReconnectClearTime(), reconnectPace, reset);
  },

  onDisconnected(): void {
    clock.clear(reconnectPace, reset);
  },
};

function reset(): void {
  reconnectPace.count = 0;
}
