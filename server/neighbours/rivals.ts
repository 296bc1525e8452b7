import type { GameServer } from '../GameServer';
import type { PlayerState } from '../State';
import { DAY, dayOf, HOUR, startOfDay } from '../time/days';
import { type Season, type SeasonName, seasonAt, seasonNow } from '../time/seasons';

declare module '../State' {
  interface PlayerState {
    /** The points of the last season in which the player earned some, by competition. */
    season_points: Record<string, { season: number; points: number }>;
  }
}

/** A competitor's place in a ranking, from 1. */
export interface Ranked<T> {
  readonly one: T;
  readonly place: number;
  readonly score: number;
}

const DAILY_PLAY = 3 * HOUR;
/** The hours at which a neighbour may begin to play. */
const [EARLIEST, LATEST] = [8, 19];

/** A number from 0 up to, but not including, 1, that is always the same for the same values. */
export function hash(...values: readonly (string | number)[]): number {
  let bits = 0x811c9dc5;
  for (const char of values.join('/')) bits = Math.imul(bits ^ char.codePointAt(0)!, 0x01000193);
  // FNV leaves similar texts close together, so mix the bits once more.
  bits = Math.imul(bits ^ (bits >>> 16), 0x85ebca6b);
  bits = Math.imul(bits ^ (bits >>> 13), 0xc2b2ae35);
  return ((bits ^ (bits >>> 16)) >>> 0) / 2 ** 32;
}

/** What a neighbour has earned in a season by `time`. `par` is what an ordinary player earns in the whole season. */
export function rivalScore({ user_id }: PlayerState, season: Season, time: number, par: number): number {
  const diligence = 0.2 + 1.1 * hash(user_id, season.name, season.number) ** 2;
  return Math.floor(par * diligence * playedShare(user_id, season, time));
}

/** When a neighbour last played, in milliseconds. `end` may still be to come. */
export function lastPlay({ user_id }: PlayerState, time: number): { begin: number; end: number } {
  const today = startOfDay(dayOf(time)) + playHour(user_id) * HOUR;
  const begin = today <= time ? today : today - DAY;
  return { begin, end: begin + DAILY_PLAY };
}

/** How much of their playing time in the season a neighbour has had, from 0 to 1. */
function playedShare(userId: string, { start, end }: Season, time: number): number {
  const passed = Math.min(Math.max(time, start), end) - start;
  const today = (passed % DAY) - playHour(userId) * HOUR;
  const days = Math.floor(passed / DAY) + Math.min(Math.max(today / DAILY_PLAY, 0), 1);
  return days / Math.ceil((end - start) / DAY);
}

/** The hour at which a neighbour usually begins to play. */
function playHour(userId: string): number {
  return EARLIEST + Math.floor(hash(userId, 'hour') * (LATEST - EARLIEST + 1));
}

/** Adds to a player's points in the current season of a competition, and returns the new sum. */
export function addPoints(server: GameServer, player: PlayerState, name: SeasonName, points: number): number {
  const season = seasonAt(name, seasonNow(server));
  const sum = pointsOf(player, season) + points;
  player.season_points[name] = { season: season.number, points: sum };
  return sum;
}

/** The points that a player has earned in a season through requests. */
export function pointsOf({ season_points }: PlayerState, { name, number }: Season): number {
  const stored = season_points[name];
  return stored?.season === number ? stored.points : 0;
}

/** A player's score in a season so far: their points, and for a neighbour also what they earn by playing. */
export function seasonScore(server: GameServer, player: PlayerState, season: Season, par: number): number {
  const points = pointsOf(player, season);
  return isNeighbour(server, player) ? points + rivalScore(player, season, seasonNow(server), par) : points;
}

export function isNeighbour({ state }: GameServer, { user_id }: PlayerState): boolean {
  return state.world.neighbour_ids.includes(user_id);
}

/** Ranks players, families or others, the best first. Of two with the same score, the one who joined the game first leads. */
export function ranked<T extends { readonly init_time: number }>(
  all: Iterable<T>,
  scoreOf: (one: T) => number,
): Ranked<T>[] {
  const scored = Array.from(all, (one) => ({ one, score: scoreOf(one) }));
  scored.sort((a, b) => b.score - a.score || a.one.init_time - b.one.init_time);
  return scored.map((entry, i) => ({ ...entry, place: i + 1 }));
}
