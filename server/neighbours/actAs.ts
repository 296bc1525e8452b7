import type { ArgsOf, ReplyOf, RequestName } from '#net/Requests';
import type { GameServer } from '../GameServer';
import { Refused } from '../refusals';
import { Session } from '../Session';
import type { PlayerState } from '../State';

const NO_CONNECTION = { address: 'server', send: () => {}, close: () => {} };

/** Runs a request for a player who is not connected, under the same rules. If it is refused, it is undone and returns undefined. */
export function actAs<N extends RequestName>(
  server: GameServer,
  player: PlayerState,
  name: N,
  args: ArgsOf<N>,
): ReplyOf<N> | undefined {
  if (server.maintenance) return undefined;
  const session = new Session(server, NO_CONNECTION);
  session.signIn(player);
  server.catchUp(player);
  return unlessRefused(server, () => server.handle(name, args, session) as ReplyOf<N>);
}

/** Makes a change. If it is refused, it is undone and returns undefined. */
export function unlessRefused<T>(server: GameServer, change: () => T): T | undefined {
  try {
    return server.state.transact(change);
  } catch (error) {
    if (error instanceof Refused) return undefined;
    throw error;
  }
}
