import { mayStealFood } from '#server/dogs/visits/yards';
import type { Actor } from '#server/Feature';
import type { PlayerState } from '#server/State';
import type { PlayerEntry } from '#social/model/records';
import { profileOf } from './profiles';

/** Another player as the viewer sees them. */
export function entryOf(viewer: Actor, player: PlayerState): PlayerEntry {
  const { server } = viewer;
  const { user_id: player_id, last_login_time, last_seen_time, init_time } = player;
  const isOnline = server.sessionsOf(player_id).length > 0;
  return {
    ...profileOf({ server, player }),
    player_id,
    is_block: Number(viewer.player.blocked.includes(player_id)),
    can_steal: Number(mayStealFood(viewer, player)),
    last_login_time: last_login_time || init_time,
    last_logout_time: isOnline ? 0 : Math.max(last_seen_time, last_login_time, init_time) + 1,
  };
}
