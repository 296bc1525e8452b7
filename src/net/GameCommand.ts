/*
 * Passes event-tracking steps unchanged to the function in `serviceRequests`, and keeps no state
 * between calls.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import type { EventTracking } from '#log/eventTracking';
import { sendEventTrackingLog } from './serviceRequests';

/** Sends general requests that belong to no feature. */
export class GameCommand extends FeatureCommand implements Handles<'SEND_EVENT_TRACKING'> {
  static override readonly commands = ['SEND_EVENT_TRACKING'] as const;

  /**
   * Returns nothing, so whoever raises the command gets no result to wait for.
   */
  _do_send_event_tracking(step: EventTracking): void {
    sendEventTrackingLog(step);
  }
}
