import { host } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { isRecord } from '#util/json';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { GAME_CONF } from './GAME_CONF';

declare module '#engine/host/Host' {
  interface Host {
    /** Writes to the host's storage without holding up the game. */
    storeLater?: (key: string, value: string, done: (ok: boolean) => void) => void;
  }
}

/** The digest and the size in bytes of each table that the server has. */
export type Md5List = Readonly<Record<string, { md5: string; size?: number }>>;

/** Where the digests of the last whole update are kept. */
const MD5_LIST = 'global_json_md5';
/** The digest of the table of sub-tasks from which the parts by house were made. */
const HOUSE_PARTS_MD5 = 'house_sub_task_conf@md5';

/** A stored table; undefined when there is none, or none that can be read. */
export function readStoredTable(name: string): unknown {
  const stored = LocalStorageMgr.getJSON(name) ?? undefined;
  return typeof stored === 'string' ? unpack(name, stored) : stored;
}

/** The digest of a stored table, as the server named it. */
export function readStoredMd5(name: string): string | null {
  return LocalStorageMgr.getItem(md5Key(name));
}

/** Stores a table, then its digest: a table that could not be stored never passes for the new one. */
export function storeTable(
  name: string,
  table: unknown,
  md5: string,
  packed: boolean,
  done: (ok: boolean) => void,
): void {
  const text = JSON.stringify(table);
  write(name, packed ? JSON.stringify(CryptUtils.CompressGZipStr(text)) : text, (ok) => {
    if (ok) write(md5Key(name), md5, done);
    else done(false);
  });
}

export function storePacked(key: string, value: unknown): boolean {
  return LocalStorageMgr.setJSON(key, CryptUtils.CompressGZipStr(JSON.stringify(value)));
}

/** Notes that the parts by house are those of the stored table. */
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

/** Forgets the tables of a list, so that the next update fetches them all. Nothing else is touched. */
export function removeStoredTables(list: Md5List): void {
  for (const name of Object.keys({ ...readMd5List(), ...list })) {
    LocalStorageMgr.removeItem(md5Key(name));
    LocalStorageMgr.removeItem(name);
  }
  LocalStorageMgr.removeItem(MD5_LIST);
}

function md5Key(name: string): string {
  return `${name}@md5`;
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
