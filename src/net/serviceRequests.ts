import { Handler } from '#engine';
import type { EventTracking } from '#log/eventTracking';
import type { LogRecord } from '#log/GameLogger';
import { LogCommand } from '#platform/reports/LogCommand';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { CMD } from './CMD';
import { GameConnection } from './GameConnection';
import { GameMessageMgr } from './GameMessageMgr';
import { loginChannel } from './LoginChannel';
import type { ReplyArgs } from './Requests';

/** Nobody waits for these answers. */
const LOG_OPTIONS = { needReSend: false };

/** Notes a step of the login in the server's log. */
export function sendTestLog(text: string): void {
  GameMessageMgr.send(CMD.MAIN.log, CMD.SUB.test_log, { text }, undefined, LOG_OPTIONS);
}

/** Hands log records to the server; false when there is no line to send them on. */
function sendClientLog(log_list: readonly LogRecord[]): boolean {
  if (!GameConnection.getInstance().authFinished) return false;
  GameMessageMgr.send(CMD.MAIN.log, CMD.SUB.client_log, { log_list }, undefined, LOG_OPTIONS);
  return true;
}

LogCommand.send = sendClientLog;

/** Tells the server of a step; nobody waits for the answer. */
export function sendEventTrackingLog(step: EventTracking): void {
  GameMessageMgr.send(CMD.MAIN.user, CMD.SUB.event_tracking, step);
}

/** Counts what players do: "PageView" and a page, say. */
export function sendActionStatistic(kind: string, name: string): void {
  GameMessageMgr.send('statistics', 'action', { kind, name }, undefined, LOG_OPTIONS);
}

export function queryPlatformSwitch(): void {
  const handler = Handler.once(null, onQueryPlatFormSwitch);
  GameMessageMgr.send(CMD.MAIN.market_control, CMD.SUB.query_platform_switch, {}, handler);
}

export function onQueryPlatFormSwitch(
  ...[ok, details]: ReplyArgs<'market_control/query_platform_switch'>
): void {
  if (!ok) return;
  const on = Number(details.market_control?.ios_market_switch ?? 0) > 0;
  if (on) loginChannel().addSpecialEntry(SPECIAL_ENTRY.IOS_PAY_BY_CS);
  else loginChannel().removeSpecialEntry(SPECIAL_ENTRY.IOS_PAY_BY_CS);
}
