import { Handler } from '#engine';
import type { EventTracking } from '#log/eventTracking';
import type { LogRecord } from '#log/GameLogger';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { CMD } from './CMD';
import { GameConnection } from './GameConnection';
import { GameMessageMgr } from './GameMessageMgr';
import { loginChannel } from './LoginChannel';
import type { ReplyArgs } from './Requests';

/** Log requests are fire and forget. */
const LOG_OPTIONS = { needReSend: false, isReadOnly: true };

/** Records a login step in the server's log. */
export function sendTestLog(text: string): void {
  GameMessageMgr.send(CMD.MAIN.log, CMD.SUB.test_log, { text }, undefined, LOG_OPTIONS);
}

/** Uploads log records; returns false while disconnected. */
export function sendClientLog(log_list: readonly LogRecord[]): boolean {
  if (!GameConnection.getInstance().authFinished) return false;
  GameMessageMgr.send(CMD.MAIN.log, CMD.SUB.client_log, { log_list }, undefined, LOG_OPTIONS);
  return true;
}

/** Reports a tracked step to the server, without waiting for a response. */
export function sendEventTrackingLog(step: EventTracking): void {
  GameMessageMgr.send(CMD.MAIN.user, CMD.SUB.event_tracking, step, undefined, { isReadOnly: true });
}

/** Reports a player action for statistics, such as "PageView" with a page name. */
export function sendActionStatistic(kind: string, name: string): void {
  GameMessageMgr.send('statistics', 'action', { kind, name }, undefined, LOG_OPTIONS);
}

export function queryPlatformSwitch(): void {
  const handler = Handler.once(null, onQueryPlatFormSwitch);
  GameMessageMgr.send(CMD.MAIN.market_control, CMD.SUB.query_platform_switch, {}, handler, {
    isReadOnly: true,
  });
}

export function onQueryPlatFormSwitch(
  ...[ok, details]: ReplyArgs<'market_control/query_platform_switch'>
): void {
  if (!ok) return;
  const on = Number(details.market_control?.ios_market_switch ?? 0) > 0;
  if (on) loginChannel().addSpecialEntry(SPECIAL_ENTRY.IOS_PAY_BY_CS);
  else loginChannel().removeSpecialEntry(SPECIAL_ENTRY.IOS_PAY_BY_CS);
}
