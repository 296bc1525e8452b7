import type { Battle } from '#compete/battle/wire';
import type { PeakMatch } from '#compete/peak/wire';
import type { TeamDog } from '#compete/team/wire';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import { fight } from '../battle/fight';
import { fightPlayer } from '../players';
import { dogsOf, sideOf } from '../team/teams';
import { teamsOf } from './competitors';
import type { Match } from './state';

/** The battles that decide a match. */
const WINS = 2;

/** A player with the teams that they bring to a stage's matches. */
export interface Contender {
  readonly id: string;
  readonly teams: TeamDog[][];
}

export function contender(server: GameServer, player: PlayerState): Contender {
  return { id: player.user_id, teams: teamsOf(server, player).map((team) => dogsOf(player, team)) };
}

export function playMatch(server: GameServer, one: Contender, other: Contender): Match {
  const match: Match = {
    players: [one.id, other.id],
    teams: [one.teams, other.teams],
    seed: server.random.int(0, 2 ** 31),
    winner: '',
  };
  for (const { id, teams } of [one, other]) server.state.world.peak_teams[id] = teams;
  match.winner = battlesOf(server, match).at(-1)!.winner_player_id;
  return match;
}

/** Finds the teams that an earlier version hasn't saved in the matches. Later stages are about lower places. */
export function restoreTeams({ state }: GameServer): void {
  const { peak_matches, peak_teams } = state.world;
  const groupMatches = [...state.allPlayers()].flatMap(({ peak }) => peak.group_matches);
  for (const { players, teams } of [...Object.values(peak_matches), ...groupMatches])
    for (const [i, id] of players.entries()) peak_teams[id] ??= teams[i]!;
}

/** The match with its battles, for the record page and the replay. */
export function replayOf(server: GameServer, match: Match): PeakMatch {
  const [attacker, defender] = match.players.map((id) =>
    fightPlayer({ server, player: server.state.player(id)! }),
  );
  return {
    winner_player_id: match.winner,
    attack_player_info: attacker!,
    defense_player_info: defender!,
    process_list: battlesOf(server, match),
  };
}

/** The first teams of both players fight, then the second ones, and so on, until one has won twice. */
function battlesOf(server: GameServer, { players, teams, seed }: Match): Battle[] {
  const battles: Battle[] = [];
  const winsOf = (id: string) => battles.filter(({ winner_player_id }) => winner_player_id === id).length;
  while (players.every((id) => winsOf(id) < WINS)) {
    const round = battles.length;
    const [attack, defense] = players.map((id, i) => sideOf(server, id, teams[i]![round]!));
    battles.push(fight(attack!, defense!, seed + round));
  }
  return battles;
}
