import { notify } from '#core/GameFacade';
import { clearResByGroup, clock, getRes, Handler, host, loadAll } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { isRecord } from '#util/json';
import { buildBatches, bySize, type TableFile } from './batches';
import type { ConfProxy } from './ConfProxy';
import { configChannel } from './channel';
import { GAME_CONF } from './GAME_CONF';
import { GAME_CONF_TYPE } from './GAME_CONF_TYPE';
import { GameConfMgr } from './GameConfMgr';
import { GameLanguage } from './GameLanguage';
import { isForPlayer, noteLanguages } from './languageTables';
import { type Md5List, readStoredMd5, readStoredTable, storeTable } from './storedTables';
import { OK_TO_RETRY, SETTINGS_MISSING } from './TextId';

declare module '#core/Notifications' {
  interface Notifications {
    /** Updates the tables; `PRE_CONF_FINISHED` is sent when done. */
    PRE_GAME_CONF: void;
    /** Fetches these tables. */
    BATCH_CONF: string[];
    /** Fetches one table. */
    SPECIFIC_CONF: string;
  }
}

export type BatchConfs = Readonly<Record<string, { md5?: string; content: unknown }>>;

/** How often a failed update is retried automatically, and the initial delay, which grows with each retry. */
const RETRIES = 2;
const PAUSE_MS = 1000;
const STORING_MS = 15;
const CDN_GROUP = 'GAME_CONFS';

/** Syncs the tables with the server: finds the outdated ones, downloads them and stores them. */
export class ConfUpdate {
  /** Every table has been fetched in this run. */
  isReady = false;
  /** Identifies the current update, so that responses to earlier ones can be ignored. */
  attempt = 0;
  private failures = 0;
  /** Low-end devices only: the tables still to request, one at a time. */
  private batchDiffList: TableFile[] = [];
  private readonly askedFor = new Set<string>();

  constructor(private readonly conf: ConfProxy) {}

  /** Starts an update, replacing any that is running. Returns its attempt number. */
  start(): number {
    clock.clear(this, this.again);
    return ++this.attempt;
  }

  checkDiffConfs(list: Md5List): void {
    GameConfMgr.confGlobalMd5 = list;
    noteLanguages(Object.keys(list));
    const type = confType();
    if (type === GAME_CONF_TYPE.CDN_CONF) this.checkConfsCDN(list);
    else this.checkConfsServer(list, type === GAME_CONF_TYPE.SERVER_CONF_SAVE);
  }

  /** Downloads the tables that differ from the stored ones. Channels that store nothing download all of them, once. */
  checkConfsServer(list: Md5List, isSave = true): void {
    const differs = (name: string) => (isSave ? this.isOutdated(name, list[name]!.md5) : !this.isReady);
    const files = Object.keys(list).filter((name) => isForPlayer(name) && differs(name));
    configChannel()?.triggerGC();
    GameLogger.Log(`=============>need to check conf files: ${files.length}`);
    if (files.length === 0) {
      this.failures = 0;
      return notify('PRE_CONF_FINISHED');
    }
    GameConfMgr.setConfFilesToRetrive(files);
    this.batchDiffList = bySize(files, list);
    if (this.conf.isCompressConfData) return this.ContinueQueryBatchDiffList();
    const batches = buildBatches(this.batchDiffList);
    for (const batch of batches) notify('BATCH_CONF', batch);
    GameLogger.Log(`batchCnt ${batches.length}`);
  }

  /** Requests the largest remaining table. */
  ContinueQueryBatchDiffList(): void {
    const next = this.batchDiffList.pop();
    if (next) notify('BATCH_CONF', [next.filename]);
  }

  checkConfsCDN(list: Md5List): void {
    const { attempt } = this;
    const folder = configChannel()?.confsCDNPath() ?? 'confs/';
    const names = Object.keys(list).filter(isForPlayer);
    const urlOf = (name: string) => `${folder}${name}.json`;
    const loaded = (ok: boolean) => {
      if (attempt !== this.attempt) return;
      if (ok) for (const name of names) this.conf.setGeneralConfig(name, getRes(urlOf(name)), false);
      clearResByGroup(CDN_GROUP);
      if (ok) this.finish();
      else this.promptRetry();
    };
    loadAll(names.map(urlOf), this, loaded, { type: 'json', group: CDN_GROUP });
  }

  /** Stores the tables of a response. The update fails if a requested table is missing. */
  updateBatchDiffConf(files: readonly string[], attempt: number, reply: { batch_confs: BatchConfs }): void {
    const confs = isRecord(reply.batch_confs) ? reply.batch_confs : {};
    this.keepAll(Object.entries(confs));
    if (files.some((name) => !confs[name]?.md5)) this.failed(attempt);
  }

  /** Writing to storage is slow, so what doesn't fit into this frame goes on in the next. */
  private keepAll(tables: [name: string, BatchConfs[string]][]): void {
    const end = clock.wallTime() + STORING_MS;
    for (const [index, [name, { md5, content }]] of tables.entries()) {
      if (clock.wallTime() > end) return clock.frameOnce(1, this, () => this.keepAll(tables.slice(index)));
      if (md5) this.keep(name, content, md5);
      else GameLogger.LogError(`fatal eeror confName ${name} md5 is problematic`);
    }
  }

  /** Stores a single table under its previously stored digest. */
  updateDiffConf(name: string, table: unknown): void {
    GameLogger.LogRaw(`confName: ${name}, confObject:`, table);
    this.keep(name, table, readStoredMd5(name) ?? '');
  }

  /** Requests, once, a table that is missing from storage, so that later reads find it. */
  fetchLost(name: string): void {
    const { confGlobalMd5, confFilesRetrive } = GameConfMgr;
    if (!confGlobalMd5?.[name] || confFilesRetrive.has(name) || this.askedFor.has(name)) return;
    this.askedFor.add(name);
    GameLogger.LogWarning(`the stored table ${name} is lost`);
    notify('SPECIFIC_CONF', name);
  }

  /** Retries after a delay, skipping tables already downloaded. Prompts the player once the retries are used up. */
  failed(attempt: number): void {
    if (attempt !== this.attempt || clock.has(this, this.again)) return;
    if (this.failures >= RETRIES) return this.promptRetry();
    clock.once(PAUSE_MS * 2 ** this.failures++, this, this.again);
  }

  /** Cancels the running update and forgets what this run has downloaded. */
  reset(): void {
    this.start();
    this.isReady = false;
    GameConfMgr.setConfFilesToRetrive([]);
  }

  private again(): void {
    notify('PRE_GAME_CONF');
  }

  private promptRetry(): void {
    this.failures = 0;
    const onConfirm = Handler.once(this, this.again);
    notify('SHOW_MSG', {
      text: GameLanguage.getTextById(SETTINGS_MISSING),
      buttons: [GameLanguage.getTextById(OK_TO_RETRY)],
      key: 'conf_failed',
      onConfirm,
    });
  }

  /** Low-end devices only check that the stored table exists, without parsing it. */
  private isOutdated(name: string, md5: string): boolean {
    if (readStoredMd5(name) !== md5) return true;
    if (this.conf.isCompressConfData || readStoredTable(name) !== undefined) return false;
    GameLogger.Log(`===============no local conf: ${name}`);
    return true;
  }

  /** Stores a table. If that fails, the table stays in memory for this run. */
  private keep(name: string, table: unknown, md5: string): void {
    const inMemory = confType() === GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE;
    const stored = (ok: boolean) => {
      if (inMemory || !ok) this.conf.setGeneralConfig(name, table, ok);
      else this.conf.dropOutdated(name);
      if (name === GAME_CONF.HOUSE_SUB_TASK) this.conf.new_big_conf = true;
      this.arrived(name);
    };
    if (inMemory && host.storeLater) stored(false);
    else storeTable(name, table, md5, this.conf.isCompressConfData, stored);
  }

  private arrived(name: string): void {
    if (!GameConfMgr.confFilesRetrive.delete(name)) return;
    if (GameConfMgr.isConfFileRetriveComplete()) this.finish();
    else if (this.conf.isCompressConfData) this.ContinueQueryBatchDiffList();
  }

  private finish(): void {
    GameLogger.Log('conf_file retrieve complete');
    this.isReady = true;
    this.failures = 0;
    GameConfMgr.setGlobalJsonMd5();
  }
}

function confType(): GAME_CONF_TYPE {
  return configChannel()?.getConfType() ?? GAME_CONF_TYPE.SERVER_CONF_SAVE;
}
