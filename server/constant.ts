import type { CA, GlobalArgs } from '#config/ConstVal';
import type { GameServer } from './GameServer';

/** A tuned constant of the game; a server without tables has the given one. */
export function constant<C extends CA>(server: GameServer, name: C, otherwise: GlobalArgs[C]): GlobalArgs[C] {
  const constants = server.tables.has('global/args') ? server.table('global/args') : {};
  return constants[name] ?? otherwise;
}
