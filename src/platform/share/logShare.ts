import { getNowFormatDate } from '#core/time/dates';
import { GameLogger } from '#log/GameLogger';

interface Details {
  /** The button that was pressed. */
  component?: string;
  outcome?: 'successfully' | 'failed';
}

/** Logs a share that was started from a view. */
export function logShare(
  viewName: string,
  shareType: string,
  { component = 'share btn', outcome = 'successfully' }: Details = {},
): void {
  const descript = `wx share ${outcome} at ${viewName} ${component}`;
  const record = { behavior: 'share', viewName, component, descript, time: getNowFormatDate(), shareType };
  GameLogger.LogInfo(JSON.stringify(record), 'share');
}
