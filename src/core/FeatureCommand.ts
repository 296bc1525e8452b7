import { type INotification, SimpleCommand } from '@puremvc/puremvc-typescript-multicore-framework';
import { guard } from '#engine';
import { GameFacade } from './GameFacade';
import type { NotificationName, Notifications } from './Notifications';

/** The methods that a command must have for its notifications: `_do_` and the name in lower case. */
export type Handles<N extends NotificationName> = {
  [K in N as `_do_${Lowercase<K>}`]: (body: Notifications[K]) => void;
};

/** A feature's command: a fresh object handles each notification in the method named after it. */
export abstract class FeatureCommand extends SimpleCommand {
  /** The notifications that the command is bound to. */
  static readonly commands: readonly NotificationName[] = [];

  /** Binds the command to its notifications; a second time changes nothing. */
  static register(this: { new (): FeatureCommand; commands: readonly NotificationName[] }): void {
    for (const name of this.commands) GameFacade.getInstance().registerCommand(name, () => new this());
  }

  static remove(this: { commands: readonly NotificationName[] }): void {
    for (const name of this.commands) GameFacade.getInstance().removeCommand(name);
  }

  override execute(notification: INotification): void {
    const method = (this as unknown as Record<string, unknown>)[`_do_${notification.name.toLowerCase()}`];
    if (typeof method === 'function') guard(this, method as (body: unknown) => void, notification.body);
  }
}
