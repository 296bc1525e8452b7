import { clock } from '#engine';
import { notify } from '../GameFacade';

declare module '../Notifications' {
  interface Notifications {
    /** Asks the server for the data of a badge, by its type. */
    PULL_RED_POINT_DATA: string;
  }
}

/** What a badge's timer belongs to, so that each type has at most one. */
const owners = new Map<string, object>();

/** Has a badge's data pulled again after so many seconds; a later wish replaces the one that is pending. */
export function tryRedPointCheckTimer(count_time: number, redpointtype: string): void {
  if (!redpointtype || !(count_time > 0)) return;
  const owner = owners.get(redpointtype) ?? {};
  owners.set(redpointtype, owner);
  clock.once(count_time * 1000, owner, pull, redpointtype);
}

function pull(redpointtype: string): void {
  notify('PULL_RED_POINT_DATA', redpointtype);
}
