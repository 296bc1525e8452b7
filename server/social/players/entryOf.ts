/*
 * Combines a player's profile and presence, which don't depend on the viewer, with two flags that
 * do. `is_block` is 1 only if the viewer has blocked the player, not the other way round.
 */
import { mayStealFood } from '#server/dogs/visits/yards';
import type { Actor } from '#server/Feature';
import type { PlayerState } from '#server/State';
import type { PlayerEntry } from '#social/model/records';
import { presenceOf } from './presence';
import { profileOf } from './profiles';

/** Another player as the viewer sees them. */
export function entryOf(viewer: Actor, player: PlayerState): PlayerEntry {
  const { server } = viewer;
  const { user_id: player_id } = player;
  return {
    ...profileOf({ server, player }),
    player_id,
    is_block: Number(viewer.player.blocked.includes(player_id)),
    can_steal: Number(mayStealFood(viewer, player)),
    ...presenceOf({ server, player }),
  };
}
