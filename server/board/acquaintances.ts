import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { othersThan } from '#server/social/players/profiles';

const SUGGESTED = 8;
/** Suggestions are drawn from this many players with the most similar stars. */
const NEAREST = 20;

/** The players that a player can pick for a gift, a trick or a claw. `fits` narrows them down. */
export function acquaintancesOf(server: GameServer, player: PlayerState, fits = (_: PlayerState) => true) {
  const distance = ({ star }: PlayerState) => Math.abs(star - player.star);
  const others = othersThan(server, player)
    .filter(fits)
    .sort((a, b) => distance(a) - distance(b));
  return {
    suggested: server.random.sample(others.slice(0, NEAREST), SUGGESTED),
    followed: others.filter(({ user_id }) => player.follows.includes(user_id)),
    family: others.filter((other) => isFamily(player, other)),
  };
}

export function isFamily(player: PlayerState, other: PlayerState): boolean {
  return player.family_id !== '' && other.family_id === player.family_id;
}
