import { notify } from '#core/GameFacade';
import { toLogin } from '#core/scene/toLogin';
import { GameLogger } from '#log/GameLogger';
import { GameConfMgr } from './GameConfMgr';
import { getCurConfProxy, getGeneralConfig } from './getGeneralConfig';
import type { ItemAmount } from './items';
import { noteHouseParts, readStoredTable, removeStoredTables, storePacked } from './storedTables';
import type { Rows } from './Tables';
import type { TextId } from './TextId';
import { getTextById } from './texts';

declare module './Tables' {
  interface Tables {
    'home/sub_task': Rows<SubTaskRow>;
  }
}

/** A step of a main task: builds, colours or cleans one piece of furniture. Lists are joined by commas. */
export interface SubTaskRow {
  cType: string;
  iPostPos: string;
  iPrePos: string;
  /** The place that the sub-task changes. */
  iLogicPos: string;
  /** What it costs: `type:amount` pairs. */
  cNeed: string;
  /** The stars it awards: `type:amount`. */
  cReward: string;
  iTips: TextId;
  cBuff: string;
  cBack: string;
}

export interface SubTaskInfo {
  subTaskId: number;
  type: string;
  postPosId: string[];
  prePosId: string[];
  logicPosId: string[];
  need: ItemAmount[];
  reward: ItemAmount;
  tips: string;
  buff: string;
  backType: string;
}

type Id = string | number;

/** Low-end devices only: the sub-tasks of the house last asked about, loaded instead of the full table. */
let part: { houseId: number; rows: Rows<SubTaskRow> } | null = null;

/** The house whose steps are loaded; -1 when none are. */
export function getHomeHouseSubTaskId(): number {
  return part?.houseId ?? -1;
}

export function set_home_house_sub_task_conf(houseId: number): void {
  const rows =
    (!getCurConfProxy()?.new_big_conf && readStoredTable(partKey(houseId))) || rowsOfHouse(houseId);
  if (rows) part = { houseId, rows: rows as Rows<SubTaskRow> };
}

export function clear_home_house_sub_task_conf(): void {
  part = null;
}

/** Low-end devices only: splits a new sub-task table by house, stores the parts and evicts the full table. */
export function splitHouseSubTasks(): void {
  const conf = getCurConfProxy();
  if (!conf?.isCompressConfData || !conf.new_big_conf) return notify('SEND_TEST_LOG', 'exist big conf');
  notify('SEND_TEST_LOG', 'start save big conf');
  const houses = new Map<number, Record<string, SubTaskRow | undefined>>();
  for (const [id, row] of Object.entries(getGeneralConfig('home/sub_task') ?? {})) {
    const houseId = houseOf(id);
    const rows = houses.get(houseId) ?? {};
    houses.set(houseId, rows);
    rows[id] = row;
  }
  let stored = true;
  for (const [houseId, rows] of houses) {
    stored = storePacked(partKey(houseId), rows) && stored;
    notify('SEND_TEST_LOG', `save conf ${partKey(houseId)}`);
  }
  conf.new_big_conf = !stored;
  if (stored) noteHouseParts();
  conf.dropTable('home/sub_task');
  clear_home_house_sub_task_conf();
  notify('SEND_TEST_LOG', 'end save big conf');
}

export function reqSubTaskCoin(subTaskId: Id): string | null {
  return tableFor(subTaskId)?.[subTaskId]?.cNeed ?? null;
}

export function reqSubTaskStar(subTaskId: Id): string | null {
  return tableFor(subTaskId)?.[subTaskId]?.cReward ?? null;
}

export function getPosIdBySubTaskId(subTaskId: Id): string[] {
  return tableFor(subTaskId)?.[subTaskId]?.iLogicPos?.split(',').filter(Boolean) ?? [];
}

/** Returns a parsed sub-task. If the whole table is missing, the client downloads its tables again. */
export function getSubTaskInfo(subTaskId: Id): SubTaskInfo | null {
  const table = tableFor(subTaskId);
  const row = table?.[subTaskId];
  if (!table && serverHasTable()) repair();
  else if (!row) GameLogger.LogError(`getSubTaskInfo: not exist ${subTaskId} in houseSubTaskConfig`);
  if (!row) return null;
  return {
    subTaskId: Number(subTaskId),
    type: row.cType,
    postPosId: row.iPostPos.split(','),
    prePosId: row.iPrePos.split(','),
    logicPosId: row.iLogicPos.split(','),
    need: row.cNeed ? row.cNeed.split(',').map(itemAmount) : [],
    reward: itemAmount(row.cReward),
    tips: getTextById(row.iTips),
    buff: row.cBuff,
    backType: row.cBack,
  };
}

function tableFor(subTaskId: Id): Rows<SubTaskRow> | undefined {
  if (!getCurConfProxy()?.isCompressConfData) return getGeneralConfig('home/sub_task');
  if (part?.houseId !== houseOf(subTaskId)) set_home_house_sub_task_conf(houseOf(subTaskId));
  return part?.rows;
}

function serverHasTable(): boolean {
  return GameConfMgr.confGlobalMd5?.['home/sub_task'] !== undefined;
}

/** Removes the stored tables and returns to the login to download them again. Other stored data is untouched. */
function repair(): void {
  notify('SHOW_TIPS', { text: '缓存出现了问题,正在进行缓存检查,请耐心等待' });
  removeStoredTables(GameConfMgr.confGlobalMd5 ?? {});
  toLogin();
}

function rowsOfHouse(houseId: number): Rows<SubTaskRow> | undefined {
  const table = getGeneralConfig('home/sub_task');
  return table && Object.fromEntries(Object.entries(table).filter(([id]) => houseOf(id) === houseId));
}

function houseOf(subTaskId: Id): number {
  return Math.floor(Number(subTaskId) / 1_000_000);
}

function partKey(houseId: number): string {
  return `house_${houseId}_sub_task_conf`;
}

function itemAmount(pair: string): ItemAmount {
  const [type = 0, amount = 0] = pair.split(':').map(Number);
  return { type, amount };
}
