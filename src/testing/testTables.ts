import { ConfProxy } from '#config/ConfProxy';
import { noteLanguages } from '#config/languageTables';
import type { TableName } from '#config/Tables';
import { GameFacade } from '#core/GameFacade';

/** Starts the client's store of tables with these in memory, as an update would leave it. */
export function useTables(tables: { readonly [N in TableName]?: unknown }): ConfProxy {
  const conf = new ConfProxy();
  noteLanguages(Object.keys(tables));
  for (const [name, table] of Object.entries(tables)) conf.setGeneralConfig(name, table, false);
  GameFacade.getInstance().registerProxy(conf);
  return conf;
}
