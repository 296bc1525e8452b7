import { RANKED_BY, type WorldRankList } from './wire';

/** A leaderboard's entries from the best on, numbered from 0, and the player's own entry with its place among them. */
export function inOrder({ type, list, me }: WorldRankList): Pick<WorldRankList, 'list' | 'me'> {
  const field = RANKED_BY[type];
  const sorted = [...list].sort((a, b) => (b[field] ?? 0) - (a[field] ?? 0) || a.time - b.time);
  const rows = sorted.map((entry, rank) => ({ ...entry, rank }));
  return { list: rows, me: rows.find(({ player_id }) => player_id === me?.player_id) ?? me };
}
