import type { LadderRow } from '#compete/arena/wire';
import type { Team } from '#compete/team/wire';
import type { GameServer } from '#server/GameServer';
import { isOpen } from '#server/gates/index';
import { hash, isNeighbour, pointsOf, type Ranked, ranked } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { DAY, dayOf, startOfDay } from '#server/time/days';
import { seasonAt, seasonNow } from '#server/time/seasons';
import { adultsOf } from '../../dogs/kennel/dogs';
import { playerHead } from '../players';
import { dogsOf, mostValuable, rivalTeam, strengthOf } from '../team/teams';

/** A player counts with this share of their strength until they win a better place. */
const NEWCOMER = 0.85;
/** How many enter the next peak championship as seeds. */
export const SEEDS = 8;

/** The team that defends a player's place. Dogs that were sold are missing. */
export function defenseOf(server: GameServer, player: PlayerState): Team {
  if (isNeighbour(server, player)) return rivalTeam(player);
  const { defense } = player.arena;
  return dogsOf(player, defense).length > 0 ? defense : mostValuable(player);
}

export function defenseStrength(server: GameServer, player: PlayerState): number {
  return strengthOf(server, player, defenseOf(server, player));
}

/** Everyone in the arena, the best first. Places count from 1. */
export function ladder(server: GameServer): Ranked<PlayerState>[] {
  const competitors = [...server.state.allPlayers()].filter((player) => takesPart(server, player));
  return ranked(competitors, (player) => worthOf(server, player));
}

export function takesPart(server: GameServer, player: PlayerState): boolean {
  return isNeighbour(server, player) ? adultsOf(player).length > 0 : isOpen({ server, player }, 'dog_arena');
}

/** A player's place, from 0; undefined if they don't take part. */
export function placeOf(places: readonly Ranked<PlayerState>[], player: PlayerState): number | undefined {
  const place = places.findIndex(({ one }) => one.user_id === player.user_id);
  return place < 0 ? undefined : place;
}

/** What decides a player's place. */
export function worthOf(server: GameServer, player: PlayerState): number {
  const strength = defenseStrength(server, player);
  if (isNeighbour(server, player)) return neighbourWorth(player, strength, seasonNow(server));
  return Math.max(NEWCOMER * strength, player.arena.held);
}

/**
 * A neighbour's form changes from day to day, and glides from one day's value to the next one's. What they won or lost in a
 * fight holds until midnight, and they glide on from there.
 */
function neighbourWorth({ user_id, arena }: PlayerState, strength: number, time: number): number {
  const today = dayOf(time);
  const valueOn = (day: number) => strength * (0.85 + 0.3 * hash(user_id, 'arena', day));
  if (arena.held_day === today) return arena.held;
  const before = arena.held_day === today - 1 ? arena.held : valueOn(today);
  const passed = (time - startOfDay(today)) / DAY;
  return before * (1 - passed) + valueOn(today + 1) * passed;
}

export function scoreOf(server: GameServer, player: PlayerState): number {
  return pointsOf(player, seasonAt('arena', seasonNow(server)));
}

/** Those with the best scores of this season, the best first. */
export function byScore(server: GameServer, places: readonly Ranked<PlayerState>[]): PlayerState[] {
  const scored = places.map(({ one }) => one).filter((player) => scoreOf(server, player) > 0);
  return scored.sort((a, b) => scoreOf(server, b) - scoreOf(server, a));
}

export function ladderRow(server: GameServer, player: PlayerState, rank?: number, isSeed = false): LadderRow {
  return { ...playerHead({ server, player }), rank, score: scoreOf(server, player), seed: isSeed ? 1 : 0 };
}
