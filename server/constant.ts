import type { CA, GlobalArgs } from '#config/ConstVal';
import type { GameServer } from './GameServer';

/** A constant from the table `global/args`, or the fallback if it isn't set there. */
export function constant<C extends CA>(server: GameServer, name: C, fallback: GlobalArgs[C]): GlobalArgs[C] {
  const constants = server.tables.has('global/args') ? server.table('global/args') : {};
  return constants[name] ?? fallback;
}
