import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** The pieces of all furniture sets, keyed by position id. */
    'home/set': Rows<HomeSetRow>;
    /** The parts of each set, joined by commas. */
    'home/set_map': Rows<string>;
    /** By place: the sub-tasks after which its piece of the share set is offered. */
    'furniture_share/info': Rows<{ iSubTaskArr: readonly number[] }>;
  }
}

export interface HomeSetRow {
  cSetId: string;
  /** The place that this piece decorates. */
  iLogicPos: string;
  cArea: number;
  cCostType: number;
  cCostAmount: number;
  iImportantLevel: number;
  /** Stars awarded for unlocking the set. */
  cGetStar: number;
  /** More positions that are shown with the part, joined by commas. */
  cAttachPos: string;
}

export const FURNITURE_SET_ID = { CHUN_JIE: '2019_chunjie', SHARE: 'share' } as const;

const SUFFIXES: Readonly<Record<string, string>> = {
  [FURNITURE_SET_ID.CHUN_JIE]: '_x',
  [FURNITURE_SET_ID.SHARE]: '_s',
};

/**
 * Returns the position ids of a place for a set, or the place itself if the set doesn't cover it. Without `setId`,
 * returns those of all sets.
 */
export function getSetPosIdByPrefix(prefix: string, setId?: string, includePosIdPrefix = true): string[] {
  const sets = getGeneralConfig('home/set');
  if (!sets) return [];
  if (setId === undefined) {
    return Object.values(SUFFIXES)
      .map((suffix) => prefix + suffix)
      .filter((id) => sets[id]);
  }
  const suffix = SUFFIXES[setId];
  if (!suffix) return [];
  const positions = getGeneralConfig('home/task_pos') ?? {};
  const wanted = [prefix + suffix, ...(includePosIdPrefix ? [prefix] : [])];
  return wanted.filter((id) => positions[id]).slice(0, 1);
}

export function getSetAllPosBySetId(setId: string): string[] {
  return getGeneralConfig('home/set_map')?.[setId]?.split(',') ?? [];
}

export function getHomeSetInfo(setPosId: string): HomeSetRow | null {
  return getGeneralConfig('home/set')?.[setPosId] ?? null;
}

export function isSetPos(prefix: string): boolean {
  return getSetPosIdByPrefix(prefix).length > 0;
}
