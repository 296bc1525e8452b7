import type { GameServer } from '#server/GameServer';
import { isNeighbour, ranked } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { canCompete, powerOf } from './competitors';
import { type Contender, contender, playMatch } from './matches';
import type { GroupPlace } from './state';

const GROUP_SIZE = 8;
/** How many enter the bracket. */
const PROMOTED = 64;

/** Begins a season: deals everyone into groups of about the same strength. */
export function dealGroups(server: GameServer, season: number): void {
  const { world } = server.state;
  const competitors = [...server.state.allPlayers()].filter((player) => canCompete(server, player));
  const byPower = ranked(competitors, (player) => powerOf(server, player)).map(({ one }) => one);
  const count = Math.ceil(byPower.length / GROUP_SIZE);
  const groups = Array.from({ length: count }, (_, group) =>
    byPower.filter((_, i) => i % count === group).map(newPlace),
  );
  world.peak = { ...world.peak, season, groups, bracket: [] };
  world.peak_matches = {};
  for (const player of byPower) enter(player, season);
}

/** Players who can take part only since the groups were dealt join the smallest one. */
export function joinLate(server: GameServer, player: PlayerState, season: number): void {
  const { groups } = server.state.world.peak;
  if (groups.length === 0) groups.push([]);
  const smallest = [...groups].sort((a, b) => a.length - b.length)[0]!;
  smallest.push(newPlace(player));
  enter(player, season);
}

export function groupOf(server: GameServer, { user_id }: PlayerState): GroupPlace[] {
  return server.state.world.peak.groups.find((group) => group.some(({ id }) => id === user_id)) ?? [];
}

/** Lets everyone meet the others of their group. The last of each is out, and only the best others are promoted. */
export function settleGroups(server: GameServer): void {
  const { peak } = server.state.world;
  peak.groups = peak.groups.map((group) => playGroup(server, group));
  const others = peak.groups.flatMap((group) => (group.length > 1 ? group.slice(0, -1) : group));
  for (const place of byScore(others).slice(0, PROMOTED)) place.isPromoted = true;
}

/** The places of all groups that lead into the bracket, the best first. */
export function promoted(server: GameServer): GroupPlace[] {
  return byScore(server.state.world.peak.groups.flat().filter(({ isPromoted }) => isPromoted));
}

function playGroup(server: GameServer, group: GroupPlace[]): GroupPlace[] {
  const { GROUP_WIN_SCORE, GROUP_LOSE_SCORE } = server.table('pet_arena/args');
  const players = group.flatMap(({ id }) => server.state.player(id) ?? []);
  const contenders = players.map((player) => contender(server, player));
  const scores = new Map(contenders.map(({ id }) => [id, 0]));
  for (const [one, other] of pairs(contenders)) {
    const match = playMatch(server, one, other);
    for (const id of match.players) {
      scores.set(id, scores.get(id)! + (id === match.winner ? GROUP_WIN_SCORE : GROUP_LOSE_SCORE));
      const player = server.state.player(id)!;
      if (!isNeighbour(server, player)) player.peak.group_matches.push(match);
    }
  }
  return byScore(players.map((player) => ({ ...newPlace(player), score: scores.get(player.user_id)! })));
}

function pairs(contenders: Contender[]): [Contender, Contender][] {
  return contenders.flatMap((one, i) =>
    contenders.slice(i + 1).map((other): [Contender, Contender] => [one, other]),
  );
}

/** Of two with the same score, the one who was listed first leads: the stronger one, in a group. */
function byScore(places: GroupPlace[]): GroupPlace[] {
  return [...places].sort((a, b) => b.score - a.score);
}

function newPlace({ user_id }: PlayerState): GroupPlace {
  return { id: user_id, score: 0, isPromoted: false };
}

function enter(player: PlayerState, season: number): void {
  player.peak.season = season;
  player.peak.group_matches = [];
}
