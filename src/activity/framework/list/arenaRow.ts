import { arenaMgr } from '#compete/arena/ArenaMgr';
import { ARENA_BADGES } from '#compete/arena/badges';
import { Now } from '#core/serverTime';
import { isBadgeOn } from '#hud/badges/bindBadge';

/** The row that leads to the dogs' competitions. */
export interface ArenaRow {
  activity_id: 'pet_arena';
  /** In server seconds, or -1 between two seasons. */
  end_time: number;
  has_red: boolean;
}

/** The row for the season that is running; none until the arena's data has arrived. */
export function arenaRow(): ArenaRow[] {
  const { arena_digest: season } = arenaMgr();
  if (!season) return [];
  const now = Now() / 1000;
  const isRunning = season.start_time < now && now < season.end_time;
  return [
    {
      activity_id: 'pet_arena',
      end_time: isRunning ? season.end_time : -1,
      has_red: isBadgeOn(...ARENA_BADGES),
    },
  ];
}
