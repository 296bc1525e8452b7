import { type INotification, SimpleCommand } from '@puremvc/puremvc-typescript-multicore-framework';
import { guard } from '#engine';
import { GameFacade } from './GameFacade';
import type { NotificationName, Notifications } from './Notifications';

/** The handler methods a command must implement: `_do_` plus the notification name in lower case. */
export type Handles<N extends NotificationName> = {
  [K in N as `_do_${Lowercase<K>}`]: (body: Notifications[K]) => void;
};

/** Base class of feature commands. Each notification is handled by a new instance, in the method named after it. */
export abstract class FeatureCommand extends SimpleCommand {
  /** The notifications that the command is bound to. */
  static readonly commands: readonly NotificationName[] = [];

  /** Binds the command to its notifications. Safe to call twice. */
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
