import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { device } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { configChannel } from './channel';
import { GAME_CONF } from './GAME_CONF';
import { GAME_CONF_TYPE } from './GAME_CONF_TYPE';
import { GameLanguage } from './GameLanguage';

/** Tables that are never evicted. */
export const EVERY_SCENE = new Set<string>([
  'breed_pet/args',
  'breed_pet/pet_bank_level',
  'text/text',
  'market/item_market',
  'market/guide_pop_node_new',
  'module_switch/switch_info_simple',
  'global/args',
  GAME_CONF.HOUSE_SUB_TASK,
]);

const HOME = new Set<string>([
  GAME_CONF.ALL_POS,
  GAME_CONF.HOUSE_TASK,
  GAME_CONF.HOUSE_SUB_TASK,
  GAME_CONF.TASK_POS,
  GAME_CONF.TASK_TO_AREA,
]);

/** Tables that are not evicted while a particular scene is running. */
const BY_SCENE: { readonly [S in SceneEnum]?: ReadonlySet<string> } = {
  [SceneEnum.LOGIN]: HOME,
  [SceneEnum.HOME_SCENE]: HOME,
};

/** How many recently read tables are kept. */
const RECENT = 20;

/**
 * The in-memory table cache. Evicts tables not read recently, unless the scene needs them or they have no stored copy.
 */
export class TableMemory {
  readonly tables = new Map<string, unknown>();
  /** Tables without a stored copy, which can't be evicted. */
  private readonly unstored = new Set<string>();
  /** Recently read table names, newest last. Includes tables that weren't found. */
  private readonly recent = new Set<string>();
  /** Names that have dropped out of `recent`. */
  private readonly leaving = new Set<string>();
  /** Native apps only: table names in order of last use, and the maximum number of cached tables. */
  private readonly used = new Set<string>();
  private readonly most = configChannel()?.isLowPerformance() ? 15 : 25;

  set(name: string, table: unknown, stored: boolean): void {
    this.tables.set(name, table);
    if (stored) this.unstored.delete(name);
    else this.unstored.add(name);
    if (device.native) this.keepFew(name);
  }

  read(name: string): unknown {
    this.leaving.delete(name);
    toEnd(this.recent, name);
    if (this.recent.size > RECENT) this.leaving.add(takeFirst(this.recent));
    if (device.native) toEnd(this.used, name);
    return this.tables.get(name);
  }

  /** Evicts a table; the next read loads it from storage. */
  drop(name: string): boolean {
    return !this.unstored.has(name) && this.tables.delete(name);
  }

  /** Evicts a table because storage has a newer version. */
  replace(name: string): void {
    this.unstored.delete(name);
    this.tables.delete(name);
  }

  /** Keeps all tables in memory from now on, since the storage has been cleared. */
  loseStored(): void {
    for (const name of this.tables.keys()) this.unstored.add(name);
  }

  sweep(): void {
    if (this.leaving.size === 0 || configChannel()?.getConfType() === GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE)
      return;
    const before = this.tables.size;
    for (const name of this.leaving) if (!isPinned(name)) this.drop(name);
    if (this.tables.size < before) configChannel()?.triggerGC();
  }

  private keepFew(name: string): void {
    toEnd(this.used, name);
    while (this.used.size > this.most) this.drop(takeFirst(this.used));
    GameLogger.Log(`==========setConfig config num:${this.used.size}`);
  }
}

function isPinned(name: string): boolean {
  const base = GameLanguage.getOrignConfigName(name);
  return EVERY_SCENE.has(base) || BY_SCENE[getToScene()]?.has(base) === true;
}

function toEnd(names: Set<string>, name: string): void {
  names.delete(name);
  names.add(name);
}

function takeFirst(names: Set<string>): string {
  const [first] = names;
  names.delete(first!);
  return first!;
}
