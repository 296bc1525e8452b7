import { GameFacade } from '#core/GameFacade';
import type { ConfProxy } from './ConfProxy';
import type { TableName, Tables } from './Tables';

/** The store of the configuration tables; none before the facade has started. */
export function getCurConfProxy(): ConfProxy | null {
  return GameFacade.getInstance().retrieveProxy('ConfProxy') as ConfProxy | null;
}

/** A configuration table; undefined when the server has given none. */
export function getGeneralConfig<N extends TableName>(name: N): Tables[N] | undefined {
  return getCurConfProxy()?.getGeneralConfig(name);
}
