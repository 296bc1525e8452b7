import { renderText } from '#util/text/renderText';
import { getGeneralConfig } from './getGeneralConfig';
import { getRewardItemId } from './rewards';
import type { Rows } from './Tables';

/** The lowest and the highest value, both included. */
export type Range = readonly [low: number, high: number];

declare module './Tables' {
  interface Tables {
    /** The lowest scores first. */
    'family/level': readonly FamilyLevelRow[];
    'tournament/family_tournament_level': readonly FamilyTournamentLevelRow[];
    /** The cost of finishing a task instantly, by the number of earlier instant finishes. */
    'family/rank_imme_finish': readonly { iRange: Range; iDiamond: number }[];
    /** Keyed by leaderboard type; the rank ranges are under "0". */
    'rank/reward': Rows<Rows<readonly RankRewardRow[]>>;
    /** By the type of rank and the level of the peak server. */
    'rank/hof_reward': Rows<Rows<readonly RankRewardRow[]>>;
  }
}

export interface FamilyLevelRow {
  iRegion: Range;
  iLevel?: number;
  /** The file names of the level's badge and of the shield behind it. */
  cIcon: string;
  cIconBg: string;
  cLevel: string;
  cName: string;
}

/** A division of the families. */
export interface FamilyTournamentLevelRow {
  arrProsperityRegion: Range;
  /** Its place among the divisions, from 0. */
  iRankIdx: number;
  cRankName: string;
  cRankNameIcon: string;
}

/** The reward for ranks between the upper and lower bound. */
export interface RankRewardRow {
  iUpperBound: number;
  iLowerBound: number;
  iID: number;
}

/** Returns a family's level for a score; scores beyond the table get the last level. */
export function getFamilyLevelRange(score: number): FamilyLevelRow | undefined {
  const rows = getGeneralConfig('family/level') ?? [];
  const row = rows.find(({ iRegion }) => holds(iRegion, score)) ?? rows.at(-1);
  if (!row?.iLevel) return row;
  const values = { lv: row.iLevel };
  return { ...row, cLevel: renderText(row.cLevel, values), cName: renderText(row.cName, values) };
}

export function getFamilyTournamentRankLevel(score: number): FamilyTournamentLevelRow | undefined {
  const rows = getGeneralConfig('tournament/family_tournament_level');
  return rows?.find((row) => holds(row.arrProsperityRegion, Math.max(score, 0)));
}

/** Returns the id of the avatar awarded for a leaderboard rank, or '' if there is none. */
export function getRankAvatar(rank_type: string | number, rank_idx: number): string {
  return avatarOf(getGeneralConfig('rank/reward')?.[rank_type]?.['0'], rank_idx);
}

export function getPeakRankAvatar(
  rank_type: string | number,
  rank_idx: number,
  peak_server_level: string | number,
): string {
  return avatarOf(getGeneralConfig('rank/hof_reward')?.[rank_type]?.[peak_server_level], rank_idx);
}

/** Returns the maximum number of instant finishes that can be bought; -1 if none can. */
export function getFamilyTournaImmeFinishMaxCnt(): number {
  return Math.max(-1, ...finishes().map(({ iRange }) => iRange[1]));
}

/** What the next finish costs, counted from 1; -1 when it can't be bought. */
export function getFamilyTournaImmeFinishCostDiamond(cur_cnt: number): number {
  return finishes().find(({ iRange }) => holds(iRange, cur_cnt - 1))?.iDiamond ?? -1;
}

function finishes() {
  return getGeneralConfig('family/rank_imme_finish') ?? [];
}

function avatarOf(rows: readonly RankRewardRow[] | undefined, place: number): string {
  const row = rows?.find(({ iUpperBound, iLowerBound }) => holds([iUpperBound, iLowerBound], place));
  return String((row && getRewardItemId(row.iID, 0)) ?? '');
}

function holds([low, high]: Range, value: number): boolean {
  return low <= value && value <= high;
}
