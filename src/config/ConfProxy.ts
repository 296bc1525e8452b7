import { Proxy as FacadeProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { ConfUpdate } from './ConfUpdate';
import { GAME_CONF } from './GAME_CONF';
import { GameLanguage, TEXTID_PATTEN } from './GameLanguage';
import { getCurConfProxy } from './getGeneralConfig';
import { multiLanguage, noteLanguages } from './languageTables';
import { areHousePartsCurrent, readMd5List, readStoredTable } from './storedTables';
import { EVERY_SCENE, TableMemory } from './TableMemory';
import type { TableName, Tables } from './Tables';

declare module '#core/Notifications' {
  interface Notifications {
    /** Records a start-up step in the server's log. */
    SEND_TEST_LOG: string;
  }
}

const SWEEP_MS = 5000;

/**
 * Provides the server's configuration tables, loading each from storage on first use. Getters for their contents are
 * plain functions, defined next to each table's type.
 */
export class ConfProxy extends FacadeProxy {
  static override readonly NAME = 'ConfProxy';
  static readonly PRE_CONF_FINISHED = 'PRE_CONF_FINISHED';
  static readonly TEXTID_PATTEN = TEXTID_PATTEN;
  static readonly multiLanguage = multiLanguage;
  /** Whether the next login updates the tables. */
  static needPullConf = true;
  /** The storage is being cleared; no update starts meanwhile. */
  static clearing_local_storage = false;
  /** Whether this is a low-memory device; undefined until that has been checked. */
  static PerformanceLevelLow: boolean | undefined;

  /** If more tables than this are in memory, they are evicted before the page layouts are unpacked. */
  readonly minConfigCnt = 5;
  /** Low-end devices compress stored tables and load the home tasks of only one house at a time. */
  readonly isCompressConfData = ConfProxy.PerformanceLevelLow === true;
  /** The home sub-task table has changed and must be split by house (low-end devices only). */
  new_big_conf = this.isCompressConfData && !areHousePartsCurrent();
  readonly update = new ConfUpdate(this);
  private readonly memory = new TableMemory();

  constructor() {
    super(ConfProxy.NAME);
    clock.loop(SWEEP_MS, this.memory, this.memory.sweep);
  }

  static getCurConfProxy(): ConfProxy | null {
    return getCurConfProxy();
  }

  getGeneralConfig<N extends TableName>(name: N): Tables[N] | undefined {
    const held = multiLanguage.has(name) ? GameLanguage.getConfigName(name) : name;
    if (!this.memory.tables.has(held)) this.lazyLoadConf(held);
    return this.memory.read(held) as Tables[N] | undefined;
  }

  /** Caches a table in memory. A table without a stored copy is never evicted. */
  setGeneralConfig(name: string, table: unknown, stored = true): void {
    this.memory.set(name, table, stored);
  }

  /** Loads a stored table into memory. */
  lazyLoadConf(name: string): void {
    const isBig = this.isCompressConfData && name === GAME_CONF.HOUSE_SUB_TASK;
    if (isBig) notify('SEND_TEST_LOG', 'start unzip subtask conf');
    const table = readStoredTable(name);
    if (isBig) notify('SEND_TEST_LOG', 'loaded unzip subtask conf');
    if (table !== undefined) this.setGeneralConfig(name, table);
    else this.update.fetchLost(name);
  }

  /** Evicts a table from memory. */
  dropTable(name: TableName): void {
    this.memory.drop(name);
  }

  /** Evicts the outdated copy of a table that was just stored, so that the next read gets the new one. */
  dropOutdated(name: string): void {
    this.memory.replace(name);
  }

  /** Frees memory by evicting all tables except the texts and the home positions. */
  minConfigTable(): void {
    const texts = GameLanguage.getConfigName(GAME_CONF.TEXT);
    for (const name of this.memory.tables.keys()) {
      if (name !== texts && name !== GAME_CONF.TEXT && name !== GAME_CONF.ALL_POS) this.memory.drop(name);
    }
  }

  /** Must run before the storage is cleared: tables in memory are then the only copies, until lost ones are fetched. */
  loseStoredTables(): void {
    for (const name of EVERY_SCENE) this.getGeneralConfig(name as TableName);
    this.memory.loseStored();
  }

  getConfigCnt(): number {
    return this.memory.tables.size;
  }

  getConfigTable(): Map<string, unknown> {
    return this.memory.tables;
  }

  /** Detects the localised tables from the last update's list, for logins that skip the update. */
  detectMultLanConf(): void {
    noteLanguages(Object.keys(readMd5List()));
  }

  /** Forces the next login to download the tables again, even on channels that do so only once per run. */
  reset(): void {
    this.update.reset();
  }
}
