import { host } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { isRecord, parseJSON } from '#util/json';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { GAME_CONF } from './GAME_CONF';

declare module '#engine/host/Host' {
  interface Host {
    /** Writes to the host's storage asynchronously. */
    storeLater?: (key: string, value: string, done: (ok: boolean) => void) => void;
  }
}

/** The digest and the size in bytes of each table that the server has. */
export type Md5List = Readonly<Record<string, { md5: string; size?: number }>>;

/** The storage key of the digests from the last complete update. */
const MD5_LIST = 'global_json_md5';
/** The storage key of the sub-task table's digest at the time it was split by house. */
const HOUSE_PARTS_MD5 = 'house_sub_task_conf@md5';

/** Returns a stored table; undefined if it is missing, unreadable or no longer what was stored. */
export function readStoredTable(name: string): unknown {
  const text = LocalStorageMgr.getItem(name);
  const length = LocalStorageMgr.getItem(lengthKey(name));
  if (!text || (length && Number(length) !== text.length)) return undefined;
  const stored = parseJSON(text) ?? undefined;
  return typeof stored === 'string' ? unpack(name, stored) : stored;
}

/** Returns the server's digest of a stored table. */
export function readStoredMd5(name: string): string | null {
  return LocalStorageMgr.getItem(md5Key(name));
}

/** Stores a table before its digest, so that a failed write can't make the old table look current. */
export function storeTable(
  name: string,
  table: unknown,
  md5: string,
  packed: boolean,
  done: (ok: boolean) => void,
): void {
  const json = JSON.stringify(table);
  const text = packed ? JSON.stringify(CryptUtils.CompressGZipStr(json)) : json;
  const writeDigest = (ok: boolean) => (ok ? write(md5Key(name), md5, done) : done(false));
  write(name, text, (ok) => (ok ? write(lengthKey(name), String(text.length), writeDigest) : done(false)));
}

export function storePacked(key: string, value: unknown): boolean {
  return LocalStorageMgr.setJSON(key, CryptUtils.CompressGZipStr(JSON.stringify(value)));
}

/** Records that the per-house parts match the stored table. */
export function noteHouseParts(): void {
  LocalStorageMgr.setItem(HOUSE_PARTS_MD5, readStoredMd5(GAME_CONF.HOUSE_SUB_TASK) ?? '');
}

/** False after a run that ended before all parts of a new table were stored. */
export function areHousePartsCurrent(): boolean {
  return LocalStorageMgr.getItem(HOUSE_PARTS_MD5) === readStoredMd5(GAME_CONF.HOUSE_SUB_TASK);
}

export function readMd5List(): Md5List {
  const list = LocalStorageMgr.getJSON(MD5_LIST);
  return isRecord(list) ? (list as Md5List) : {};
}

export function storeMd5List(list: Md5List, done: () => void): void {
  write(MD5_LIST, JSON.stringify(list), done);
}

/** Removes the listed tables from storage, so that the next update downloads them all. */
export function removeStoredTables(list: Md5List): void {
  for (const name of Object.keys({ ...readMd5List(), ...list })) {
    LocalStorageMgr.removeItem(md5Key(name));
    LocalStorageMgr.removeItem(lengthKey(name));
    LocalStorageMgr.removeItem(name);
  }
  LocalStorageMgr.removeItem(MD5_LIST);
}

function md5Key(name: string): string {
  return `${name}@md5`;
}

/** The server's digest can't be recomputed here, so the length of the stored text reveals a damaged table. */
function lengthKey(name: string): string {
  return `${name}@length`;
}

function write(key: string, text: string, done: (ok: boolean) => void): void {
  if (host.storeLater) host.storeLater(key, text, done);
  else done(LocalStorageMgr.setItem(key, text));
}

function unpack(name: string, text: string): unknown {
  try {
    return JSON.parse(CryptUtils.unCompressGZipStr(text));
  } catch {
    GameLogger.LogError(`unzip conf error ${name}`);
    return undefined;
  }
}
