import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { GameLogger } from '#log/GameLogger';
import type { TapShape } from './tapShape';

type Pair = readonly [x: number, y: number];

declare module '#config/Tables' {
  interface Tables {
    /** Furniture by position id: the place's name plus an optional level and colour. */
    'home/task_pos': Rows<TaskPosRow>;
    'home/pos_effect': Rows<{ cPos: Pair; cRes: string; cScale?: Pair }>;
    /** The places of each house. */
    'home/all_pos': Rows<readonly string[]>;
    /** Special flags of places, by place name. */
    'home/pos_kind': Rows<{ iClean?: 1; iZero?: 1 }>;
  }
}

export interface TaskPosRow {
  cPos: Pair;
  /** In hundredths, like the scale. */
  cAniPos: Pair;
  cScale: Pair;
  iDepth: number;
  cRes: string;
  /** The kind of animation with which the furniture arrives or leaves. */
  iTag?: number;
  /** Without it, the whole image takes taps. */
  arrTap?: TapShape;
}

/** Anchors and scales in hundredths. */
export interface TaskPosInfo {
  posId: string;
  x: number;
  y: number;
  anChorX: number;
  anChorY: number;
  scaleX: number;
  scaleY: number;
  depth: number;
  res: string;
  tapShape?: TapShape;
}

const LEVELS = [0, 1, 2, 3, 4, 5, 6, 7];
/** The id suffixes of colours 0 to 3. */
const COLORS = ['', '_a', '_b', '_c'];

/** Returns a place's position ids for a level and colour, or for all of them. `addSelf` omits ids without a colour. */
export function getPosIdByPrefixLevelColor(
  prefix: string,
  level?: number,
  color?: number,
  addSelf = false,
): string[] {
  const table = getGeneralConfig('home/task_pos') ?? {};
  const exists = (id: string) => table[id] !== undefined;
  if (level !== undefined && color !== undefined) {
    const wanted = [`${prefix}_${level}${COLORS[color] ?? ''}`, `${prefix}_${level}`, prefix];
    return wanted.filter(exists).slice(0, 1);
  }
  const colors = color === undefined ? COLORS.slice(1) : COLORS.slice(color, color + 1).filter(Boolean);
  const levels = level === undefined ? LEVELS : [level];
  const variants = levels.flatMap((at) => {
    const plain = `${prefix}_${at}`;
    return [...(addSelf ? [] : [plain]), ...colors.map((letter) => plain + letter)];
  });
  return [prefix, ...variants].filter(exists);
}

/** The highest level that a place has furniture for; 0 when it has none. */
export function getPosMaxLevelByPrefix(prefix: string): number {
  const last = getPosIdByPrefixLevelColor(prefix).at(-1) ?? '';
  return Number(/^_(\d)/.exec(last.slice(prefix.length))?.[1] ?? 0);
}

export function getHomeTaskPosInfo(posId: string): TaskPosInfo | null {
  const row = getGeneralConfig('home/task_pos')?.[posId];
  if (!row) {
    GameLogger.LogError(`getHomeTaskPosInfo: not exist ${posId} in taskPosConfig`);
    return null;
  }
  const [x, y] = row.cPos;
  const [anChorX, anChorY] = row.cAniPos;
  const [scaleX, scaleY] = row.cScale;
  return {
    posId,
    x,
    y,
    anChorX,
    anChorY,
    scaleX,
    scaleY,
    depth: row.iDepth,
    res: row.cRes,
    tapShape: row.arrTap,
  };
}

/** The effect at a position, its scale as a factor. */
export function getHomePosEffectInfo(
  posId: string,
): { x: number; y: number; ani: string; scaleX: number; scaleY: number } | null {
  const row = getGeneralConfig('home/pos_effect')?.[posId];
  if (!row) return null;
  const { cPos, cRes, cScale = [1, 1] } = row;
  return { x: cPos[0], y: cPos[1], ani: cRes, scaleX: cScale[0], scaleY: cScale[1] };
}

/** Caches the house of each place, along with the table that the cache was built from. */
const houses = { table: undefined as object | undefined, byPrefix: new Map<string, number>() };

export function getHouseIdByPosPrefix(prefix: string): number {
  const table = getGeneralConfig('home/all_pos') ?? {};
  if (table !== houses.table) {
    houses.table = table;
    houses.byPrefix = new Map(
      Object.entries(table).flatMap(([houseId, all = []]) => all.map((one) => [one, Number(houseId)])),
    );
  }
  const houseId = houses.byPrefix.get(prefix);
  if (houseId === undefined)
    GameLogger.LogError(`getHouseIdByPosPrefix not exist ${prefix} in homeAllPosPrefixHouseIdMap`);
  return houseId ?? 0;
}

/** Whether the place is dirt to be cleaned away. */
export function isCleanPos(prefix: string): boolean {
  return getGeneralConfig('home/pos_kind')?.[prefix]?.iClean === 1;
}

/** Whether the place shows its furniture before anything has been built there. */
export function isZeroPos(prefix: string): boolean {
  return getGeneralConfig('home/pos_kind')?.[prefix]?.iZero === 1;
}
