import { arenaMgr } from '#compete/arena/ArenaMgr';
import { ARENA_BADGES, PEAK_BADGES } from '#compete/arena/badges';
import { peakArenaMgr } from '#compete/peak/PeakArenaMgr';
import { Now } from '#core/serverTime';
import { isBadgeOn } from '#hud/badges/bindBadge';

/** The row that leads to the dogs' competitions. */
export interface ArenaRow {
  activity_id: 'pet_arena' | 'pet_peak_arena';
  /** In server seconds, or -1 between two seasons. */
  end_time: number;
  has_red: boolean;
}

/** The row for the season that is running, the championship's before the arena's. None until one has loaded. */
export function arenaRow(): ArenaRow[] {
  const { arena_digest: arena } = arenaMgr();
  const { digest: peak, isOpen } = peakArenaMgr();
  if (!arena && !peak) return [];
  const has_red = peak !== null && isBadgeOn(...ARENA_BADGES, ...(isOpen ? PEAK_BADGES : []));
  if (isRunning(peak)) return [{ activity_id: 'pet_peak_arena', end_time: peak.end_time, has_red }];
  return [{ activity_id: 'pet_arena', end_time: isRunning(arena) ? arena.end_time : -1, has_red }];
}

interface Season {
  start_time: number;
  end_time: number;
}

function isRunning<S extends Season>(season: S | null): season is S {
  const now = Now() / 1000;
  return season !== null && season.start_time < now && now < season.end_time;
}
