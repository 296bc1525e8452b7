import { Proxy as FacadeProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { ConfUpdate } from './ConfUpdate';
import { GAME_CONF } from './GAME_CONF';
import { GameLanguage, TEXTID_PATTEN } from './GameLanguage';
import { getCurConfProxy } from './getGeneralConfig';
import { multiLanguage, noteLanguages } from './languageTables';
import { areHousePartsCurrent, readMd5List, readStoredTable } from './storedTables';
import { TableMemory } from './TableMemory';
import type { TableName, Tables } from './Tables';

declare module '#core/Notifications' {
  interface Notifications {
    /** Notes a step of the start in the server's log. */
    SEND_TEST_LOG: string;
  }
}

const SWEEP_MS = 5000;

/**
 * The configuration tables of the server: from memory, or from storage when they are first read. Getters for what is in
 * them are functions beside their tables.
 */
export class ConfProxy extends FacadeProxy {
  static override readonly NAME = 'ConfProxy';
  static readonly PRE_CONF_FINISHED = 'PRE_CONF_FINISHED';
  static readonly TEXTID_PATTEN = TEXTID_PATTEN;
  static readonly multiLanguage = multiLanguage;
  /** The login brings the tables up to date. */
  static needPullConf = true;
  /** The storage is being cleared; no update starts meanwhile. */
  static clearing_local_storage = false;
  /** An old device that can't hold everything; undefined until that has been decided. */
  static PerformanceLevelLow: boolean | undefined;

  /** With more tables than this in memory, room is made before the page layouts are unpacked. */
  readonly minConfigCnt = 5;
  /** Weak devices store their tables packed, and hold the home's tasks of one house alone. */
  readonly isCompressConfData = ConfProxy.PerformanceLevelLow === true;
  /** A new table of the home's sub-tasks has come; weak devices want it by house. */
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

  /** Puts a table into memory. One without a stored copy stays there. */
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

  /** Lets a table go from memory. */
  dropTable(name: TableName): void {
    this.memory.drop(name);
  }

  /** Has the next reader get a table that has just been stored. */
  dropOutdated(name: string): void {
    this.memory.replace(name);
  }

  /** Makes room: all but the texts and the home's positions go. */
  minConfigTable(): void {
    const texts = GameLanguage.getConfigName(GAME_CONF.TEXT);
    for (const name of this.memory.tables.keys()) {
      if (name !== texts && name !== GAME_CONF.TEXT && name !== GAME_CONF.ALL_POS) this.memory.drop(name);
    }
  }

  getConfigCnt(): number {
    return this.memory.tables.size;
  }

  getConfigTable(): Map<string, unknown> {
    return this.memory.tables;
  }

  /** Learns from the last update which tables have languages, for a login that skips the update. */
  detectMultLanConf(): void {
    noteLanguages(Object.keys(readMd5List()));
  }

  /** Has the next login fetch the tables again, also where they are fetched once a run. */
  reset(): void {
    this.update.reset();
  }
}
