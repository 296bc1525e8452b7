import type { Pushes, PushName } from '#net/Requests';
import type { GameServer } from '../GameServer';
import { isNeighbour } from '../neighbours/rivals';
import type { Session } from '../Session';
import type { PlayerState } from '../State';

declare module '../State' {
  interface PlayerState {
    /** Pushes that may not have reached the player yet, the oldest first. */
    kept_pushes: KeptPush[];
  }
}

interface KeptPush {
  name: PushName;
  details: Pushes[PushName];
  /** The player's latest request when it was sent. Only a later one shows that it has arrived. */
  after?: number | undefined;
}

const MOST_KEPT = 50;

/**
 * Like `server.push`, but the push is kept until it is known to have arrived, and repeated at the player's next login: a
 * lost connection may go unnoticed for a while. Only the newest are kept.
 */
export function pushOrKeep<N extends PushName>(
  server: GameServer,
  player: PlayerState,
  name: N,
  details: Pushes[N],
): void {
  const after = server.sessionsOf(player.user_id).at(-1)?.frame?.session_id;
  const kept = { name, details: structuredClone(details), after };
  // Nobody signs in as a neighbour.
  if (!isNeighbour(server, player)) player.kept_pushes = [...player.kept_pushes, kept].slice(-MOST_KEPT);
  server.push(player.user_id, name, details);
}

export function sendKeptPushes(session: Session): void {
  for (const kept of session.player.kept_pushes) {
    kept.after = session.frame.session_id;
    session.push('common', kept.name, kept.details);
  }
}

/** A request on the connection that the pushes went to shows that it still works. */
export function forgetArrivedPushes({ player, streams, frame }: Session): void {
  if (player.kept_pushes.length > 0 && streams.has('common'))
    player.kept_pushes = player.kept_pushes.filter(({ after }) => after === frame.session_id);
}
