import type { Pushes, PushName } from '#net/Requests';
import type { GameServer } from '../GameServer';
import type { Session } from '../Session';
import type { PlayerState } from '../State';

declare module '../State' {
  interface PlayerState {
    /** Pushes that wait for the player's next login, the oldest first. */
    kept_pushes: { name: PushName; details: Pushes[PushName] }[];
  }
}

const MOST_KEPT = 50;

/** Like `server.push`, but a player who is offline gets the push at their next login. Only the newest are kept. */
export function pushOrKeep<N extends PushName>(
  server: GameServer,
  player: PlayerState,
  name: N,
  details: Pushes[N],
): void {
  const isListening = server.sessionsOf(player.user_id).some(({ streams }) => streams.has('common'));
  if (isListening) server.push(player.user_id, name, details);
  else
    player.kept_pushes = [...player.kept_pushes, { name, details: structuredClone(details) }].slice(
      -MOST_KEPT,
    );
}

export function sendKeptPushes(session: Session): void {
  for (const { name, details } of session.player.kept_pushes.splice(0)) session.push('common', name, details);
}
