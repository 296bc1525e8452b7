import { type HttpResult, httpPost } from '#engine';
import { GameLogger } from '#log/GameLogger';

/** The URL of each report service. These point at the local server; host builds set the publisher's URLs. */
export const reportServices = { telvo: '/report/analytics', pellum: '/report/performance' };

/** Logs a report and posts it. Fire and forget: failures aren't retried. */
export function postReport(service: keyof typeof reportServices, report: object): void {
  const text = JSON.stringify(report);
  GameLogger.LogInfo(text, service);
  const headers = { 'Content-Type': 'application/json' };
  httpPost(reportServices[service], text, reportServices, note, { headers });
}

function note({ ok, status, error = `status ${status}` }: HttpResult): void {
  if (!ok) GameLogger.Log(`a report was lost: ${error}`);
}
