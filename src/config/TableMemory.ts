import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { device } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sdkPlatform } from '#platform/sdkPlatform';
import { GAME_CONF } from './GAME_CONF';
import { GAME_CONF_TYPE } from './GAME_CONF_TYPE';
import { GameLanguage } from './GameLanguage';

/** Tables that stay, whatever the scene. */
const EVERY_SCENE = new Set<string>([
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

/** Tables that stay in single scenes. */
const BY_SCENE: { readonly [S in SceneEnum]?: ReadonlySet<string> } = {
  [SceneEnum.LOGIN]: HOME,
  [SceneEnum.HOME_SCENE]: HOME,
};

/** How many tables are kept for having been read last. */
const RECENT = 20;

/** The tables in memory. Those that nobody has read lately go, unless the scene needs them or they are nowhere else. */
export class TableMemory {
  readonly tables = new Map<string, unknown>();
  /** Tables without a stored copy: they stay. */
  private readonly unstored = new Set<string>();
  /** The names read last, the latest at the end; whether the table was there doesn't matter. */
  private readonly recent = new Set<string>();
  /** The names that have been pushed out of those. */
  private readonly leaving = new Set<string>();
  /** In the app shells: the names in the order of their last use, and how many tables may be held. */
  private readonly used = new Set<string>();
  private readonly most = sdkPlatform()?.isLowPerformance() ? 15 : 25;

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

  /** Lets a table go; the next reader gets it from storage. */
  drop(name: string): boolean {
    return !this.unstored.has(name) && this.tables.delete(name);
  }

  /** Forgets a table that storage has in a newer form. */
  replace(name: string): void {
    this.unstored.delete(name);
    this.tables.delete(name);
  }

  sweep(): void {
    if (this.leaving.size === 0 || sdkPlatform()?.getConfType() === GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE)
      return;
    const before = this.tables.size;
    for (const name of this.leaving) if (!isPinned(name)) this.drop(name);
    if (this.tables.size < before) sdkPlatform()?.triggerGC();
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
