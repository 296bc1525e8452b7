import { PEAK_TEAMS } from '#compete/peak/wire';
import { TEAM_SIZE, type Team, type TeamDog } from '#compete/team/wire';
import type { GameServer } from '#server/GameServer';
import { starsReached } from '#server/gates/index';
import { hash, isNeighbour } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import { seasonNow } from '#server/time/seasons';
import { choosableDogs, dogsOf, strengthOf } from '../team/teams';

/** The stars from which on players take part. */
const STARS = 200;
export const MOST_DOGS = PEAK_TEAMS * TEAM_SIZE;

/** Whether the championship is open to a player. */
export function isOpenTo(player: PlayerState): boolean {
  return starsReached(player) >= STARS;
}

/** Neighbours take part whatever their stars. Everyone needs a dog for each team. */
export function canCompete(server: GameServer, player: PlayerState): boolean {
  return (isOpenTo(player) || isNeighbour(server, player)) && choosableDogs(player).length >= PEAK_TEAMS;
}

/** The teams with which a player would enter a match now. */
export function teamsOf(server: GameServer, player: PlayerState): Team[] {
  const kept = player.peak.teams.map((team) => dogsOf(player, team));
  const isComplete = kept.length === PEAK_TEAMS && kept.every((team) => team.length > 0);
  const dogs = isNeighbour(server, player) ? rivalDogs(server, player) : strongest(choosableDogs(player));
  return (isComplete ? kept : dealTeams(dogs)).map((team) =>
    team.map(({ type, index }) => ({ type, index })),
  );
}

export function powerOf(server: GameServer, player: PlayerState): number {
  return teamsOf(server, player).reduce((sum, team) => sum + strengthOf(server, player, team), 0);
}

/** Neighbours leave their best dog at home if they have enough others, and choose and arrange these anew each day. */
function rivalDogs(server: GameServer, player: PlayerState): TeamDog[] {
  const today = dayOf(seasonNow(server));
  const turnOf = ({ type, index }: TeamDog) => hash(player.user_id, today, type, index);
  const dogs = choosableDogs(player).sort((a, b) => b.price - a.price);
  if (dogs.length > PEAK_TEAMS) dogs.shift();
  return dogs.sort((a, b) => turnOf(a) - turnOf(b)).slice(0, MOST_DOGS);
}

function strongest(dogs: TeamDog[]): TeamDog[] {
  return [...dogs].sort((a, b) => b.price - a.price).slice(0, MOST_DOGS);
}

function dealTeams(dogs: readonly TeamDog[]): TeamDog[][] {
  return Array.from({ length: PEAK_TEAMS }, (_, team) => dogs.filter((_, i) => i % PEAK_TEAMS === team));
}
