import { clock } from '#engine';

/** Pairs of [maximum attempt count, delay in ms before the next attempt]. */
const WAITS = [
  [6, 500],
  [20, 6000],
  [60, 30_000],
  [Number.POSITIVE_INFINITY, 60_000],
] as const;
/** Pairs of [maximum attempt count, ms that a connection must last to reset the count]. */
const CLEAR_TIMES = [
  [5, 15_000],
  [20, 30_000],
  [60, 40_000],
  [Number.POSITIVE_INFINITY, 50_000],
] as const;

const pick = (steps: typeof WAITS | typeof CLEAR_TIMES, count: number): number =>
  steps.find(([most]) => count <= most)![1];

/** The back-off between reconnect attempts. */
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

  /** Resets the back-off once the connection has stayed up long enough. */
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
