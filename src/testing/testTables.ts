import { ConfProxy } from '#config/ConfProxy';
import { noteLanguages } from '#config/languageTables';
import type { TableName } from '#config/Tables';
import { GameFacade } from '#core/GameFacade';

/** Gives the client these tables, as if it had downloaded them. */
export function useTables(tables: { readonly [N in TableName]?: unknown }): ConfProxy {
  const conf = new ConfProxy();
  noteLanguages(Object.keys(tables));
  for (const [name, table] of Object.entries(tables)) conf.setGeneralConfig(name, table, false);
  GameFacade.getInstance().registerProxy(conf);
  return conf;
}
