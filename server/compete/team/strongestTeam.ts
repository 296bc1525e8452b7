import { type BonusTables, teamValue } from '#compete/team/rules';
import { TEAM_SIZE, type Team, type TeamDog } from '#compete/team/wire';
import { isSameDog } from '#dogs/model/rules';
import type { DogKey } from '#dogs/model/wire';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { BONUS_VERSION, bonusTables, choosableDogs } from './teams';

/**
 * The strongest team that a player can put together, without the dogs that are `taken`. Since dogs of one kind or trait
 * strengthen each other, the search starts from each such group.
 */
export function strongestTeam(server: GameServer, player: PlayerState, taken: readonly DogKey[] = []): Team {
  const free = choosableDogs(player).filter((dog) => !taken.some((other) => isSameDog(dog, other)));
  const dogs = free.sort((a, b) => b.price - a.price);
  const groups = (['type', 'tag'] as const).flatMap((shared) =>
    [...new Set(dogs.map((dog) => dog[shared]))].map((value) => dogs.filter((dog) => dog[shared] === value)),
  );
  const tables = bonusTables(server);
  const teams = groups.map((group) => improve(group.slice(0, TEAM_SIZE), dogs, tables));
  const best = strongest(teams, tables) ?? [];
  return best.map(({ type, index }) => ({ type, index }));
}

/** Adds dogs to a team, and then exchanges them one by one, as long as that makes it stronger. */
function improve(team: TeamDog[], dogs: readonly TeamDog[], tables: BonusTables): TeamDog[] {
  const places = team.length < TEAM_SIZE ? [team.length] : [...team.keys()];
  const others = dogs.filter((dog) => !team.includes(dog));
  const changed = others.flatMap((dog) => places.map((place) => team.toSpliced(place, 1, dog)));
  const best = strongest([team, ...changed], tables)!;
  return best === team ? team : improve(best, dogs, tables);
}

/** The strongest of the teams. Of equally strong ones, the first. */
function strongest(teams: readonly TeamDog[][], tables: BonusTables): TeamDog[] | undefined {
  const values = teams.map((team) => teamValue(team, tables, BONUS_VERSION));
  return teams[values.indexOf(Math.max(...values))];
}
