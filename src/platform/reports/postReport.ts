import { type HttpResult, httpPost } from '#engine';
import { GameLogger } from '#log/GameLogger';

/** Where reports go, by service; the local server takes them here. A build for a host sets the makers' addresses. */
export const reportServices = { telvo: '/report/analytics', pellum: '/report/performance' };

/** Notes a report in the log and sends it off. Nobody waits for an answer, and a lost one is lost. */
export function postReport(service: keyof typeof reportServices, report: object): void {
  const text = JSON.stringify(report);
  GameLogger.LogInfo(text, service);
  const headers = { 'Content-Type': 'application/json' };
  httpPost(reportServices[service], text, reportServices, note, { headers });
}

function note({ ok, status, error = `status ${status}` }: HttpResult): void {
  if (!ok) GameLogger.Log(`a report was lost: ${error}`);
}
