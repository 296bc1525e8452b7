/*
 * Turns a report into JSON, writes that text to the client log under the service's name and posts
 * it to that service's URL.
 */
import { type GameConfig, gameConfig } from '#core/gameConfig';
import { type HttpResult, httpPost } from '#engine';
import { GameLogger } from '#log/GameLogger';

/** Logs a report and posts it. Fire and forget: failures aren't retried. */
export function postReport(service: keyof GameConfig['report_urls'], report: object): void {
  const text = JSON.stringify(report);
  GameLogger.LogInfo(text, service);
  const headers = { 'Content-Type': 'application/json' };
  httpPost(gameConfig.report_urls[service], text, postReport, note, { headers });
}

/**
 * Without an error text, a response with status 500 is logged as "status 500".
 */
function note({ ok, status, error = `status ${status}` }: HttpResult): void {
  if (!ok) GameLogger.Log(`a report was lost: ${error}`);
}
