import type { IProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import type { FeatureCommand } from '#core/FeatureCommand';
import { GameFacade } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';
import type { SceneEnum } from '#core/scene/SceneEnum';
import { addPushHandlers, type PushHandlers } from '#net/pushes';
import { type Entries, entries } from './entries';
import { addEntryChecks, type EntryChecks } from './entryChecks';
import { type SceneClass, sceneClasses } from './sceneClasses';

interface CommandClass extends Pick<typeof FeatureCommand, 'commands' | 'register'> {
  new (): FeatureCommand;
}

/**
 * Everything that one folder adds to the client, declared in its `feature.ts` and listed in its area's. See
 * docs/architecture.md.
 */
export interface Feature {
  readonly commands?: readonly CommandClass[];
  /** Notifications that these commands deliberately take over from a command installed before them. */
  readonly overrides?: readonly NotificationName[];
  readonly proxies?: readonly (new () => IProxy)[];
  readonly scenes?: Readonly<Partial<Record<SceneEnum, SceneClass>>>;
  /** Its buttons on the bars, by name. */
  readonly entries?: Entries;
  /** Handles what the server sends unasked, by `'main/sub'`. */
  readonly pushes?: PushHandlers;
  /** Its checks and pop-ups on entering a scene. */
  readonly checks?: EntryChecks;
  /** Fills in the other hooks (`sceneViews`, `awardPages` ...) and subscribes to events. */
  registerHooks?(): void;
}

const boundCommands = new Map<NotificationName, CommandClass>();

/** Registers the features in order. Throws if two commands bind one notification that isn't listed in `overrides`. */
export function installFeatures(features: readonly Feature[]): void {
  for (const feature of features) {
    const { commands = [], overrides = [], proxies = [], scenes = {}, pushes = {}, checks = {} } = feature;
    for (const command of commands) bind(command, overrides);
    for (const DataProxy of proxies) GameFacade.getInstance().registerProxy(new DataProxy());
    for (const [kind, Scene] of Object.entries(scenes)) sceneClasses.set(Number(kind), Scene);
    Object.assign(entries, feature.entries);
    addPushHandlers(pushes);
    addEntryChecks(checks);
    feature.registerHooks?.();
  }
}

function bind(command: CommandClass, overrides: readonly NotificationName[]): void {
  for (const name of command.commands) {
    const other = boundCommands.get(name);
    if (other && other !== command && !overrides.includes(name)) {
      throw new Error(`${name} is bound by both ${other.name} and ${command.name}`);
    }
    boundCommands.set(name, command);
  }
  command.register();
}
