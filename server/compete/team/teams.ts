import type { BattleSide } from '#compete/battle/wire';
import { type BonusTables, teamStrengths, teamValue } from '#compete/team/rules';
import { TEAM_SIZE, type Team, type TeamDog } from '#compete/team/wire';
import { DOG_TWICE, NOT_YOUR_DOG, TEAM_EMPTY } from '#config/TextId';
import { isSameDog } from '#dogs/model/rules';
import type { DogKey, PetBreedInfo } from '#dogs/model/wire';
import { listOf, text, whole } from '#server/check';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { adultsOf } from '../../dogs/kennel/dogs';

/** Which rows of the bonus tables apply. */
export const BONUS_VERSION = 1;

export function bonusTables(server: GameServer): BonusTables {
  return {
    kinds: server.table('buff/kind_buff'),
    traits: server.table('buff/char_buff'),
    grades: server.table('buff/eval_buff'),
  };
}

/** All adults of a player, for the pages that choose from them. */
export function choosableDogs(player: PlayerState): TeamDog[] {
  return adultsOf(player).map(toTeamDog);
}

/** The dogs of a team that the player still has, in the team's order. */
export function dogsOf(player: PlayerState, team: Team): TeamDog[] {
  const adults = adultsOf(player);
  return team.flatMap((key) => adults.find((dog) => isSameDog(dog, key)) ?? []).map(toTeamDog);
}

/** The most valuable dogs of a player, who are their team until they choose one. */
export function mostValuable(player: PlayerState): Team {
  return byWorth(player).slice(0, TEAM_SIZE);
}

/** A neighbour's team: the middle of their kennel, which is about as strong as a player with as many stars. */
export function rivalTeam(player: PlayerState): Team {
  const dogs = byWorth(player);
  const first = Math.floor(Math.max(0, dogs.length - TEAM_SIZE) / 2);
  return dogs.slice(first, first + TEAM_SIZE);
}

function byWorth(player: PlayerState): DogKey[] {
  const dogs = adultsOf(player).sort((a, b) => b.price - a.price);
  return dogs.map(({ type, index }) => ({ type, index }));
}

/** Reads teams that are still being edited: at most `count`, of which some may be empty. */
export function readDraft(teams: unknown, count: number): Team[] {
  return listOf(teams, (team) => listOf(team, readKey, TEAM_SIZE), count);
}

/** Reads the teams of a request: none empty, only the player's own adults, and each of them once. */
export function readTeams(player: PlayerState, teams: unknown, count: number): Team[] {
  const read = readDraft(teams, count);
  const all = read.flat();
  if (read.length < count || read.some((team) => team.length === 0))
    throw new Refused(textReason(TEAM_EMPTY));
  if (dogsOf(player, all).length < all.length) throw new Refused(textReason(NOT_YOUR_DOG));
  if (all.some((key, i) => all.findIndex((other) => isSameDog(key, other)) < i))
    throw new Refused(textReason(DOG_TWICE));
  return read;
}

/** The strength of a player's team with all bonuses. */
export function strengthOf(server: GameServer, player: PlayerState, team: Team): number {
  return teamValue(dogsOf(player, team), bonusTables(server), BONUS_VERSION);
}

/** A player's team as it enters a battle. */
export function battleSide(server: GameServer, player: PlayerState, team: Team): BattleSide {
  return sideOf(server, player.user_id, dogsOf(player, team));
}

/** The dogs of a team as they enter a battle. */
export function sideOf(server: GameServer, player_id: string, dogs: readonly TeamDog[]): BattleSide {
  const strengths = teamStrengths(dogs, bonusTables(server), BONUS_VERSION);
  const fight_list = dogs.map(({ type, tag, evaluate, level, clothes_id }, i) => {
    const hp = strengths[i]!;
    return { type, hp, max_hp: hp, tag, evaluate, level, clothes_id };
  });
  return { player_id, fight_list };
}

function toTeamDog({ type, index, price, tag, evaluate, level = 0, clothes_id }: PetBreedInfo): TeamDog {
  return { type, index, price, tag: Number(tag), evaluate, level, clothes_id };
}

function readKey(value: unknown): DogKey {
  const { type, index } = Object(value) as Partial<DogKey>;
  return { type: text(type), index: whole(index) };
}
