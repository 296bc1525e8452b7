import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import type { TextId } from '#config/TextId';
import { GameLogger } from '#log/GameLogger';

declare module '#config/Tables' {
  interface Tables {
    'home/house': Rows<HouseRow>;
    /** The main tasks of each area, by house. */
    'home/home': Rows<Rows<readonly number[]>>;
    'home/area': Rows<AreaRow>;
    /** By mansion area: the area that must be finished first (0 for none), and the text that says so. */
    'home/mansion_open': Rows<{ iOpencondition: number; iConditionText: TextId | 0 }>;
    /** By house and area id, joined by "_": the furniture scores that bring a reward. */
    'home/gradeset': Rows<readonly { iGrade: number; iReward: number }[]>;
    'divide/args': { readonly SEVER_SHOW_ID_PLUS?: number };
  }
}

export interface HouseRow {
  /** The house's map. */
  cBackground: string;
  cLogoRes: string;
  /** The areas in the order in which they open. */
  cAreaOrder: readonly number[];
  /** What opening the house costs, in coins. */
  cUnlock: number;
}

/** An area's id is its house id followed by two digits. */
export interface AreaRow {
  /** The point the map centres on for this area. */
  cAreaPos: readonly [x: number, y: number];
  /** The position of the mask that covers the area until it opens; may be empty. */
  cMaskPos: string;
  cRegionDesc: string;
  iShowSeq: number;
}

export interface AreaInfo {
  x: number;
  y: number;
  maskPos: string;
  areaName: string;
  showSeq: number;
}

type Id = string | number;

export function getHouseRes(houseId: Id): string {
  return houseOf(houseId, 'getHouseRes')?.cBackground ?? '';
}

export function getHouseLogoRes(houseId: Id): string {
  return houseOf(houseId, 'getHouseLogoRes')?.cLogoRes ?? '';
}

export function getHouseFirstArea(houseId: Id): number {
  return Number(houseOf(houseId, 'getHouseFirstArea')?.cAreaOrder?.[0] ?? 0);
}

export function getAreaConfig(): Rows<AreaRow> {
  return getGeneralConfig('home/area') ?? {};
}

export function getHouseAreaInfo(areaId: Id): AreaInfo {
  const row = getAreaConfig()[areaId];
  if (!row) {
    GameLogger.LogError(`getHouseAreaInfo: not exist ${areaId} in areaConfig`);
    return { x: 0, y: 0, maskPos: '', areaName: '', showSeq: 0 };
  }
  const { cAreaPos, cMaskPos, cRegionDesc, iShowSeq } = row;
  const [x, y] = cAreaPos;
  return { x, y, maskPos: cMaskPos, areaName: cRegionDesc, showSeq: Number(iShowSeq) };
}

export function getHouseIdByAreaId(areaId: Id): number {
  return Math.floor(Number(areaId) / 100);
}

/** The areas of a house, ascending. */
export function getHouseAreaIdArr(houseId: Id, sort = true): number[] {
  const areas = areasOf(houseId, 'getHouseAreaIdArr');
  const ids = Object.keys(areas ?? {}).map(Number);
  return sort ? ids.sort(byText) : ids;
}

/** The main tasks of an area. */
export function getAreaTaskList(houseId: Id, areaId: Id, sort = true): number[] {
  const tasks = [...(areasOf(houseId, 'getAreaTaskList')?.[areaId] ?? [])];
  return sort ? tasks.sort(byText) : tasks;
}

/** Returns the server number shown to players. */
export function getShowLogicServerId(id: number | null): number | null {
  return id === null ? null : id + (getGeneralConfig('divide/args')?.SEVER_SHOW_ID_PLUS ?? 1);
}

function houseOf(houseId: Id, asker: string): HouseRow | undefined {
  const row = getGeneralConfig('home/house')?.[houseId];
  if (!row) GameLogger.LogError(`${asker} not exist ${houseId} in houseConfig`);
  return row;
}

function areasOf(houseId: Id, asker: string): Rows<readonly number[]> | undefined {
  const areas = getGeneralConfig('home/home')?.[houseId];
  if (!areas) GameLogger.LogError(`${asker}: not exist ${houseId} in homeConfig`);
  return areas;
}

function byText(a: number, b: number): number {
  return String(a) < String(b) ? -1 : 1;
}
