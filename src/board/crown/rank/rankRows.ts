import type { RankEntry } from '#player/records/Ranks';

export const LISTED = 100;

/** Sorts the player's own entry into a leaderboard, and numbers the rows. A player without a level stays unranked. */
export function rankRows(list: readonly RankEntry[], own: RankEntry): { rows: RankEntry[]; me: RankEntry } {
  const levelOf = ({ week_challenge_level = 0 }: RankEntry) => week_challenge_level;
  const isOwn = ({ player_id }: RankEntry) => player_id === own.player_id;
  const entries = list.map((entry) => (isOwn(entry) ? own : entry));
  if (list.length > 0 && levelOf(own) > 0 && !list.some(isOwn)) entries.push(own);
  const rows = entries.sort((a, b) => levelOf(b) - levelOf(a)).map((entry, rank) => ({ ...entry, rank }));
  return { rows: rows.slice(0, LISTED), me: rows.find(isOwn) ?? own };
}
