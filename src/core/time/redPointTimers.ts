import { clock } from '#engine';
import { notify } from '../GameFacade';

declare module '../Notifications' {
  interface Notifications {
    /** Requests a badge's data from the server, by badge type. */
    PULL_RED_POINT_DATA: string;
  }
}

/** One timer owner per badge type, so that each type has at most one timer. */
const owners = new Map<string, object>();

/** Schedules a refresh of a badge's data in `count_time` seconds, replacing any pending one. */
export function tryRedPointCheckTimer(count_time: number, redpointtype: string): void {
  if (!redpointtype || !(count_time > 0)) return;
  const owner = owners.get(redpointtype) ?? {};
  owners.set(redpointtype, owner);
  clock.once(count_time * 1000, owner, pull, redpointtype);
}

function pull(redpointtype: string): void {
  notify('PULL_RED_POINT_DATA', redpointtype);
}
