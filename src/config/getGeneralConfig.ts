import { GameFacade } from '#core/GameFacade';
import type { ConfProxy } from './ConfProxy';
import type { TableName, Tables } from './Tables';

/** Returns the table proxy; null before the facade has started. */
export function getCurConfProxy(): ConfProxy | null {
  return GameFacade.getInstance().retrieveProxy('ConfProxy') as ConfProxy | null;
}

/** Returns a configuration table; undefined if the server didn't provide it. */
export function getGeneralConfig<N extends TableName>(name: N): Tables[N] | undefined {
  return getCurConfProxy()?.getGeneralConfig(name);
}
