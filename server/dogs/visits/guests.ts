import type { Actor } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { actAs } from '#server/neighbours/actAs';
import { neighboursOf } from '#server/neighbours/index';
import { HOUR } from '#server/time/days';
import { isFairMatch, yardOwners } from './yards';

declare module '#server/State' {
  interface PlayerState {
    /** When the next neighbour comes to the player's yard, in milliseconds; 0 until it can be visited. */
    next_guest_time: number;
  }
}

const GUEST_EVERY = 3 * HOUR;
const MOST_AT_ONCE = 4;

/** Lets the neighbours come who were due since the last request. Each leaves a like, or tries to steal, or both. */
export function receiveGuests(host: Actor): void {
  const { server, player } = host;
  const [now, due] = [server.time.now(), player.next_guest_time];
  if (now < due || !isOpen(host, 'steal_food')) return;
  const neighbours = neighboursOf(server);
  player.next_guest_time = now + GUEST_EVERY;
  if (due === 0 || neighbours.includes(player)) return;

  const count = Math.min(MOST_AT_ONCE, 1 + Math.floor((now - due) / GUEST_EVERY));
  const peers = yardOwners(host).filter((other) => neighbours.includes(other) && isFairMatch(player, other));
  const yard = { player_id: player.user_id };
  for (const guest of server.random.sample(peers, count)) {
    const likes = server.random.chance(0.7);
    if (likes) actAs(server, guest, 'steal_food/query_like', yard);
    if (likes && server.random.chance(0.5)) continue;
    actAs(server, guest, 'steal_food/query_steal_food', yard);
    actAs(server, guest, 'steal_food/abandon_steal_food', {});
  }
}
