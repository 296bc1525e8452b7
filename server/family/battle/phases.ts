import { FamilyPkStatus as Status } from '#family/enums';
import type { GameServer } from '#server/GameServer';
import { isNeighbour } from '#server/neighbours/rivals';
import { SECOND } from '#server/time/days';
import { type Season, seasonAt, seasonNow } from '#server/time/seasons';
import { type Family, leaderOf } from '../families';
import type { FamilyContest } from '../participants';

export type BattleSeason = Season<'family_battle'> | Season<'peak_family_battle'>;

/** The current battle: that of the day, or on Sundays the peak battle. */
export function battleSeason(server: GameServer): BattleSeason {
  const now = seasonNow(server);
  const season = seasonAt('family_battle', now);
  return season.phase === 'OVER' ? seasonAt('peak_family_battle', now) : season;
}

export const isPeak = ({ name }: BattleSeason): boolean => name === 'peak_family_battle';
export const seasonKey = ({ name, number }: BattleSeason): string => `${name}/${number}`;

/** When the fighting of a season begins, in milliseconds. */
export function fightingStart(season: BattleSeason): number {
  const phase = season.phase === 'PREPARE' ? season.phaseEnd : season.phaseStart;
  if (season.phase !== 'FIGHTING_END') return phase;
  const { name } = season;
  return seasonAt(name, season.phaseStart - 1).phaseStart;
}

/** A family that a player has founded since the fighting began takes no part. */
export function takesPart(server: GameServer, family: Family, season: BattleSeason): boolean {
  if (season.phase === 'PREPARE' || family.init_time * SECOND < fightingStart(season)) return true;
  return family.members.length > 0 && isNeighbour(server, server.state.player(leaderOf(family).user_id)!);
}

/** How a season decides who shares in a battle. */
export function contestOf(server: GameServer, season: BattleSeason): FamilyContest {
  return {
    start: fightingStart(season),
    takesPart: (family) => takesPart(server, family, season),
    // Neighbours fight in every battle.
    hasHelped: (player) => {
      const { season: last, contribution } = player.family_pk;
      return isNeighbour(server, player) || (last === seasonKey(season) && contribution > 0);
    },
  };
}

/** Whether a family may fight now, if it has a rival. */
export function mayFight(server: GameServer, family: Family): boolean {
  const season = battleSeason(server);
  return season.phase === 'FIGHTING' && takesPart(server, family, season);
}

/** A family's state in a battle. `isDone` means that it has beaten all its rivals. */
export function statusOf(
  server: GameServer,
  family: Family,
  season: BattleSeason,
  hasRival: boolean,
  isDone: boolean,
): Status {
  const isIn = hasRival && takesPart(server, family, season);
  if (isPeak(season)) {
    if (season.phase === 'PREPARE') return Status.PEAK_PREPARE;
    if (!isIn) return Status.PEAK_BATTLE_NO_JOINING;
    return season.phase === 'FIGHTING' && !isDone
      ? Status.PEAK_BATTLE_FIGHTING
      : Status.PEAK_BATTLE_FIGHTING_END;
  }
  if (season.phase === 'PREPARE') return Status.PREPARE;
  if (season.phase === 'FIGHTING')
    return isIn ? Status.BATTLE_FIGHTING_JOINED : Status.BATTLE_FIGHTING_NO_JOIN;
  return isIn ? Status.BATTLE_FIGHTING_JOINED_END : Status.BATTLE_FIGHTING_NO_JOIN_END;
}
