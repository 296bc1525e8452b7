import { notify } from '#core/GameFacade';
import { type EventTracking, EventTrackingKind } from '#log/eventTracking';
import { PlayerProxy } from '#player/PlayerProxy';

type Progress<T = EventTracking> = T extends { kind: 'zero_star' } ? Omit<T, 'kind'> : never;

/** Reports the progress of a player who has no star yet. */
export function trackNewcomer(progress: Progress): void {
  if (PlayerProxy.getCurPlayerProxy().star !== 0) return;
  notify('SEND_EVENT_TRACKING', { kind: EventTrackingKind.ZERO_STAR, ...progress });
}
