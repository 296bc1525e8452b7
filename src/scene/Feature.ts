import type { IProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import type { FeatureCommand } from '#core/FeatureCommand';
import { GameFacade } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';
import type { SceneEnum } from '#core/scene/SceneEnum';
import { type SceneClass, sceneClasses } from '#scene/sceneClasses';

interface CommandClass extends Pick<typeof FeatureCommand, 'commands' | 'register'> {
  new (): FeatureCommand;
}

/** What one area of the client contributes. Each area declares it in its own `feature.ts`. */
export interface Feature {
  readonly commands?: readonly CommandClass[];
  /** Notifications that these commands deliberately take over from a command installed before them. */
  readonly overrides?: readonly NotificationName[];
  readonly proxies?: readonly (new () => IProxy)[];
  readonly scenes?: Readonly<Partial<Record<SceneEnum, SceneClass>>>;
  /** Fills in the hooks of other folders (`sceneViews`, `awardPages` ...) and subscribes to their events. */
  registerHooks?(): void;
}

const boundCommands = new Map<NotificationName, CommandClass>();

/** Registers the features in order. Throws if two commands bind one notification that isn't listed in `overrides`. */
export function installFeatures(features: readonly Feature[]): void {
  for (const feature of features) {
    const { commands = [], overrides = [], proxies = [], scenes = {} } = feature;
    for (const command of commands) bind(command, overrides);
    for (const DataProxy of proxies) GameFacade.getInstance().registerProxy(new DataProxy());
    for (const [kind, Scene] of Object.entries(scenes)) sceneClasses.set(Number(kind) as SceneEnum, Scene);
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
