import type { Actor } from '#server/Feature';
import { isNeighbour, lastPlay } from '#server/neighbours/rivals';
import { toSeconds } from '#server/time/days';

/** When a player last came and went, in seconds. They are online while the second time isn't later than the first. */
export function presenceOf({ server, player }: Actor): { last_login_time: number; last_logout_time: number } {
  const { last_login_time, last_seen_time, init_time, user_id } = player;
  const isOnline = server.sessionsOf(user_id).length > 0;
  if (!isOnline && isNeighbour(server, player)) {
    const now = server.time.now();
    const { begin, end } = lastPlay(player, now);
    return { last_login_time: toSeconds(begin), last_logout_time: end <= now ? toSeconds(end) : 0 };
  }
  return {
    last_login_time: last_login_time || init_time,
    last_logout_time: isOnline ? 0 : Math.max(last_seen_time, last_login_time, init_time) + 1,
  };
}
