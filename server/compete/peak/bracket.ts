import { PeakArenaState } from '#compete/peak/enums';
import { BRACKET_PLACES, placesOf, siblingOf } from '#compete/peak/rules';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { promoted } from './groups';
import { contender, playMatch } from './matches';

/** Puts the players who leave the groups on the places of the last 64. The seeds of the arena come first. */
export function fillBracket(server: GameServer): void {
  const { peak, arena_seeds } = server.state.world;
  const ids = promoted(server).map(({ id }) => id);
  const seeds = arena_seeds.filter((id) => ids.includes(id));
  const entrants = [...new Set([...seeds, ...ids])];
  peak.bracket = Array.from({ length: BRACKET_PLACES }, () => '');
  const places = placesOf(PeakArenaState.TOP64);
  for (const [i, seed] of seedOrder(places.length).entries()) peak.bracket[places[i]!] = entrants[seed] ?? '';
}

/** Decides the matches of a stage. Whoever has no opponent moves on without one. */
export function playStage(server: GameServer, stage: PeakArenaState): void {
  const { peak, peak_matches } = server.state.world;
  for (const left of placesOf(stage).filter((place) => place % 2 === 1)) {
    const players = [left, siblingOf(left)].flatMap(
      (place) => server.state.player(peak.bracket[place]!) ?? [],
    );
    const next = (left - 1) / 2;
    const [one, other] = players.map((player) => contender(server, player));
    if (one && other) peak_matches[next] = playMatch(server, one, other);
    peak.bracket[next] = peak_matches[next]?.winner ?? one?.id ?? '';
  }
}

/** The player whom a player meets in a stage. */
export function opponentOf(
  server: GameServer,
  { user_id }: PlayerState,
  stage: PeakArenaState,
): PlayerState | undefined {
  const { bracket } = server.state.world.peak;
  const place = placesOf(stage).find((place) => bracket[place] === user_id);
  return place === undefined ? undefined : server.state.player(bracket[siblingOf(place)]!);
}

/**
 * Which seed, from 0, stands on each place, so that the best meet as late as possible. Of each pair, the better one comes
 * first: also where the other's place stays empty.
 */
function seedOrder(count: number): number[] {
  let order = [0];
  while (order.length < count) {
    const last = order.length * 2 - 1;
    order = order.flatMap((seed) => [seed, last - seed]);
  }
  return order;
}
