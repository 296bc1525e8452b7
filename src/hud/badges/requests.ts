import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock, device } from '#engine';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { RedPoint } from '#player/Badges';
import { PlayerProxy } from '#player/PlayerProxy';
import { requestFresh } from '#player/requests/requestFresh';

/** The keys for the next request, in the order in which they were first added. */
const pendingRedPointQuery = perPlayer(() => new Set<string>());

/** When the server last pushed each badge. */
const pushedAt = perPlayer(() => new Map<string, number>());

/** Requests a badge. All keys of one frame are sent in one request. */
export function sendReqRedPointData(key: string): void {
  clock.callLater(pendingRedPointQuery().add(key), callLaterSendMultiRedPoint);
}

/** Requests every known badge again: the server pushes changes only to the connection that requested them. */
export function refreshAllBadges(): void {
  for (const key of Object.keys(PlayerProxy.getCurPlayerProxy().badges.redPointsData))
    sendReqRedPointData(key);
}

function callLaterSendMultiRedPoint(): void {
  const pending = pendingRedPointQuery();
  const type_list = [...pending];
  pending.clear();
  const sentAt = clock.now;
  requestFresh('red_point/multi_get_red_point', { type_list }, ({ red_point_result }) => {
    for (const [key, record] of Object.entries(red_point_result)) {
      // What has been pushed meanwhile is newer than a late reply.
      if (record && (pushedAt().get(key) ?? 0) <= sentAt) storeBadge(key, record);
    }
  });
}

export function takePushedBadge(badge: RedPoint & { type: string }): void {
  pushedAt().set(badge.type, clock.now);
  storeBadge(badge.type, badge);
}

/** Reports a badge as seen. Low-end devices skip the request. */
export function sendCancelRedPoint(type: string): void {
  if (device.isPerformanceLevelLow) return;
  const { badges } = PlayerProxy.getCurPlayerProxy();
  const cancelled = (reply: { type: string; status: number }) =>
    badges.setRedPointStatus(reply.type, reply.status);
  GameMessageMgr.ask('red_point/cancel_red_point', { type }, cancelled, quietly);
}

export function storeBadge(key: string, record: RedPoint): void {
  PlayerProxy.getCurPlayerProxy().badges.redPointsData[key] = record;
  notify('CHECK_COMMON_RED_POINT', key);
}
